import { of } from 'rxjs';
import { appActionCreators } from '../../core/store/appSlice';
import type { AlertsAction } from './alertsSlice';

/** For `catchError`: takes back what a request began, then reports why. */
export const failWith = (failure: AlertsAction) => (error: unknown) =>
  of(failure, appActionCreators.catchApiSecureError(error));
