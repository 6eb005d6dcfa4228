import { View } from 'react-native';
import type { DismissAreaProps } from './dismissAreaProps';

/** Not the kit's pressable: that can always take the focus, and an overlay would start on it. */
export const DismissArea = ({ onPress, ...props }: DismissAreaProps) => (
  <View {...props} {...{ onClick: onPress }} />
);
