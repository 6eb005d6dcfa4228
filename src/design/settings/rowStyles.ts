import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import type { ThemeColorName, ThemeColors } from '../theme/colors';
import type { BackgroundTheme } from '../tokens/tokens';

const BACKGROUNDS: Readonly<Record<BackgroundTheme, ThemeColorName | undefined>> = {
  Primary: 'primary-background',
  Secondary: 'secondary-background',
  Backdrop: 'primary-backdrop',
  PrimaryBackdrop: undefined,
};

export const getStyles = (colors: ThemeColors) => ({
  row: { backgroundColor: colors['primary-background'] } satisfies ViewStyle,
});

export const styleGenerator = ({
  defaultStyle,
  backgroundTheme,
  colors,
  isPressed,
}: {
  defaultStyle?: StyleProp<ViewStyle>;
  backgroundTheme: BackgroundTheme;
  colors: ThemeColors;
  isPressed: boolean;
}): ViewStyle => {
  const background = isPressed ? 'primary-background-hover' : BACKGROUNDS[backgroundTheme];
  return StyleSheet.flatten([defaultStyle, background && { backgroundColor: colors[background] }]);
};
