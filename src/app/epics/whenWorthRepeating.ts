import NetInfo from '@react-native-community/netinfo';
import { ofType } from 'redux-observable';
import { combineLatest, first, map, merge, type Observable, tap } from 'rxjs';
import { appReturns$ } from '../../core/store/appReturns';
import type { StoreAction } from '../../core/store/createAction';
import { REPEAT_FAILED_LOADS } from '../../core/store/userRecords';

/**
 * Emits once: when a step has failed, and the user asks for it again, or the network or the
 * foreground comes back. Those two may be back before the call gives up.
 */
export const whenWorthRepeating = (
  action$: Observable<StoreAction>,
  failureType: string,
): Observable<void> => {
  const failure$ = action$.pipe(
    ofType(failureType),
    // What is known of the network may be a minute old.
    tap(() => void NetInfo.refresh()),
  );
  const request$ = action$.pipe(ofType(REPEAT_FAILED_LOADS));
  return combineLatest([failure$, merge(appReturns$, request$)]).pipe(
    first(),
    map(() => undefined),
  );
};
