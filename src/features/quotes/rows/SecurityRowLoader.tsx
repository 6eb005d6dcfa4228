import { useWindowDimensions } from 'react-native';
import { useTheme } from '../../../design/hooks/useTheme';
import { getMirrorTransform, Rect, SkeletonLoader } from '../../../design/loaders/SkeletonLoader';

export const SECURITY_ROW_HEIGHT = 64;
const SIDE = 16;
const bar = { height: 14, rx: 6, ry: 6, x: SIDE };

/** The outline of a security row, as high as the row itself. */
export const SecurityRowLoader = () => {
  const { width } = useWindowDimensions();
  const { colors } = useTheme().theme;
  const mirrored = getMirrorTransform(width);
  return (
    <SkeletonLoader backgroundColor={colors['primary-background']} height={SECURITY_ROW_HEIGHT}>
      <Rect {...bar} width={56} y={15} />
      <Rect {...bar} width={140} y={37} />
      <Rect {...bar} transform={mirrored} width={72} y={15} />
      <Rect {...bar} transform={mirrored} width={112} y={37} />
    </SkeletonLoader>
  );
};
