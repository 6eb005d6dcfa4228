import type { ReactNode } from 'react';
import { Platform, View, type ViewStyle } from 'react-native';
import Sortable from 'react-native-sortables';

/** How far into the padding of its row the grip takes a finger. */
const REACH = 12;

const handle: ViewStyle = { marginVertical: -REACH, marginRight: -REACH };
const area = {
  paddingVertical: REACH,
  paddingRight: REACH,
  // Else the browser takes a quick finger for scrolling before the drag has begun.
  ...Platform.select({ web: { touchAction: 'none' } }),
} as ViewStyle;

/** What a row of a `ReorderList` is dragged by: the `GripWrapper` of an `EditableRow`. */
export const ReorderGrip = ({ children }: { children: ReactNode }) => (
  <Sortable.Handle style={handle}>
    <View style={area}>{children}</View>
  </Sortable.Handle>
);
