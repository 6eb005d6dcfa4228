import { createSelector } from 'reselect';
import { getApp, getAuth } from '../../core/app/rootState';
import { isUpdateRequired } from '../../core/device';
import { RootStackRoutes } from '../../core/navigation/routes';

/** The one screen that the root shows. */
export const getRootRoute = createSelector(
  [getApp, getAuth],
  ({ isAppLoaded, versionAllowlist }, { isLogged }) => {
    if (!isAppLoaded) return RootStackRoutes.Splash;
    if (isUpdateRequired(versionAllowlist)) return RootStackRoutes.Update;
    return isLogged ? RootStackRoutes.Private : RootStackRoutes.Public;
  },
);
