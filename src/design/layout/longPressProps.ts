import type { AccessibilityActionEvent } from 'react-native';

const LONG_PRESS = 'longpress';

/** A long press, which screen readers offer as an action under the label. */
export const longPressProps = (label: string, onLongPress?: () => void) =>
  onLongPress && {
    onLongPress,
    accessibilityActions: [{ name: LONG_PRESS, label }],
    onAccessibilityAction: ({ nativeEvent }: AccessibilityActionEvent) => {
      if (nativeEvent.actionName === LONG_PRESS) onLongPress();
    },
  };
