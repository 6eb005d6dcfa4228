import { useEffect, useState } from 'react';

/** Follows a value once it has stayed the same for a while. */
export const useDebouncedValue = <T>(value: T, delay: number): T => {
  const [settled, setSettled] = useState(value);
  useEffect(() => {
    const wait = setTimeout(() => setSettled(value), delay);
    return () => clearTimeout(wait);
  }, [value, delay]);
  return settled;
};
