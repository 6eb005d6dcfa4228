import { useEffect, useRef } from 'react';
import { EMPTY, filter, merge, of, tap } from 'rxjs';
import { useIsShown } from '../core/navigation/useIsShown';
import { nextTry } from './nextTry';
import { renewals$ } from './renewals';
import { useLatest } from './useLatest';

/**
 * Repeats a load of the caller while the user sees it: after a failure until it comes, and once what
 * it has brought may be old. The repetition is to be a quiet one. Each failure is a new object; there
 * is none while all is well.
 */
export const useRenewal = (repeat: () => void, failure?: unknown) => {
  const isShown = useIsShown();
  const latestRepeat = useLatest(repeat);
  const failures = useRef({ last: undefined as unknown, count: 0 });
  const renewed = useRef(renewals$.value);

  useEffect(() => {
    const { last, count } = failures.current;
    failures.current = { last: failure, count: failure && failure !== last ? count + 1 : 0 };
    if (!isShown) return undefined;
    const outdated$ = renewals$.pipe(
      filter(renewal => renewal > renewed.current),
      tap(renewal => (renewed.current = renewal)),
    );
    // What has failed at an earlier look at the screen is asked for at once by this one.
    const retry$ = failure === last ? of(null) : nextTry(failure, failures.current.count);
    const subscription = merge(outdated$, failure ? retry$ : EMPTY).subscribe(() =>
      latestRepeat.current(),
    );
    return () => subscription.unsubscribe();
  }, [failure, isShown, latestRepeat]);
};
