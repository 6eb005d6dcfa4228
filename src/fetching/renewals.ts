import { BehaviorSubject } from 'rxjs';

/**
 * Counts the moments since which all that no quote renews may be old: a new day has begun in New
 * York, or the app is back after a while.
 */
export const renewals$ = new BehaviorSubject(0);

export const renewShown = () => renewals$.next(renewals$.value + 1);
