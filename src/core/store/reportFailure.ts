import { of } from 'rxjs';
import { appActionCreators } from './appSlice';

/** For `catchError`, where a call on behalf of the user has failed. */
export const reportFailure = (error: unknown) => of(appActionCreators.catchApiSecureError(error));
