import { useWindowDimensions } from 'react-native';
import { useTheme } from '../hooks/useTheme';
import { getMirrorTransform, Rect, SkeletonLoader } from '../loaders/SkeletonLoader';
import { useWindowDimensionsPrc } from '../loaders/useWindowDimensionsPrc';
import { Radius } from '../tokens/tokens';

const corners = { rx: Radius.M, ry: Radius.M };

/** Stands for a row whose label is still to come. */
export const EditableRowLoader = () => {
  const { colors } = useTheme().theme;
  const { width } = useWindowDimensions();
  const getWidth = useWindowDimensionsPrc('width');
  return (
    <SkeletonLoader backgroundColor={colors['primary-background']} height={60} width={width}>
      <Rect {...corners} height={30} width={getWidth(8)} x={12} y={18} />
      <Rect {...corners} height={15} width={getWidth(15)} x={54} y={12} />
      <Rect {...corners} height={15} width={getWidth(50)} x={54} y={36} />
      <Rect
        {...corners}
        height={15}
        transform={getMirrorTransform(width)}
        width={getWidth(8)}
        x={16}
        y={24}
      />
    </SkeletonLoader>
  );
};
