import NetInfo from '@react-native-community/netinfo';
import { AppState } from 'react-native';
import { distinctUntilChanged, filter, merge, Observable, pairwise } from 'rxjs';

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
