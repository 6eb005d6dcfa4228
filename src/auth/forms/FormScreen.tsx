import { type ReactNode, useEffect } from 'react';
import {
  type GestureResponderEvent,
  Keyboard,
  Platform,
  ScrollView,
  View,
  type ViewStyle,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { isIOS } from '../../core/platform/device';
import { useKeyboard } from '../../design/hooks/useKeyboard';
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

/** What the keyboard covers of a screen, apart from the system's area at the lower edge. */
const useCoveredHeight = (bottomInset: number) => {
  const { keyboardHeight } = useKeyboard();
  useEffect(() => {
    // Only iOS tells of them: there the form moves together with the keyboard.
    const subscriptions = (['keyboardWillShow', 'keyboardWillHide'] as const).map(name =>
      Keyboard.addListener(name, event => Keyboard.scheduleLayoutAnimation(event)),
    );
    return () => subscriptions.forEach(subscription => subscription.remove());
  }, []);
  // Android leaves that area out of the keyboard's height by itself.
  return isIOS ? Math.max(keyboardHeight - bottomInset, 0) : keyboardHeight;
};

/** The frame of every form: fields at the top, the button at the bottom. */
export const FormScreen = ({ children, footer, isScrollable = true }: FormScreenProps) => {
  const { styles } = useTheme(getStyles);
  const { bottom } = useSafeAreaInsets();
  const coveredHeight = useCoveredHeight(bottom);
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
