import { type ReactNode } from 'react';
import { ActivityIndicator } from 'react-native';
import { useTheme } from '../hooks/useTheme';
import { Icon } from '../icon/Icon';
import { Flex, type FlexAccessibility } from '../layout/Flex';
import { TextLabel } from '../text/TextLabel';
import type { FontAwesomeIcons } from '../tokens/fontAwesomeIcons';
import { type FlexSides, FlexWidth, getTextColor } from '../tokens/tokens';
import { ButtonSize, ButtonTheme, getIconSize, getLabelSize, getSizePadding } from './buttonStyles';
import { usePressedLook } from './usePressedLook';

export interface ButtonProps extends Pick<FlexAccessibility, 'aria-label' | 'aria-expanded'> {
  theme?: ButtonTheme;
  size?: ButtonSize;
  padding?: FlexSides;
  disabled?: boolean;
  /** A spinner in place of the content, and no taps. The colours stay. */
  loading?: boolean;
  leftIcon?: FontAwesomeIcons;
  rightIcon?: FontAwesomeIcons;
  onPress?: () => void;
  onLongPress?: () => void;
  fullWidth?: boolean;
  children?: ReactNode;
}

/** A label that is too long gives way to the icons. */
const labelBox = { flexShrink: 1 };

/** The button of all screens. For an icon alone there is `IconButton`. */
export const Button = ({
  theme = ButtonTheme.TextOnly,
  size = ButtonSize.Medium,
  padding,
  disabled = false,
  loading = false,
  leftIcon,
  rightIcon,
  onPress,
  onLongPress,
  fullWidth = false,
  children,
  ...others
}: ButtonProps) => {
  const { colors } = useTheme().theme;
  const isIdle = loading || disabled;
  const { textTheme, pressProps } = usePressedLook({
    theme,
    size,
    disabled,
    isPressable: !isIdle && !!onPress,
  });
  const spacing = getSizePadding(theme, size);
  const isText = typeof children === 'string' || typeof children === 'number';

  const renderContent = () => (
    <Flex
      alignSelf="stretch"
      horizontal
      justifyContent="center"
      width={fullWidth ? FlexWidth.Fill : FlexWidth.Auto}
    >
      {leftIcon && (
        <Flex padding={[0, 0, 0, spacing]}>
          <Icon icon={leftIcon} size={getIconSize(size)} textTheme={textTheme} />
        </Flex>
      )}
      {children !== undefined && children !== null && children !== '' && (
        <Flex padding={[0, spacing]} style={labelBox}>
          {isText ? (
            <TextLabel
              fontWeight="Medium"
              numberOfLines={1}
              size={getLabelSize(size)}
              textTheme={textTheme}
            >
              {children}
            </TextLabel>
          ) : (
            children
          )}
        </Flex>
      )}
      {rightIcon && (
        <Flex padding={[0, spacing, 0, 0]}>
          <Icon icon={rightIcon} size={getIconSize(size)} textTheme={textTheme} />
        </Flex>
      )}
    </Flex>
  );
  return (
    <Flex
      // The label is not drawn while loading, but names the button still.
      aria-label={loading && isText ? String(children) : undefined}
      {...others}
      {...pressProps}
      aria-busy={loading}
      disabled={isIdle}
      horizontal
      justifyContent="center"
      onLongPress={isIdle ? undefined : onLongPress}
      onPress={isIdle ? undefined : onPress}
      padding={padding}
      width={fullWidth ? FlexWidth.Fill : FlexWidth.Auto}
    >
      {loading ? (
        <Flex flex={fullWidth ? 1 : 0} padding={[0, spacing]}>
          <ActivityIndicator color={getTextColor(colors, textTheme).color} />
        </Flex>
      ) : (
        renderContent()
      )}
    </Flex>
  );
};
