import { useCallback, useEffect, useRef, useState } from 'react';
import { isAndroid } from '../../core/platform/device';

/**
 * Row keys that change once, shortly after the list first shows, so that it draws all its rows anew
 * at their final size. With `onlyAndroid` this happens on the next tick, and nowhere else.
 */
export const useResetListKey = (onlyAndroid = false, delay = 0) => {
  const [suffix, setSuffix] = useState('');
  const options = useRef({ onlyAndroid, delay });
  useEffect(() => {
    const { onlyAndroid: isOnlyAndroid, delay: wait } = options.current;
    if (isOnlyAndroid && !isAndroid) return;
    const reset = setTimeout(() => setSuffix('nextKey'), isOnlyAndroid ? 0 : wait);
    return () => clearTimeout(reset);
  }, []);
  return useCallback(
    ({ id }: { id: string }, index: number) => `${id}${index}-${suffix}`,
    [suffix],
  );
};
