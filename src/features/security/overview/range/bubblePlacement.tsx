import { useWindowDimensions } from 'react-native';
import {
  LeftTriangleComponent,
  RightTriangleComponent,
  TRIANGLE_FLIPPED_WIDTH,
  TRIANGLE_ROTATE_WIDTH,
  TriangleFlippedComponent,
} from './triangles';

/*
 * In points: `x` is a value's place on the axis, `width` that of its bubble, and `rangeWidth` that
 * of the axis.
 */

export const useRangeWidth = () => 0.56 * useWindowDimensions().width;

export interface RangeValues {
  value?: number;
  low?: number;
  high?: number;
}

export const getRange = (low: number, high: number) => high - low;

/** A value beyond an end lies beyond the axis. Without two different ends there is no place. */
export const getPosition = ({ value, low, high }: RangeValues, rangeWidth: number) => {
  if (value === undefined || !low || !high) return undefined;
  const x = (rangeWidth / getRange(low, high)) * (value - low);
  return Number.isFinite(x) ? x : undefined;
};

/** Near an end the bubble stands to the inner side of its pointer. */
const getZone = (x: number, width: number, rangeWidth: number) => {
  if (x < width / 2) return 'left';
  return x > rangeWidth - width / 2 ? 'right' : 'middle';
};

export const getBubblesLeft = (x: number, width: number, rangeWidth: number) =>
  ({ left: x, middle: x - width / 2, right: x - width })[getZone(x, width, rangeWidth)];

/** From the bubble's left edge, so that the pointer's tip falls on `x`. */
export const getTrianglesLeft = (x: number, width: number, rangeWidth: number) =>
  ({
    left: 0,
    middle: (width - TRIANGLE_FLIPPED_WIDTH) / 2,
    right: width - TRIANGLE_ROTATE_WIDTH,
  })[getZone(x, width, rangeWidth)];

export const getTriangle = (x: number, width: number, rangeWidth: number) =>
  ({
    left: <LeftTriangleComponent />,
    middle: <TriangleFlippedComponent />,
    right: <RightTriangleComponent />,
  })[getZone(x, width, rangeWidth)];
