import { Pressable } from 'react-native';
import type { DismissAreaProps } from './dismissAreaProps';

/**
 * An area whose press only dismisses something: no button for screen readers, which have other ways
 * to do so.
 */
export const DismissArea = (props: DismissAreaProps) => (
  <Pressable {...props} accessible={false} focusable={false} />
);
