import { useLayoutEffect, useRef } from 'react';

/** Holds what the last render has given, for what runs later. */
export const useLatest = <T>(value: T) => {
  const latest = useRef(value);
  useLayoutEffect(() => {
    latest.current = value;
  });
  return latest;
};
