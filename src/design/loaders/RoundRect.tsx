/*
 * Draws a filled box with cut corners as a single SVG path. Any accepted form of `radius` first
 * becomes four cuts, clockwise from the top left, and the path then follows the outline in that
 * order. Only its start uses `x` and `y`, since all later steps are relative.
 */
import { Path } from './skeletonShapes';

type Corners = readonly [
  topLeft: number,
  topRight: number,
  bottomRight: number,
  bottomLeft: number,
];

export interface RoundRectProps {
  x?: number;
  y?: number;
  width?: number;
  height?: number;
  /** For all corners, for the top and the bottom ones, or clockwise from the top left one. */
  radius: number | readonly number[];
  fill?: string;
}

/** The corners are cut straight, by half the radius. */
const getCorners = (radius: RoundRectProps['radius']): Corners => {
  // A single number takes the way of a pair: 12 becomes [12, 12], then a cut of 6 at each corner.
  const radii = typeof radius === 'number' ? [radius, radius] : radius;
  const [first, second, third, fourth] = radii.map(value => value / 2);
  switch (radii.length) {
    case 2:
      return [first, first, second, second];
    case 4:
      return [first, second, third, fourth];
    // Any other count, such as three, leaves the corners square.
    default:
      return [0, 0, 0, 0];
  }
};

/**
 * A `t` that follows no curve draws a straight line, and here an `h` or `v` always stands before
 * it. Each side runs its length less its two cuts, so these must fit into it.
 */
export const getRoundRectPath = ({
  x = 0,
  y = 0,
  width = 0,
  height = 0,
  radius,
}: Omit<RoundRectProps, 'fill'>) => {
  const [topLeft, topRight, bottomRight, bottomLeft] = getCorners(radius);
  return [
    `M ${x + topLeft} ${y}`,
    `h ${width - topRight - topLeft}`,
    `t ${topRight} ${topRight}`,
    `v ${height - bottomRight - topRight}`,
    `t ${-bottomRight} ${bottomRight}`,
    `h ${-(width - bottomRight - bottomLeft)}`,
    `t ${-bottomLeft} ${-bottomLeft}`,
    `v ${-(height - bottomLeft - topLeft)}`,
    `t ${topLeft} ${-topLeft}`,
    'z',
  ].join(' ');
};

export const RoundRect = ({ fill, ...shape }: RoundRectProps) => (
  <Path d={getRoundRectPath(shape)} fill={fill} />
);
