import { useMemo, useState } from 'react';
import type { ViewStyle } from 'react-native';
import { useTheme } from '../../../design/hooks/useTheme';
import type { ThemeColors } from '../../../design/theme/colors';

const getStyles = (colors: ThemeColors) => ({
  row: { backgroundColor: colors['primary-background'] } satisfies ViewStyle,
  pressedRow: { backgroundColor: colors['primary-background-hover'] } satisfies ViewStyle,
});

/** The ground of a row, darker while it is pressed. A row that does nothing takes no presses. */
export const usePressedBackground = (onPress?: () => void) => {
  const { styles } = useTheme(getStyles);
  const [isPressed, setPressed] = useState(false);
  const handlers = useMemo(
    () => ({ onPressIn: () => setPressed(true), onPressOut: () => setPressed(false) }),
    [],
  );
  return {
    style: onPress && isPressed ? styles.pressedRow : styles.row,
    ...(onPress && { onPress, ...handlers }),
  };
};
