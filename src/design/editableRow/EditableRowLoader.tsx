import { useWindowDimensions } from 'react-native';

import { useTheme } from '../hooks/useTheme';
import { RoundRect } from '../loaders/RoundRect';
import { G, SkeletonLoader, getMirrorTransform } from '../loaders/SkeletonLoader';
import { useWindowDimensionsPrc } from '../loaders/useWindowDimensionsPrc';
import { Radius } from '../tokens/tokens';

/** Stands for a row whose label is still to come. */
export const EditableRowLoader = () => {
  const { colors } = useTheme().theme;
  const { width } = useWindowDimensions();
  const getWidth = useWindowDimensionsPrc('width');
  return (
    <SkeletonLoader backgroundColor={colors['primary-background']} height={60} width={width}>
      <RoundRect height={30} radius={Radius.M} width={getWidth(8)} x={12} y={18} />
      <RoundRect height={15} radius={Radius.M} width={getWidth(15)} x={54} y={12} />
      <RoundRect height={15} radius={Radius.M} width={getWidth(50)} x={54} y={36} />
      <G transform={getMirrorTransform(width)}>
        <RoundRect height={15} radius={Radius.M} width={getWidth(8)} x={16} y={24} />
      </G>
    </SkeletonLoader>
  );
};
