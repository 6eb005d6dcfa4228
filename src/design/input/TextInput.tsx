import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import {
  Platform,
  type StyleProp,
  TextInput as TextField,
  type TextInputProps as TextFieldProps,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { useFontScale } from '../hooks/useFontScale';
import { useTheme } from '../hooks/useTheme';
import { getIconLabel } from '../icon/getIconLabel';
import { Icon } from '../icon/Icon';
import { isDarkTheme } from '../theme/themes';
import { getNextSize } from '../tokens/derive';
import type { FontAwesomeIcons } from '../tokens/fontAwesomeIcons';
import { FONT_SIZES, PADDINGS_BY_SIZE, type Size } from '../tokens/sizes';
import { BackgroundTheme, ElementState, FONT_WEIGHTS, getTextColor } from '../tokens/tokens';
import { InputControl, InputMark } from './InputMark';
import {
  FONT_SIZE,
  FRAME_WIDTH,
  getStyles,
  getTextTheme,
  INPUT_HEIGHT,
  type InputSize,
  styleContainerGenerator,
  TextInputType,
} from './inputStyles';

export type TextInputHandle = TextField;

export interface TextInputProps {
  /** Reaches the text field itself. */
  ref?: Ref<TextInputHandle>;
  size: InputSize;
  type?: TextInputType;
  theme?: BackgroundTheme;
  state?: ElementState;
  isBordered?: boolean;
  inputProps?: TextFieldProps;
  leftIconName?: FontAwesomeIcons;
  rightIconName?: FontAwesomeIcons;
  onRightIconPress?: () => void;
  /** A password field in Success keeps that look even while focused. */
  showSuccessState?: boolean;
  showClearButton?: boolean;
  style?: StyleProp<ViewStyle>;
}

const leftIcon: ViewStyle = { paddingHorizontal: 2 };
// The frame shows the focus already.
const noOutline = Platform.select({
  web: { outlineStyle: 'none' } as unknown as TextStyle,
  default: undefined,
});

/** The mean width of a letter with some air, as a share of the font size. */
const LETTER_WIDTH = 0.55;

/** The narrowest phones have no room for a long placeholder, so there it is written smaller. */
const fitPlaceholder = (size: Size, room: number, { value, placeholder = '' }: TextFieldProps) => {
  const isCut = value === '' && placeholder.length * FONT_SIZES[size] * LETTER_WIDTH > room;
  return FONT_SIZES[isCut ? getNextSize(size, -2) : size];
};

/** The one-line text field. */
export const TextInput = ({
  ref,
  size,
  type = TextInputType.Text,
  theme = BackgroundTheme.Primary,
  state = ElementState.Default,
  isBordered = true,
  inputProps,
  leftIconName,
  rightIconName,
  onRightIconPress,
  showSuccessState = false,
  showClearButton = true,
  style,
}: TextInputProps) => {
  const { t } = useTranslation();
  const { styles, theme: appTheme } = useTheme(getStyles);
  const { colors } = appTheme;
  const [isFocused, setFocused] = useState(!!inputProps?.autoFocus);
  const [isPasswordShown, setPasswordShown] = useState(false);
  const [room, setRoom] = useState(Infinity);
  const fontScale = useFontScale();
  const field = useRef<TextInputHandle>(null);
  useImperativeHandle(ref, () => field.current as TextInputHandle, []);

  const isPassword = type === TextInputType.Password;
  const isDisabled = state === ElementState.Disabled;
  const hasSuccessLook =
    isPassword && state === ElementState.Success && (showSuccessState || !isFocused);
  const focusState = isFocused ? ElementState.Active : state;
  const textTheme = getTextTheme(theme, state, isDarkTheme(appTheme.name));
  const fontSize = FONT_SIZE[size];
  const iconSize = getNextSize(fontSize);

  const clear = () => {
    // Without a value from its owner the field keeps its own text.
    if (inputProps?.value === undefined) field.current?.clear();
    inputProps?.onChangeText?.('');
  };

  const errorMark = state === ElementState.Error && (
    <InputMark icon="faSolidCircleExclamation" size={iconSize} textTheme="MarketDown" />
  );
  const renderMark = () => {
    const success = <InputMark icon="faSolidCircleCheck" size={iconSize} textTheme="MarketUp" />;
    if (hasSuccessLook) return success;
    if (isPassword) {
      return (
        <InputControl
          disabled={isDisabled}
          icon={isPasswordShown ? 'faRegularEye' : 'faRegularEyeSlash'}
          isTabStop={state !== ElementState.Success}
          label={t(isPasswordShown ? 'accessibility:hide_password' : 'accessibility:show_password')}
          onPress={() => setPasswordShown(!isPasswordShown)}
          size={iconSize}
          textTheme="Placeholder"
        />
      );
    }
    if (isFocused && showClearButton) {
      return (
        <InputControl
          disabled={isDisabled}
          hitSlop={16}
          icon="faSolidCircleXmark"
          isTabStop={false}
          label={t('accessibility:clear')}
          onPress={clear}
          size={iconSize}
          textTheme="Placeholder"
        />
      );
    }
    if (state === ElementState.Success) return success;
    return errorMark;
  };

  return (
    <View
      style={[
        styleContainerGenerator({
          defaultStyle: styles.container,
          colors,
          theme,
          state: hasSuccessLook ? ElementState.Success : focusState,
          isBordered,
        }),
        style,
      ]}
    >
      {leftIconName && (
        <View style={leftIcon}>
          <Icon icon={leftIconName} padding="Both" size={iconSize} textTheme={textTheme} />
        </View>
      )}
      <View
        // A browser measures 0 while the page is covered.
        onLayout={({ nativeEvent: { layout } }) => layout.width > 0 && setRoom(layout.width)}
        style={styles.middle}
      >
        <TextField
          {...inputProps}
          ref={field}
          editable={!isDisabled && inputProps?.editable !== false}
          onBlur={event => {
            setFocused(false);
            inputProps?.onBlur?.(event);
          }}
          onFocus={event => {
            setFocused(true);
            inputProps?.onFocus?.(event);
          }}
          placeholderTextColor={colors['text-placeholder']}
          secureTextEntry={(isPassword && !isPasswordShown) || inputProps?.secureTextEntry}
          style={[
            styles.input,
            {
              ...getTextColor(colors, textTheme),
              ...FONT_WEIGHTS.Regular,
              fontSize: fitPlaceholder(fontSize, room / fontScale, inputProps ?? {}),
              height: INPUT_HEIGHT[size] - (isBordered ? 2 * FRAME_WIDTH : 0),
              paddingVertical: 0,
              paddingHorizontal: isBordered && !leftIconName ? PADDINGS_BY_SIZE[fontSize] : 0,
            },
            noOutline,
          ]}
        />
      </View>
      {/* The eye takes the mark's place, and without a frame nothing else would show the error. */}
      {isPassword && !isBordered && errorMark}
      {renderMark()}
      {rightIconName && (
        <InputControl
          disabled={isDisabled}
          icon={rightIconName}
          label={getIconLabel(rightIconName)}
          onPress={onRightIconPress}
          size={iconSize}
          textTheme={textTheme}
        />
      )}
    </View>
  );
};
