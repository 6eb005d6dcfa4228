import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { Radius } from '../tokens/tokens';
import { Shine } from './Shine';

interface UILoadingProps {
  isLoading?: boolean;
  /** Of the bar. */
  height?: number;
  /** One sweep, in milliseconds. */
  duration?: number;
  /** Of the box that holds the bar. */
  style?: StyleProp<ViewStyle>;
  /** Over the bar's own style: also its place in the box. */
  shimmerStyle?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

const bar: ViewStyle = {
  width: '100%',
  maxWidth: '60%',
  paddingVertical: 4,
  borderRadius: Radius.Full,
  overflow: 'hidden',
};

/** A shimmering bar in place of one value. */
export const UILoading = ({
  isLoading = false,
  height = 24,
  duration = 800,
  style,
  shimmerStyle,
  children,
}: UILoadingProps) => {
  if (!isLoading) return children;
  return (
    <View aria-hidden style={style}>
      <View style={[bar, { height }, shimmerStyle]}>
        <Shine duration={duration} />
      </View>
    </View>
  );
};
