import { createContext, type ReactNode, useContext } from 'react';
import { type LayoutChangeEvent, View, type ViewStyle } from 'react-native';
import { useMovingKeyboard } from '../hooks/useMovingKeyboard';
import { useTheme } from '../hooks/useTheme';
import { Flex } from '../layout/Flex';
import { useBackButton } from '../overlay/useBackButton';
import type { ThemeColors } from '../theme/colors';
import { Radius } from '../tokens/tokens';
import { SLIDER_HEIGHT, SLIDER_MARGIN, SLIDER_WIDTH } from './slideUpMeasures';
import { UIBlankSpace } from './UIBlankSpace';
import { useFullHeight } from './useFullHeight';

export interface ContainerProps {
  /** A filler at the bottom. */
  withBlankSpace?: boolean;
  fullHeight?: boolean;
  /** A press above the sheet, and the system's back button. */
  onBackdropPress?: () => void;
  /** Of the area above the sheet. */
  onHandleLayout?: (event: LayoutChangeEvent) => void;
  children?: ReactNode;
}

/** Whether what holds the sheet keeps it clear of the keyboard already. Twice would be too much. */
export const KeyboardAvoidedContext = createContext(false);

const roundTop: ViewStyle = {
  borderTopLeftRadius: Radius.XXL,
  borderTopRightRadius: Radius.XXL,
  overflow: 'hidden',
};
const getStyles = (colors: ThemeColors) => ({
  handle: {
    width: SLIDER_WIDTH,
    height: SLIDER_HEIGHT,
    marginBottom: SLIDER_MARGIN,
    borderRadius: Radius.L,
    backgroundColor: colors['primary-background'],
  } satisfies ViewStyle,
  sheet: { ...roundTop, backgroundColor: colors['primary-background'] },
});
const fill = { flex: 1 };
const keyboardGap = { height: 6 };

/** A sheet at the lower edge, its grab handle, and the area above that closes it. */
export const Container = ({
  withBlankSpace = true,
  fullHeight = false,
  onBackdropPress,
  onHandleLayout,
  children,
}: ContainerProps) => {
  const { styles } = useTheme(getStyles);
  const { isKeyboardVisible, keyboardHeight } = useMovingKeyboard();
  const isKeyboardAvoided = useContext(KeyboardAvoidedContext);
  const maxHeight = useFullHeight() - keyboardHeight;
  useBackButton(onBackdropPress);
  return (
    <View pointerEvents="box-none" style={fill}>
      <Flex
        flex={1}
        isDismissArea
        justifyContent="flex-end"
        onLayout={onHandleLayout}
        onPress={onBackdropPress}
        width="Fill"
      >
        <View style={styles.handle} />
      </Flex>
      <View style={[styles.sheet, { paddingBottom: isKeyboardAvoided ? 0 : keyboardHeight }]}>
        <View style={[styles.sheet, { maxHeight }, fullHeight && { height: maxHeight }]}>
          {children}
          {withBlankSpace && (isKeyboardVisible ? <View style={keyboardGap} /> : <UIBlankSpace />)}
        </View>
      </View>
    </View>
  );
};
