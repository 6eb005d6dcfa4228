import NetInfo from '@react-native-community/netinfo';
import { AppState } from 'react-native';
import { distinctUntilChanged, filter, merge, Observable, pairwise } from 'rxjs';

const isActive$ = new Observable<boolean>(subscriber => {
  subscriber.next(AppState.currentState === 'active');
  const subscription = AppState.addEventListener('change', state =>
    subscriber.next(state === 'active'),
  );
  return () => subscription.remove();
});

const isOnline$ = new Observable<boolean>(subscriber => {
  const unsubscribe = NetInfo.addEventListener(({ isInternetReachable }) =>
    subscriber.next(isInternetReachable !== false),
  );
  // The state at hand may be a minute old.
  void NetInfo.refresh();
  return unsubscribe;
});

/** Each time the app comes back to the foreground, or the network comes back to the app. */
export const appReturns$ = merge(
  ...[isActive$, isOnline$].map(is$ =>
    is$.pipe(
      distinctUntilChanged(),
      pairwise(),
      filter(([, isBack]) => isBack),
    ),
  ),
);
