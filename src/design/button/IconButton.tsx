import { useState } from 'react';
import { useTheme } from '../hooks/useTheme';
import { getIconLabel } from '../icon/getIconLabel';
import { Icon } from '../icon/Icon';
import { Flex } from '../layout/Flex';
import type { FontAwesomeIcons } from '../tokens/fontAwesomeIcons';
import { Size } from '../tokens/sizes';
import type { FlexSides } from '../tokens/tokens';
import {
  ButtonTheme,
  getButtonState,
  getStyles,
  getTextTheme,
  styleGenerator,
} from './buttonStyles';

interface IconButtonProps {
  icon: FontAwesomeIcons;
  theme?: ButtonTheme;
  size?: Size;
  padding?: FlexSides;
  onPress?: () => void;
  /** What screen readers say; the icon's name in words when absent. */
  label?: string;
}

export const IconButton = ({
  icon,
  theme = ButtonTheme.TextOnly,
  size = Size.XL,
  padding = 4,
  onPress,
  label,
}: IconButtonProps) => {
  const { styles, theme: appTheme } = useTheme(getStyles);
  const [isPressed, setPressed] = useState(false);
  const state = getButtonState(false, isPressed);
  return (
    <Flex
      aria-label={label ?? getIconLabel(icon)}
      onPress={onPress}
      onPressIn={() => setPressed(!!onPress)}
      onPressOut={() => setPressed(false)}
      padding={padding}
      style={styleGenerator({
        defaultStyle: styles.button,
        colors: appTheme.colors,
        theme,
        state,
      })}
    >
      <Icon icon={icon} size={size} textTheme={getTextTheme(theme, state)} />
    </Flex>
  );
};
