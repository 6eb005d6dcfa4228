import { useEffect } from 'react';

export const useMount = (onMount: () => void, onUnmount?: () => void) => {
  useEffect(() => {
    onMount();
    return onUnmount;
    // Both functions are those of the first render.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, []);
};
