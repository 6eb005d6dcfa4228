/*
 * Draws placeholder bars in the outline of a search row and of a section's title. Widths are
 * shares of the window's width, while heights and vertical places are fixed.
 */
import { useWindowDimensions } from 'react-native';
import { getMirrorTransform, Rect, SkeletonLoader } from '../../design/loaders/SkeletonLoader';
import { useWindowDimensionsPrc } from '../../design/loaders/useWindowDimensionsPrc';

const SIDE = 16;
const bar = { height: 14, rx: 6, ry: 6 };

/**
 * The lowest bar ends at 34 + 14 = 48, which leaves 12 below it, as much as above the first.
 */
export const SEARCH_ROW_HEIGHT = 60;

/** The outline of a search row. */
export const SearchRowLoader = () => {
  const { width } = useWindowDimensions();
  // Upper bars stay 2 shares apart: the first ends at 14, the second runs from 16 to 21, the third
  // starts at 23.
  const getShare = useWindowDimensionsPrc('width');
  return (
    <SkeletonLoader height={SEARCH_ROW_HEIGHT}>
      <Rect {...bar} width={getShare(14)} x={SIDE} y={12} />
      <Rect {...bar} width={getShare(5)} x={SIDE + getShare(16)} y={12} />
      <Rect {...bar} width={getShare(9)} x={SIDE + getShare(23)} y={12} />
      <Rect {...bar} width={getShare(44)} x={SIDE} y={34} />
      <Rect
        {...bar}
        height={20}
        transform={getMirrorTransform(width)}
        width={getShare(15)}
        x={SIDE}
        y={20}
      />
    </SkeletonLoader>
  );
};

/** The outline of a section's title. */
export const HeaderLabelLoader = () => {
  const getShare = useWindowDimensionsPrc('width');
  return (
    <SkeletonLoader height={20} width={getShare(40)}>
      <Rect {...bar} width={getShare(40)} x={0} y={3} />
    </SkeletonLoader>
  );
};
