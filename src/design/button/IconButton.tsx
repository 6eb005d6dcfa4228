import { getIconLabel } from '../icon/getIconLabel';
import { Icon } from '../icon/Icon';
import { Flex } from '../layout/Flex';
import type { FontAwesomeIcons } from '../tokens/fontAwesomeIcons';
import { Size } from '../tokens/sizes';
import type { FlexSides } from '../tokens/tokens';
import { ButtonTheme } from './buttonStyles';
import { usePressedLook } from './usePressedLook';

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
  const { textTheme, pressProps } = usePressedLook({ theme, isPressable: !!onPress });
  return (
    <Flex
      aria-label={label ?? getIconLabel(icon)}
      {...pressProps}
      onPress={onPress}
      padding={padding}
    >
      <Icon icon={icon} size={size} textTheme={textTheme} />
    </Flex>
  );
};
