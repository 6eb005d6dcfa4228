import {
  type BehaviorSubject,
  defer,
  filter,
  type Observable,
  retry,
  switchMap,
  tap,
  timer,
} from 'rxjs';

const FIRST_PAUSE = 15_000;
const LONGEST_PAUSE = 5 * 60_000;

const pauseAfter = (_: unknown, failures: number) =>
  timer(Math.min(FIRST_PAUSE * 2 ** (failures - 1), LONGEST_PAUSE));

/** The reloads of one stream. Each stays due until a load that was sent after it is answered. */
export class Reloads {
  private answered: number;

  /** `called$` counts the calls for a reload. */
  constructor(private readonly called$: BehaviorSubject<number>) {
    this.answered = called$.value;
  }

  /** Runs a load of everything that the stream shows: its answer does for a reload that is due. */
  loadAll = <T>(load: () => Observable<T>): Observable<T> =>
    defer(() => {
      const called = this.called$.value;
      return load().pipe(tap(() => (this.answered = called)));
    });

  /** The answers to the reload that is due and to later ones. No user waits, so none ever fails. */
  getAnswers = <T>(load: () => Observable<T>): Observable<T> =>
    this.called$.pipe(
      filter(called => called > this.answered),
      switchMap(() => this.loadAll(load).pipe(retry({ delay: pauseAfter }))),
    );
}
