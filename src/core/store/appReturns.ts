import NetInfo from '@react-native-community/netinfo';
import { AppState } from 'react-native';
import { ofType } from 'redux-observable';
import { defer, distinctUntilChanged, filter, first, merge, Observable, pairwise } from 'rxjs';
import type { StoreAction } from './createAction';
import { REPEAT_FAILED_LOADS } from './userRecords';

// Not only while it is active: on iOS it becomes that a moment after its start.
const isInForeground$ = new Observable<boolean>(subscriber => {
  subscriber.next(AppState.currentState !== 'background');
  const subscription = AppState.addEventListener('change', state =>
    subscriber.next(state !== 'background'),
  );
  return () => subscription.remove();
});

const isOnline$ = new Observable<boolean>(subscriber =>
  NetInfo.addEventListener(({ isInternetReachable }) => {
    // Null while it is being found out: taken for a return, each failure would cause the next one.
    if (isInternetReachable !== null) subscriber.next(isInternetReachable);
  }),
);

/** Each time the app comes back to the foreground, or the network comes back to the app. */
export const appReturns$ = merge(
  ...[isInForeground$, isOnline$].map(is$ =>
    is$.pipe(
      distinctUntilChanged(),
      pairwise(),
      filter(([, isBack]) => isBack),
    ),
  ),
);

/** For what has failed: the next time that it is worth another try. */
export const nextReturn$ = defer(() => {
  // What is known of the network may be a minute old.
  void NetInfo.refresh();
  return appReturns$.pipe(first());
});

/** The same for what stands beside a "Reload" button. */
export const nextReturnOrRequest = (action$: Observable<StoreAction>) =>
  merge(nextReturn$, action$.pipe(ofType(REPEAT_FAILED_LOADS))).pipe(first());
