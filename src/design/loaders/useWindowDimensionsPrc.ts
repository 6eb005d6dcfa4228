import { useCallback } from 'react';
import { useWindowDimensions } from 'react-native';

/** Yields a function from a percentage to its share of the window, as it is now. */
export const useWindowDimensionsPrc = (dimension: 'width' | 'height') => {
  const size = useWindowDimensions()[dimension];
  return useCallback((percentage: number) => (percentage * size) / 100, [size]);
};
