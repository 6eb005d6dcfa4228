import { authActionCreators } from '../auth/authSlice';
import { appActionCreators } from '../core/app/appSlice';
import { getFreshToken } from '../services/getFreshToken';
import { configureHttp } from '../services/http';
import { store } from './store';

/** Tells the HTTP client what it cannot know: whose calls these are, and how a session ends. */
configureHttp({
  getFreshToken,
  onSessionExpired: message => {
    store.dispatch(authActionCreators.signOutOnTokenExpireRequest());
    // After the sign-out, which clears the store and the toast with it.
    store.dispatch(appActionCreators.showErrorMessage(message));
  },
});
