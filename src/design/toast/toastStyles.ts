import Color from 'color';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import type { ToastTheme } from '../../core/store/appSlice';
import type { ThemeColorName, ThemeColors } from '../theme/colors';
import type { FontAwesomeIcons } from '../tokens/fontAwesomeIcons';
import { Radius, TextTheme } from '../tokens/tokens';

interface ToastLook {
  background: ThemeColorName;
  textTheme: TextTheme;
  icon: FontAwesomeIcons;
}

const LOOKS: Readonly<Record<ToastTheme, ToastLook>> = {
  success: { background: 'primary-color', textTheme: 'FixedWhite', icon: 'faSolidCircleCheck' },
  error: {
    background: 'market-color-closed-down',
    textTheme: 'FixedWhite',
    icon: 'faSolidTriangleExclamation',
  },
  neutral: { background: 'text-primary', textTheme: 'Reverse', icon: 'faSolidCircleInfo' },
};

export const getToastIcon = (theme: ToastTheme) => LOOKS[theme].icon;
export const getTextTheme = (theme: ToastTheme) => LOOKS[theme].textTheme;

export const styleGenerator = ({
  defaultStyle,
  colors,
  theme,
}: {
  defaultStyle?: StyleProp<ViewStyle>;
  colors: ThemeColors;
  theme: ToastTheme;
}): ViewStyle =>
  StyleSheet.flatten([defaultStyle, { backgroundColor: colors[LOOKS[theme].background] }]);

export const getStyles = (colors: ThemeColors) => ({
  card: {
    // Not the box's own radius: that clips, and the shadow with it.
    borderRadius: Radius.M,
    boxShadow: `0px 9px 20px ${Color(colors['secondary-background']).alpha(0.2).string()}`,
  } satisfies ViewStyle,
});
