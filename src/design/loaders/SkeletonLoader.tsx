import type { ReactNode } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { useTheme } from '../hooks/useTheme';
import { RoundRect, type RoundRectProps } from './RoundRect';
import { ContentLoader } from './skeletonShapes';

export { Circle, G, Rect } from './skeletonShapes';

interface SkeletonLoaderProps {
  height: number;
  /** The window's when absent. */
  width?: number;
  /** Left and right of the background. */
  paddingHorizontal?: number;
  /** Of the background. */
  radius?: RoundRectProps['radius'];
  backgroundColor?: string;
  animate?: boolean;
  children?: ReactNode;
}

/** How long the shine takes from side to side, in seconds. */
const SHINE_DURATION = 1.2;

/** Lets a shape count its x from the right edge of an area. */
export const getMirrorTransform = (areaWidth: number) => `translate(${areaWidth}, 0) scale(-1, 1)`;

/** The outline of a row whose content is still to come. */
export const SkeletonLoader = ({
  height,
  width,
  paddingHorizontal = 0,
  radius = 0,
  backgroundColor,
  animate = true,
  children,
}: SkeletonLoaderProps) => {
  const { colors } = useTheme().theme;
  const { width: windowWidth } = useWindowDimensions();
  const areaWidth = width || windowWidth;
  return (
    <View aria-hidden>
      <ContentLoader
        // The shine keeps the colours it began with.
        key={colors['primary-subHeader']}
        animate={animate}
        backgroundColor={colors['primary-subHeader']}
        beforeMask={
          backgroundColor ? (
            <RoundRect
              fill={backgroundColor}
              height={height}
              radius={radius}
              width={areaWidth - 2 * paddingHorizontal}
              x={paddingHorizontal}
            />
          ) : undefined
        }
        foregroundColor={colors['primary-backdrop']}
        height={height}
        speed={SHINE_DURATION}
        width={areaWidth}
      >
        {children ?? <></>}
      </ContentLoader>
    </View>
  );
};
