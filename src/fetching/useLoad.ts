import isEqual from 'fast-deep-equal';
import { useCallback, useEffect, useState } from 'react';
import { useLatest } from './useLatest';
import { useRenewal } from './useRenewal';

interface Answer<T> {
  /** The load that has ended, in whatever way. */
  to?: () => Promise<T>;
  data?: T;
  error?: unknown;
}

/**
 * Loads once for each function that it is given, and quietly again after a failure or when the data
 * may be old. The data stay until others come; the same ones again are the same object.
 */
export const useLoad = <T>(load?: () => Promise<T>) => {
  const [{ to, data, error }, setAnswer] = useState<Answer<T>>({});
  const latest = useLatest(load);
  const ask = useCallback(() => {
    const finish = (getOutcome: (earlier?: T) => Answer<T>) => {
      if (latest.current === load) setAnswer(({ data: earlier }) => getOutcome(earlier));
    };
    load?.().then(
      answer =>
        finish(earlier => ({ to: load, data: isEqual(earlier, answer) ? earlier : answer })),
      (failure: unknown) => finish(earlier => ({ to: load, data: earlier, error: failure })),
    );
  }, [latest, load]);
  useEffect(ask, [ask]);

  const isLoading = !!load && to !== load;
  const ownError = isLoading ? undefined : error;
  useRenewal(ask, ownError);

  const reload = useCallback(() => {
    setAnswer(({ data: earlier }) => ({ data: earlier }));
    ask();
  }, [ask]);
  return { isLoading, data, error: ownError, reload };
};
