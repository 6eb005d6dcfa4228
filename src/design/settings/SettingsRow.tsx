import { type ReactNode, useState } from 'react';
import { View, type ViewStyle } from 'react-native';
import { useFontScale } from '../hooks/useFontScale';
import { useTheme } from '../hooks/useTheme';
import { Icon } from '../icon/Icon';
import { Flex, type FlexAccessibility } from '../layout/Flex';
import { TextLabel } from '../text/TextLabel';
import type { FontAwesomeIcons } from '../tokens/fontAwesomeIcons';
import { BackgroundTheme, TextTheme } from '../tokens/tokens';
import { getStyles, styleGenerator } from './rowStyles';

export interface SettingsRowProps extends Pick<FlexAccessibility, 'role' | 'aria-checked'> {
  backgroundTheme?: BackgroundTheme;
  /** Of the label, and of the left icon unless that has its own. */
  textTheme?: TextTheme;
  /** Also of the second line. */
  subLabelTextTheme?: TextTheme;
  iconTextTheme?: TextTheme;
  leftIcon?: FontAwesomeIcons;
  /** Without it the row is all `children`. */
  label?: string;
  subLabel?: string;
  secondLine?: string;
  onPress?: () => void;
  onLongPress?: () => void;
  /** The left part takes 35 % of the row, so that the right parts of several rows line up. */
  fixedWidth?: boolean;
  /** The right part takes the room that the left one leaves, and starts at its left. */
  isContentWide?: boolean;
  testID?: string;
  /** At the right. */
  children?: ReactNode;
}

const left: ViewStyle = { flex: 1, flexDirection: 'row', alignItems: 'center' };
/** Without any `flex`: phones would take no width beside it. */
const fixedLeft: ViewStyle = { flexDirection: 'row', alignItems: 'center', width: '35%' };
/** Room for a word such as "Workplace", as far as the largest texts leave any to the content. */
const getLabelRoom = (fontScale: number): ViewStyle => ({
  minWidth: 112 * Math.min(fontScale, 1.6),
});
const right: ViewStyle = {
  flexShrink: 1,
  // However long its text: the label keeps some room.
  maxWidth: '65%',
  flexDirection: 'row',
  alignItems: 'center',
  marginLeft: 'auto',
};
const wideRight: ViewStyle = { flex: 1, flexDirection: 'row', alignItems: 'center' };

/** A row of a menu or of a settings screen. */
export const SettingsRow = ({
  backgroundTheme = BackgroundTheme.Primary,
  textTheme = TextTheme.Primary,
  subLabelTextTheme = TextTheme.Secondary,
  iconTextTheme,
  leftIcon,
  label,
  subLabel,
  secondLine,
  onPress,
  onLongPress,
  fixedWidth = false,
  isContentWide = false,
  children,
  ...others
}: SettingsRowProps) => {
  const { styles, theme } = useTheme(getStyles);
  const fontScale = useFontScale();
  const [isPressed, setPressed] = useState(false);
  return (
    <Flex
      {...others}
      horizontal
      onLongPress={onLongPress}
      onPress={onPress}
      onPressIn={onPress && (() => setPressed(true))}
      onPressOut={onPress && (() => setPressed(false))}
      style={styleGenerator({
        defaultStyle: styles.row,
        backgroundTheme,
        colors: theme.colors,
        isPressed,
      })}
      width="Fill"
    >
      {!!label && (
        <View style={fixedWidth ? [fixedLeft, getLabelRoom(fontScale)] : left}>
          <Icon icon={leftIcon} padding="Left" size="XXL" textTheme={iconTextTheme ?? textTheme} />
          <Flex alignItems="flex-start" flex={1} padding={[12, 16]}>
            <TextLabel
              adjustsFontSizeToFit
              fontWeight="Medium"
              numberOfLines={1}
              size="XL"
              textTheme={textTheme}
            >
              {label}
              {!!subLabel && (
                <TextLabel
                  fontWeight="Medium"
                  numberOfLines={1}
                  size="M"
                  textTheme={subLabelTextTheme}
                >
                  {` ${subLabel}`}
                </TextLabel>
              )}
            </TextLabel>
            {!!secondLine && (
              <TextLabel
                adjustsFontSizeToFit
                fontWeight="Light"
                numberOfLines={1}
                size="M"
                textTheme={subLabelTextTheme}
              >
                {secondLine}
              </TextLabel>
            )}
          </Flex>
        </View>
      )}
      {!!children && <View style={label && !isContentWide ? right : wideRight}>{children}</View>}
    </Flex>
  );
};
