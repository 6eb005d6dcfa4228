import { useWindowDimensions } from 'react-native';
import { useTheme } from '../../../design/hooks/useTheme';
import { Circle, Rect, SkeletonLoader } from '../../../design/loaders/SkeletonLoader';
import { type FlexCorners, Radius } from '../../../design/tokens/tokens';

export const DATA_ROW_HEIGHT = 62;

const bar = { height: 15, rx: Radius.M, ry: Radius.M, x: 16 };

/** Stands for a data alert whose currency is still to come. */
export const DataNotificationRowLoader = ({ radius }: { radius?: FlexCorners }) => {
  const { colors } = useTheme().theme;
  const { width: windowWidth } = useWindowDimensions();
  const width = windowWidth - 32;
  return (
    <SkeletonLoader
      backgroundColor={colors['primary-background']}
      height={DATA_ROW_HEIGHT}
      radius={radius}
      width={width}
    >
      <Rect {...bar} width={0.3 * windowWidth} y={12} />
      <Rect {...bar} width={0.6 * windowWidth} y={36} />
      <Circle cx={width - 33} cy={30} r={12} />
    </SkeletonLoader>
  );
};
