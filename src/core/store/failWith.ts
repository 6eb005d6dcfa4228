import { of } from 'rxjs';
import { appActionCreators } from './appSlice';

/** For `catchError`: the request's own failure action, then the common toast. */
export const failWith =
  <Failure>(failure: () => Failure) =>
  (error: unknown) =>
    of(failure(), appActionCreators.catchApiSecureError(error));
