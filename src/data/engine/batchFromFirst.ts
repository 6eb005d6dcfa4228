import { Observable, type OperatorFunction } from 'rxjs';

/**
 * Collects values into lists. The first value that arrives while nothing is being collected starts a
 * window of the given length, and its end hands out the list. (A throttled buffer would go on with
 * windows that no value has started.)
 */
export const batchFromFirst =
  <T>(milliseconds: number): OperatorFunction<T, T[]> =>
  source =>
    new Observable(subscriber => {
      let batch: T[] = [];
      let window: ReturnType<typeof setTimeout> | undefined;
      const handOut = () => {
        clearTimeout(window);
        window = undefined;
        const values = batch;
        batch = [];
        if (values.length) subscriber.next(values);
      };
      subscriber.add(() => clearTimeout(window));
      subscriber.add(
        source.subscribe({
          next: value => {
            batch.push(value);
            window ??= setTimeout(handOut, milliseconds);
          },
          error: error => subscriber.error(error),
          complete: () => {
            handOut();
            subscriber.complete();
          },
        }),
      );
    });
