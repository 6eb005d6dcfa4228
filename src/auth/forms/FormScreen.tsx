import type { ReactNode } from 'react';
import {
  type GestureResponderEvent,
  Keyboard,
  Platform,
  ScrollView,
  View,
  type ViewStyle,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useMovingKeyboard } from '../../design/hooks/useMovingKeyboard';
import { useTheme } from '../../design/hooks/useTheme';
import { DismissArea } from '../../design/layout/DismissArea';
import { Flex } from '../../design/layout/Flex';
import type { ThemeColors } from '../../design/theme/colors';

interface FormScreenProps {
  children: ReactNode;
  /** Stays at the bottom, above the keyboard. */
  footer: ReactNode;
  /** The fields scroll. Without it they bring a list of their own. */
  isScrollable?: boolean;
}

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
export const FormScreen = ({ children, footer, isScrollable = true }: FormScreenProps) => {
  const { styles } = useTheme(getStyles);
  const { bottom } = useSafeAreaInsets();
  const { keyboardHeight } = useMovingKeyboard();
  // The button keeps clear of the system's area by itself.
  const coveredHeight = Math.max(keyboardHeight - bottom, 0);
  return (
    <View style={[styles.screen, { paddingBottom: coveredHeight }]}>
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
    </View>
  );
};
