import type { Store } from 'redux';
import { authActionCreators } from '../auth/authSlice';
import { appActionCreators } from '../core/store/appSlice';
import { getFreshToken, renewToken } from '../services/getFreshToken';
import { configureHttp } from '../services/http';

/** Tells the HTTP client what it cannot know: whose calls these are, and how a session ends. */
export const connectHttp = ({ dispatch }: Pick<Store, 'dispatch'>) =>
  configureHttp({
    getFreshToken,
    renewToken,
    onSessionExpired: message => {
      dispatch(authActionCreators.signOutOnTokenExpireRequest());
      // After the sign-out, which clears the store and the toast with it.
      dispatch(appActionCreators.showErrorMessage(message));
    },
  });
