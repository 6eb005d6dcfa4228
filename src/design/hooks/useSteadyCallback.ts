import { useCallback, useLayoutEffect, useRef } from 'react';

/** The same function for as long as the component lives. It calls the one of the last render. */
export const useSteadyCallback = <Args extends unknown[], Result>(
  callback: (...args: Args) => Result,
) => {
  const latest = useRef(callback);
  useLayoutEffect(() => {
    latest.current = callback;
  });
  return useCallback((...args: Args) => latest.current(...args), []);
};
