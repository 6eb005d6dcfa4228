import type { RefObject } from 'react';
import type { ScrollView } from 'react-native';

/** Phones have no wheel. */
export const useHorizontalWheel = (
  _row: RefObject<Pick<ScrollView, 'getScrollableNode'> | null>,
  _pageWidth?: number,
) => {};
