import { useState } from 'react';
import { ActivityIndicator, Platform, Pressable, View, type ViewStyle } from 'react-native';
import { animateLayout } from '../../core/platform/animateLayout';
import { useTheme } from '../hooks/useTheme';
import { pressOnKey } from '../layout/pressOnKey';
import type { ThemeColors } from '../theme/colors';

export interface SwitchProps {
  on: boolean;
  /** Gets the new value. The switch moves once its owner passes that. */
  onChange?: (on: boolean) => void;
  loading?: boolean;
  disabled?: boolean;
  /** What screen readers call it. */
  label?: string;
}

export const SWITCH_WIDTH = 40;
export const SWITCH_HEIGHT = 24;
export const SWITCH_PADDING = 2;
export const SWITCH_THUMB_WIDTH = 20;
export const SWITCH_THUMB_HEIGHT = 20;

const TRAVEL = SWITCH_WIDTH - 2 * SWITCH_PADDING - SWITCH_THUMB_WIDTH;
const wrapper: ViewStyle = { width: SWITCH_WIDTH, borderRadius: SWITCH_HEIGHT / 2 };
// Browsers do not animate a change of the layout by themselves.
const slide = Platform.select({
  web: { transitionProperty: 'margin-left', transitionDuration: '200ms' } as ViewStyle,
  default: undefined,
});

const getStyles = (colors: ThemeColors) => {
  const track = {
    width: SWITCH_WIDTH,
    height: SWITCH_HEIGHT,
    padding: SWITCH_PADDING,
    borderRadius: SWITCH_HEIGHT / 2,
    backgroundColor: colors['primary-background-active'],
  } satisfies ViewStyle;
  return {
    track,
    coloredTrack: { ...track, backgroundColor: colors['primary-color'] },
    cover: {
      ...track,
      position: 'absolute',
      alignItems: 'center',
      justifyContent: 'center',
    } satisfies ViewStyle,
    thumb: {
      width: SWITCH_THUMB_WIDTH,
      height: SWITCH_THUMB_HEIGHT,
      borderRadius: SWITCH_THUMB_HEIGHT / 2,
      backgroundColor: colors['fixed-white'],
      ...slide,
    } satisfies ViewStyle,
  };
};

export const Switch = ({ on, onChange, loading = false, disabled = false, label }: SwitchProps) => {
  const { styles, theme } = useTheme(getStyles);
  const [isPressed, setPressed] = useState(false);
  const accessibility = {
    role: 'switch',
    'aria-label': label,
    'aria-checked': on,
    'aria-busy': loading,
    'aria-disabled': disabled,
  } as const;
  const content = (
    <>
      <View style={on || disabled ? styles.coloredTrack : styles.track}>
        <View
          style={[
            styles.thumb,
            { marginLeft: on && !disabled ? TRAVEL : 0, opacity: isPressed ? 0.85 : 1 },
          ]}
        />
      </View>
      {loading && (
        <View style={styles.cover}>
          <ActivityIndicator color={theme.colors['text-secondary']} size="small" />
        </View>
      )}
    </>
  );
  // A plain view takes no press, so it is no Tab stop: both go to the row around.
  if (!onChange || loading || disabled) {
    return (
      <View {...accessibility} accessible focusable={false} style={wrapper}>
        {content}
      </View>
    );
  }
  const change = () => {
    animateLayout();
    onChange(!on);
  };
  return (
    <Pressable
      {...accessibility}
      {...pressOnKey('switch', change)}
      onPress={change}
      onPressIn={() => setPressed(true)}
      onPressOut={() => setPressed(false)}
      style={wrapper}
    >
      {content}
    </Pressable>
  );
};
