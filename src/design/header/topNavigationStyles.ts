import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { ButtonTheme } from '../button/buttonStyles';
import type { ThemeColorName, ThemeColors } from '../theme/colors';
import { getBarStyleFromBgColor } from '../theme/getBarStyleFromBgColor';
import { BackgroundTheme, TextTheme } from '../tokens/tokens';

const BACKGROUNDS: Readonly<Record<BackgroundTheme, ThemeColorName>> = {
  Primary: 'primary-background',
  Secondary: 'secondary-background',
  Backdrop: 'primary-backdrop',
  PrimaryBackdrop: 'primary-backdrop',
};

export const getTopNavBackgroundColor = (
  theme: BackgroundTheme = BackgroundTheme.Secondary,
  colors: ThemeColors,
) => colors[BACKGROUNDS[theme]];

export const getBarStyle = getBarStyleFromBgColor;

export const topNavigationTextThemeGenerator = (
  theme: BackgroundTheme = BackgroundTheme.Secondary,
) => {
  const isDark = theme === BackgroundTheme.Secondary;
  return {
    primaryTextTheme: isDark ? TextTheme.SecondaryTextHover : TextTheme.Primary,
    secondaryTextTheme: isDark ? TextTheme.SecondaryHeaderText : TextTheme.Secondary,
    activeTextTheme: TextTheme.PrimaryColor,
  };
};

export const getIconButtonTheme = (
  theme: BackgroundTheme = BackgroundTheme.Secondary,
  isActive = false,
): ButtonTheme => {
  if (isActive) return ButtonTheme.TextOnlyBrand;
  return theme === BackgroundTheme.Secondary ? ButtonTheme.TextOnlySecondary : ButtonTheme.TextOnly;
};

export const styleGenerator = ({
  defaultStyle,
  colors,
  theme,
}: {
  defaultStyle?: StyleProp<ViewStyle>;
  colors: ThemeColors;
  theme?: BackgroundTheme;
}): ViewStyle =>
  StyleSheet.flatten([defaultStyle, { backgroundColor: getTopNavBackgroundColor(theme, colors) }]);
