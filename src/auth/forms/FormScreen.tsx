import type { ReactNode } from 'react';
import {
  type GestureResponderEvent,
  Keyboard,
  KeyboardAvoidingView,
  Platform,
  ScrollView,
  type ViewStyle,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { isAndroid } from '../../core/platform/device';
import { useTheme } from '../../design/hooks/useTheme';
import { DismissArea } from '../../design/layout/DismissArea';
import { Flex } from '../../design/layout/Flex';
import type { ThemeColors } from '../../design/theme/colors';
import { TOP_NAV_INNER_CONTAINER_HEIGHT } from '../../design/tokens/layout';

interface FormScreenProps {
  children: ReactNode;
  /** Stays at the bottom, above the keyboard. */
  footer: ReactNode;
  /** How the screen makes room for the keyboard on Android; iOS always pads. */
  androidBehavior?: 'height' | 'padding';
  /** The fields scroll. Without it they bring a list of their own. */
  isScrollable?: boolean;
}

const BAR_HEIGHT = TOP_NAV_INNER_CONTAINER_HEIGHT + 2 * 8;
const SIDE_PADDING = 16;

const fill: ViewStyle = { flex: 1 };
const getStyles = (colors: ThemeColors) =>
  ({
    screen: { ...fill, backgroundColor: colors['primary-background'] },
    column: { ...fill, width: '100%' },
    fields: { flexGrow: 1, paddingHorizontal: SIDE_PADDING, paddingTop: 24, paddingBottom: 16 },
    list: { ...fill, paddingTop: 24 },
    footer: { paddingHorizontal: SIDE_PADDING, paddingBottom: 16 },
  }) satisfies Record<string, ViewStyle>;

/**
 * A browser tells the area of presses on the controls inside it as well. To hide the keyboard then
 * would take the focus from the very field that was pressed.
 */
const isOnControl = (event: GestureResponderEvent) =>
  Platform.OS === 'web' &&
  !!(event.target as unknown as Element).closest('input, textarea, button, [role]');

const hideKeyboard = (event: GestureResponderEvent) => {
  if (!isOnControl(event)) Keyboard.dismiss();
};

/** The frame of every form: fields at the top, the button at the bottom. */
export const FormScreen = ({
  children,
  footer,
  androidBehavior = 'height',
  isScrollable = true,
}: FormScreenProps) => {
  const { styles } = useTheme(getStyles);
  const { top, bottom } = useSafeAreaInsets();
  return (
    <KeyboardAvoidingView
      behavior={isAndroid ? androidBehavior : 'padding'}
      // What lies above the form. Android too counts from the upper edge of the screen.
      keyboardVerticalOffset={top + BAR_HEIGHT}
      style={styles.screen}
    >
      <DismissArea onPress={hideKeyboard} style={styles.column}>
        {isScrollable ? (
          <ScrollView
            contentContainerStyle={styles.fields}
            keyboardShouldPersistTaps="handled"
            style={fill}
          >
            {children}
          </ScrollView>
        ) : (
          <Flex flex={1} style={styles.list} width="Fill">
            {children}
          </Flex>
        )}
        <Flex
          alignItems="stretch"
          style={[styles.footer, { paddingBottom: 16 + bottom }]}
          width="Fill"
        >
          {footer}
        </Flex>
      </DismissArea>
    </KeyboardAvoidingView>
  );
};
