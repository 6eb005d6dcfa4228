import { useEffect, useRef } from 'react';

/** Holds whether the component had been mounted before this render began. */
export const useDidMount = (): [boolean] => {
  const isMounted = useRef(false);
  useEffect(() => {
    isMounted.current = true;
    return () => {
      isMounted.current = false;
    };
  }, []);
  // Read during the render on purpose: the answer must not cause one.
  return [isMounted.current];
};
