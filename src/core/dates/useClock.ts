import { useSyncExternalStore } from 'react';
import { defer, merge, share, timer } from 'rxjs';
import { appReturns$ } from '../store/appReturns';

const MINUTE = 60_000;

const getBegun = {
  minute: () => Math.floor(Date.now() / MINUTE),
  day: () => new Date().setHours(0, 0, 0, 0),
};

/** Phones stop their timers in the background. */
const ticks$ = merge(
  defer(() => timer(MINUTE - (Date.now() % MINUTE), MINUTE)),
  appReturns$,
).pipe(share());

const subscribe = (check: () => void) => {
  const subscription = ticks$.subscribe(check);
  return () => subscription.unsubscribe();
};

/** Draws the caller anew when a minute or a day begins, for texts that depend on the present. */
export const useClock = (unit: keyof typeof getBegun) => {
  useSyncExternalStore(subscribe, getBegun[unit]);
};
