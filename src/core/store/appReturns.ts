import NetInfo from '@react-native-community/netinfo';
import { AppState } from 'react-native';
import {
  distinctUntilChanged,
  filter,
  map,
  merge,
  Observable,
  of,
  pairwise,
  switchMap,
  timer,
  timestamp,
} from 'rxjs';

// Not only while it is active: on iOS it becomes that a moment after its start.
const isInForeground$ = new Observable<boolean>(subscriber => {
  subscriber.next(AppState.currentState !== 'background');
  const subscription = AppState.addEventListener('change', state =>
    subscriber.next(state !== 'background'),
  );
  return () => subscription.remove();
});

/** A quick look at another app costs nothing. */
const REST_AFTER = 30_000;

/** When the app has left the foreground last. */
let leftAt = Infinity;

/** False from half a minute after the app has left the foreground until it comes back. */
export const isAppAwake$ = isInForeground$.pipe(
  // An iPhone is "inactive" and "active" again at each look at its notifications.
  distinctUntilChanged(),
  switchMap(isInForeground => {
    if (!isInForeground) {
      leftAt = Date.now();
      return timer(REST_AFTER).pipe(map(() => false));
    }
    // Phones may have stopped the timer together with the app.
    return Date.now() - leftAt >= REST_AFTER ? of(false, true) : of(true);
  }),
  distinctUntilChanged(),
);

/** The same for what Android goes on with, such as messages, while it has stopped that timer. */
export const isAppAwake = () =>
  AppState.currentState !== 'background' || Date.now() - leftAt < REST_AFTER;

const isOnline$ = new Observable<boolean>(subscriber =>
  NetInfo.addEventListener(({ isInternetReachable }) => {
    // Null while it is being found out: taken for a return, each failure would cause the next one.
    if (isInternetReachable !== null) subscriber.next(isInternetReachable);
  }),
);

/**
 * Each time the app comes back to the foreground, or the network comes back to the app: for how many
 * milliseconds it was away.
 */
export const appReturns$ = merge(
  ...[isInForeground$, isOnline$].map(is$ =>
    is$.pipe(
      distinctUntilChanged(),
      timestamp(),
      pairwise(),
      filter(([, { value: isBack }]) => isBack),
      map(([left, back]) => back.timestamp - left.timestamp),
    ),
  ),
);
