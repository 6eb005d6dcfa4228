import { type ReactNode, useState } from 'react';
import { Pressable, type StyleProp, View, type ViewStyle } from 'react-native';
import type { ValueOf } from '../../core/model/types';
import { useTheme } from '../hooks/useTheme';
import { UIText } from '../text/UIText';
import { UITextType } from '../text/uiTextTypes';
import type { ThemeColorName } from '../theme/colors';
import { BUTTON_HEIGHT } from '../tokens/layout';
import { Radius } from '../tokens/tokens';

export const UIButtonStyleType = {
  PRIMARY_BLUE: 'btn-1',
  GREY: 'btn-2',
  OUTLINE: 'btn-3',
  SECONDARY_TYPE: 'btn-4',
  RED_WARNING: 'btn-5',
  DARK: 'btn-dark',
} as const;
export type UIButtonStyleType = ValueOf<typeof UIButtonStyleType>;

interface UIButtonProps {
  type: UIButtonStyleType;
  title?: string;
  /** After the title. */
  icon?: ReactNode;
  onPress?: () => void;
  onLongPress?: () => void;
  disabled?: boolean;
  /** Of an outer box around the button. */
  containerStyle?: StyleProp<ViewStyle>;
  testID?: string;
}

interface Surface {
  border: ThemeColorName;
  background: ThemeColorName;
}
interface Look {
  atRest: Surface;
  pressed: Surface;
  title: ThemeColorName;
  titleType: UITextType;
}

const surface = (border: ThemeColorName, background = border): Surface => ({ border, background });
const look = (
  atRest: Surface,
  pressed: Surface,
  title: ThemeColorName,
  titleType: UITextType = UITextType.M14_H18,
): Look => ({ atRest, pressed, title, titleType });

const blue = surface('primary-color');
const bluePressed = surface('primary-color-hover');
const grey = surface('text-dim', 'primary-backdrop');
const greyPressed = surface('text-dim', 'primary-background-active');
const outline = surface('secondary-background-border', 'secondary-background');
const outlinePressed = surface('secondary-background-border', 'secondary-background-active');
const red = surface('market-color-down-step2', 'market-color-down-step1');
const dark = surface('secondary-background');

const LOOKS: Readonly<Record<UIButtonStyleType, Look>> = {
  'btn-1': look(blue, bluePressed, 'secondary-text-hover'),
  'btn-2': look(grey, greyPressed, 'text-primary'),
  'btn-3': look(outline, outlinePressed, 'secondary-text-hover'),
  'btn-4': look(outline, outlinePressed, 'secondary-text-hover', UITextType.Regular20),
  'btn-5': look(red, red, 'text-primary'),
  'btn-dark': look(dark, dark, 'secondary-text-hover'),
};

const button: ViewStyle = {
  height: BUTTON_HEIGHT,
  flexDirection: 'row',
  paddingHorizontal: 12,
  alignItems: 'center',
  justifyContent: 'center',
  borderRadius: Radius.S,
  borderWidth: 1,
};

/** The older button of fixed height, for the update screen alone. New screens take `Button`. */
export const UIButton = ({
  type,
  title,
  icon,
  onPress,
  onLongPress,
  disabled = false,
  containerStyle,
  testID,
}: UIButtonProps) => {
  const { colors } = useTheme().theme;
  const [isPressed, setPressed] = useState(false);
  const { atRest, pressed, title: titleColor, titleType } = LOOKS[type];
  const { border, background } = isPressed ? pressed : atRest;
  return (
    <View style={containerStyle}>
      <Pressable
        aria-disabled={disabled}
        disabled={disabled}
        onLongPress={onLongPress}
        onPress={onPress}
        onPressIn={() => setPressed(true)}
        onPressOut={() => setPressed(false)}
        role="button"
        style={[
          button,
          { borderColor: colors[border], backgroundColor: colors[background] },
          disabled && { opacity: 0.5 },
        ]}
        testID={disabled && testID ? `${testID}_DISABLED` : testID}
      >
        {!!title && (
          <UIText style={{ color: colors[titleColor] }} type={titleType}>
            {title}
          </UIText>
        )}
        {icon}
      </Pressable>
    </View>
  );
};
