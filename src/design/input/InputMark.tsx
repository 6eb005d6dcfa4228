import { Pressable, type ViewStyle } from 'react-native';
import { Icon } from '../icon/Icon';
import type { FontAwesomeIcons } from '../tokens/fontAwesomeIcons';
import type { Size } from '../tokens/sizes';
import type { TextTheme } from '../tokens/tokens';
import { keepFocus } from './keepFocus';

interface InputMarkProps {
  icon: FontAwesomeIcons;
  size: Size;
  textTheme: TextTheme;
}

interface InputControlProps extends InputMarkProps {
  label: string;
  onPress?: () => void;
  disabled: boolean;
  /** Controls that vanish with the field's focus are no stops for the Tab key. */
  isTabStop?: boolean;
  hitSlop?: number;
}

export const InputMark = (props: InputMarkProps) => <Icon {...props} padding="Both" />;

const control: ViewStyle = { alignSelf: 'stretch', justifyContent: 'center' };
const pressedControl: ViewStyle = { ...control, opacity: 0.3 };

/** A mark that can be pressed. The field keeps its focus meanwhile. */
export const InputControl = ({
  label,
  onPress,
  disabled,
  isTabStop = true,
  hitSlop,
  ...mark
}: InputControlProps) => (
  <Pressable
    {...keepFocus()}
    {...(!isTabStop && { tabIndex: -1 })}
    aria-disabled={disabled}
    aria-label={label}
    disabled={disabled}
    hitSlop={hitSlop}
    onPress={onPress}
    role="button"
    style={({ pressed }) => (pressed ? pressedControl : control)}
  >
    <InputMark {...mark} />
  </Pressable>
);
