/*
 * Draws one choice of a radio group as text, with an optional icon after it. It keeps no state:
 * the owner passes `active`, which decides the colour, the dot and the checked state for screen
 * readers, and learns of a press through `onPress`.
 */
import { View, type ViewStyle } from 'react-native';
import { Icon } from '../icon/Icon';
import { Flex } from '../layout/Flex';
import { TextLabel } from '../text/TextLabel';
import type { FontAwesomeIcons } from '../tokens/fontAwesomeIcons';
import type { Size } from '../tokens/sizes';
import { type FlexSides, TextTheme } from '../tokens/tokens';

export interface ButtonSelectorProps {
  size: Size;
  padding?: FlexSides;
  label: string;
  /**
   * Drawn at the label's size; without one its padding goes too.
   */
  rightIcon?: FontAwesomeIcons;
  active: boolean;
  /**
   * Also runs for a press on the button that is already active.
   */
  onPress?: () => void;
}

/** Outside the flow: the mark moves nothing. */
const mark: ViewStyle = {
  position: 'absolute',
  left: 0,
  right: 0,
  bottom: -8,
  alignItems: 'center',
  pointerEvents: 'none',
};

/** A text button with a dot under the active one. */
export const ButtonSelector = ({
  size,
  padding = 4,
  label,
  rightIcon,
  active,
  onPress,
}: ButtonSelectorProps) => {
  // Label, icon and dot share this, so they change colour together.
  const textTheme = active ? TextTheme.PrimaryColor : TextTheme.Primary;
  return (
    <Flex aria-checked={active} onPress={onPress} padding={padding} role="radio">
      <Flex horizontal>
        <TextLabel fontWeight="Medium" size={size} textTheme={textTheme}>
          {label}
        </TextLabel>
        {rightIcon && (
          <Flex padding={[0, 0, 0, 4]}>
            <Icon icon={rightIcon} size={size} textTheme={textTheme} />
          </Flex>
        )}
      </Flex>
      {active && (
        <View aria-hidden style={mark}>
          <TextLabel size={size} textTheme={textTheme}>
            •
          </TextLabel>
        </View>
      )}
    </Flex>
  );
};
