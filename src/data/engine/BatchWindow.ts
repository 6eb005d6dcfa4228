import { Observable, Subject } from 'rxjs';

/**
 * Holds back what some streams bring, and lets it go on together, in its order: what follows takes a
 * fraction of the time in one go. The first value that arrives while no window runs starts one.
 */
export class BatchWindow {
  /** Fires when all values of a window have gone on. */
  readonly end$ = new Subject<void>();
  private held: (() => void)[] = [];
  private timer: ReturnType<typeof setTimeout> | undefined;

  constructor(private readonly milliseconds: number) {}

  hold = <T>(source$: Observable<T>) =>
    new Observable<T>(subscriber =>
      source$.subscribe({
        next: value => {
          this.held.push(() => subscriber.next(value));
          this.timer ??= setTimeout(this.end, this.milliseconds);
        },
        error: error => subscriber.error(error),
        complete: () => subscriber.complete(),
      }),
    );

  /** Lets the values so far go on. The window stays open. */
  release = () => {
    const { held } = this;
    this.held = [];
    for (const goOn of held) goOn();
  };

  private end = () => {
    this.timer = undefined;
    this.release();
    this.end$.next();
  };
}
