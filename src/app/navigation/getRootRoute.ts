/*
 * Derives the root route from the app and auth state, and computes it again only when one of them
 * changes.
 */
import { createSelector } from 'reselect';
import { RootStackRoutes } from '../../core/navigation/routes';
import { isUpdateRequired } from '../../core/platform/device';
import { getApp, getAuth } from '../../core/store/rootState';

/** The one screen that the root shows. */
export const getRootRoute = createSelector(
  [getApp, getAuth],
  ({ isAppLoaded, versionAllowlist }, { isLogged }) => {
    // The order matters: a required update comes before the sign-in state.
    if (!isAppLoaded) return RootStackRoutes.Splash;
    if (isUpdateRequired(versionAllowlist)) return RootStackRoutes.Update;
    return isLogged ? RootStackRoutes.Private : RootStackRoutes.Public;
  },
);
