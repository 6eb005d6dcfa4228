import {
  type BehaviorSubject,
  defer,
  filter,
  finalize,
  type Observable,
  retry,
  switchMap,
  tap,
  timer,
} from 'rxjs';

const FIRST_PAUSE = 15_000;
const LONGEST_PAUSE = 5 * 60_000;
/** The return of the app, its sockets and a new day each call for a reload, a moment apart. */
const TOGETHER = 3000;

const pauseAfter = (_: unknown, failures: number) =>
  timer(Math.min(FIRST_PAUSE * 2 ** (failures - 1), LONGEST_PAUSE));

/** The reloads of one stream. Each stays due until a load that was sent for it is answered. */
export class Reloads {
  /** When the last load was sent that has been answered. */
  private answered = Date.now();
  /** The same of one that is on its way. */
  private sent = this.answered;

  /** `called$` has the time of the last call for a reload. */
  constructor(private readonly called$: BehaviorSubject<number>) {}

  /** Runs a load of everything that the stream shows: its answer does for a reload that is due. */
  loadAll = <T>(load: () => Observable<T>): Observable<T> =>
    defer(() => {
      const sent = Date.now();
      this.sent = sent;
      return load().pipe(
        tap(() => (this.answered = sent)),
        finalize(() => (this.sent = this.answered)),
      );
    });

  /** The answers to the reload that is due and to later ones. No user waits, so none ever fails. */
  getAnswers = <T>(load: () => Observable<T>): Observable<T> =>
    this.called$.pipe(
      filter(called => called - this.sent >= TOGETHER),
      switchMap(() => this.loadAll(load).pipe(retry({ delay: pauseAfter }))),
    );
}
