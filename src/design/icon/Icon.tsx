import { type StyleProp, View, type ViewStyle } from 'react-native';
import { useTheme } from '../hooks/useTheme';
import { styleGenerator } from '../styleGenerator';
import type { FontAwesomeIcons } from '../tokens/fontAwesomeIcons';
import { ICON_SIZE, type Size } from '../tokens/sizes';
import { getTextColor, Padding, TextTheme } from '../tokens/tokens';
import { ICON_DRAWINGS } from './drawings';

export interface IconProps {
  icon?: FontAwesomeIcons;
  size: Size;
  textTheme?: TextTheme;
  padding?: Padding;
  /** Wins over `textTheme`. */
  color?: string;
  /** Its place among its neighbours. */
  style?: StyleProp<ViewStyle>;
}

const getStyles = () => ({
  iconContainer: { alignItems: 'center', justifyContent: 'center' } satisfies ViewStyle,
  icon: {},
});

/** Hidden from screen readers: an icon that can be pressed gets its name from its button. */
export const Icon = ({
  icon,
  size,
  textTheme = TextTheme.Inherit,
  padding = Padding.None,
  color,
  style,
}: IconProps) => {
  const { styles, theme } = useTheme(getStyles);
  if (!icon) return null;
  const Drawing = ICON_DRAWINGS[icon];
  const boxStyle = styleGenerator({
    defaultStyle: styles.iconContainer,
    colors: theme.colors,
    size,
    padding,
  });
  return (
    <View aria-hidden style={[boxStyle as ViewStyle, style]}>
      <Drawing
        color={color ?? getTextColor(theme.colors, textTheme).color}
        size={ICON_SIZE[size]}
      />
    </View>
  );
};
