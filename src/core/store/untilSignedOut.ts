import { ofType } from 'redux-observable';
import { type MonoTypeOperatorFunction, type Observable, takeUntil } from 'rxjs';
import { SET_TOKEN_FAILURE } from './appSlice';
import type { StoreAction } from './createAction';
import { RootActionType } from './rootState';

/**
 * Ends work for one user at the sign-out, or when the sign-in comes to nothing: a late answer must
 * never reach the next one.
 */
export const untilSignedOut = <T>(action$: Observable<StoreAction>): MonoTypeOperatorFunction<T> =>
  takeUntil(action$.pipe(ofType(RootActionType.CLEAR_APP_STATE, SET_TOKEN_FAILURE)));
