/*
 * Makes the three pointers from one factory, each a filled outline in a view box of its own size,
 * so a unit of the path is a point on screen.
 */
import { memo } from 'react';
import Svg, { Path } from 'react-native-svg';

/* The pointers below a range's bubble. */

export const TRIANGLE_ROTATE_WIDTH = 6;
/**
 * Also used for placing: in a bubble 80 wide the pointer starts at (80 - 8) / 2 = 36.
 */
export const TRIANGLE_FLIPPED_WIDTH = 8;

/** In both themes. */
const FILL = '#0080FF';

const createTriangle = (width: number, height: number, outline: string) => {
  const Triangle = () => (
    <Svg height={height} viewBox={`0 0 ${width} ${height}`} width={width}>
      <Path d={outline} fill={FILL} />
    </Svg>
  );
  return memo(Triangle);
};

export const LeftTriangleComponent = createTriangle(
  TRIANGLE_ROTATE_WIDTH,
  9,
  'M0 0Q6 0 6 4.5L1.3 8.6Q0 9.5 0 8Z',
);

export const RightTriangleComponent = createTriangle(
  TRIANGLE_ROTATE_WIDTH,
  9,
  'M6 0Q0 0 0 4.5L4.7 8.6Q6 9.5 6 8Z',
);

export const TriangleFlippedComponent = createTriangle(
  TRIANGLE_FLIPPED_WIDTH,
  5,
  'M0 0H8L4.7 4.6Q4 5.4 3.3 4.6Z',
);
