import { createContext, type ReactNode, useEffect, useId, useRef, useState } from 'react';
import {
  Animated,
  Easing,
  KeyboardAvoidingView,
  Modal,
  Platform,
  type StyleProp,
  StyleSheet,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { useTheme } from '../hooks/useTheme';
import { DismissArea } from '../layout/DismissArea';
import { rememberFocus } from './focusReturn';
import { endClosing, startClosing, whenNoneCloses } from './modalTurn';
import type { SwipeDirection } from './swipeDirection';
import { useBackButton } from './useBackButton';
import { useScreenChange } from './useScreenChange';
import { useSwipeAway } from './useSwipeAway';

export interface ModalSheetSettings {
  /** Over everything, and all presses are its own. Else it is drawn in place, and a press beside
   * its content reaches the screen. */
  coverScreen?: boolean;
  hasBackdrop?: boolean;
  backdropColor?: string;
  backdropOpacity?: number;
  /** Keeps the content clear of the on-screen keyboard. */
  avoidKeyboard?: boolean;
  animation?: 'fade' | 'slide';
  /** How far a sliding overlay comes from; the window's height when absent. */
  slideDistance?: number;
  swipeDirection?: SwipeDirection | readonly SwipeDirection[];
  swipeThreshold?: number;
  /** The frame around the content, and with it the content's place. */
  style?: StyleProp<ViewStyle>;
}

export interface ModalSheetProps extends ModalSheetSettings {
  isVisible: boolean;
  onBackdropPress?: () => void;
  onBackButtonPress?: () => void;
  onSwipeComplete?: (direction: SwipeDirection) => void;
  /** Fully shown. */
  onModalShow?: () => void;
  /** Fully hidden. */
  onModalHide?: () => void;
  children?: ReactNode;
}

/** The id that the title inside an overlay takes, so that the overlay is named by it. */
export const OverlayTitleContext = createContext<string | undefined>(undefined);

const DURATION = 250;
/** Should iOS not report the end of a modal, the next one must not wait for ever. */
const DISMISS_TIMEOUT = 500;
const NO_DIRECTIONS: readonly SwipeDirection[] = [];

const styles = StyleSheet.create({
  fill: { flex: 1 },
  inPlace: { ...StyleSheet.absoluteFill, zIndex: 10 },
  frame: { flex: 1, justifyContent: 'center', margin: 20 },
});
// A drag with the mouse would otherwise select texts, and one with the finger scroll the page.
const draggable = Platform.select({
  web: { userSelect: 'none', touchAction: 'none' } as ViewStyle,
  default: undefined,
});

interface SheetBodyProps extends ModalSheetProps {
  onClosed: () => void;
}

const SheetBody = ({
  isVisible,
  coverScreen = true,
  hasBackdrop = true,
  backdropColor,
  backdropOpacity = 0.7,
  avoidKeyboard = true,
  animation = 'fade',
  slideDistance,
  swipeDirection = NO_DIRECTIONS,
  swipeThreshold = 100,
  style,
  onBackdropPress,
  onSwipeComplete,
  onModalShow,
  onClosed,
  children,
}: SheetBodyProps) => {
  const { colors } = useTheme().theme;
  const { width, height } = useWindowDimensions();
  const [progress] = useState(() => new Animated.Value(0));
  const swipedTo = useRef<SwipeDirection>(undefined);
  const directions = typeof swipeDirection === 'string' ? [swipeDirection] : swipeDirection;
  const { offset, panHandlers } = useSwipeAway({
    directions,
    threshold: swipeThreshold,
    onComplete: direction => {
      swipedTo.current = direction;
      onSwipeComplete?.(direction);
    },
  });

  const events = useRef({ onModalShow, onClosed, width });
  useEffect(() => {
    events.current = { onModalShow, onClosed, width };
  });
  useEffect(() => {
    const useNativeDriver = Platform.OS !== 'web';
    const direction = swipedTo.current;
    swipedTo.current = undefined;
    if (isVisible) {
      offset.setValue({ x: 0, y: 0 });
    } else if (direction === 'left' || direction === 'right') {
      const x = direction === 'left' ? -events.current.width : events.current.width;
      Animated.timing(offset, {
        toValue: { x, y: 0 },
        duration: DURATION,
        useNativeDriver,
      }).start();
    } else if (direction) {
      offset.stopAnimation();
    }
    const motion = Animated.timing(progress, {
      toValue: isVisible ? 1 : 0,
      duration: DURATION,
      easing: isVisible ? Easing.out(Easing.cubic) : Easing.in(Easing.quad),
      useNativeDriver,
    });
    motion.start(({ finished }) => {
      if (finished) (isVisible ? events.current.onModalShow : events.current.onClosed)?.();
    });
    return () => motion.stop();
  }, [isVisible, offset, progress]);

  const slide = progress.interpolate({
    inputRange: [0, 1],
    outputRange: [animation === 'slide' ? (slideDistance ?? height) : 0, 0],
  });
  return (
    <>
      {hasBackdrop && (
        <Animated.View
          style={[
            StyleSheet.absoluteFill,
            {
              backgroundColor: backdropColor ?? colors['secondary-background'],
              opacity: Animated.multiply(progress, backdropOpacity),
            },
          ]}
        >
          <DismissArea onPress={onBackdropPress} style={styles.fill} testID="backdrop" />
        </Animated.View>
      )}
      <KeyboardAvoidingView
        behavior="padding"
        enabled={avoidKeyboard}
        pointerEvents="box-none"
        style={styles.fill}
      >
        <Animated.View
          {...(directions.length > 0 && panHandlers)}
          pointerEvents="box-none"
          style={[
            styles.frame,
            directions.length > 0 && draggable,
            style,
            {
              opacity: animation === 'fade' || !coverScreen ? progress : 1,
              transform: [{ translateX: offset.x }, { translateY: Animated.add(offset.y, slide) }],
            },
          ]}
        >
          {children}
        </Animated.View>
      </KeyboardAvoidingView>
      {/* While the overlay is leaving, a second press on one of its buttons must not count. */}
      {coverScreen && !isVisible && <View style={StyleSheet.absoluteFill} />}
    </>
  );
};

type Phase = 'hidden' | 'drawn' | 'dismissing';

/**
 * The base of everything that floats above a screen: screens take a `Modal`, a `SlideUpModal` or a
 * toast. It shows its content while `isVisible` holds, and leaves the tree once it is fully hidden.
 */
export const ModalSheet = (props: ModalSheetProps) => {
  const { isVisible, coverScreen = true, onBackButtonPress, onModalHide } = props;
  const [phase, setPhase] = useState<Phase>('hidden');
  const [self] = useState(() => ({}));
  const titleId = useId();
  const returnFocus = useRef<() => void>(undefined);

  useEffect(() => {
    if (!isVisible) return undefined;
    const open = () => {
      if (coverScreen) returnFocus.current ??= rememberFocus();
      setPhase('drawn');
    };
    return coverScreen ? whenNoneCloses(open) : open();
  }, [isVisible, coverScreen]);

  const isClosing = phase === 'drawn' && !isVisible;
  useEffect(() => {
    if (coverScreen && (isClosing || phase === 'dismissing')) {
      startClosing(self);
    } else {
      endClosing(self);
    }
  }, [coverScreen, isClosing, phase, self]);
  useEffect(() => () => endClosing(self), [self]);

  useEffect(() => {
    if (phase !== 'dismissing') return undefined;
    const timer = setTimeout(() => setPhase('hidden'), DISMISS_TIMEOUT);
    return () => clearTimeout(timer);
  }, [phase]);
  useEffect(() => {
    if (phase === 'hidden') {
      returnFocus.current?.();
      returnFocus.current = undefined;
    }
  }, [phase]);

  // Android tells an open modal of the back button itself; all others learn it from here.
  const isModalAsked = coverScreen && Platform.OS !== 'web';
  useBackButton(onBackButtonPress, isVisible && phase === 'drawn' && !isModalAsked);
  // The sheet would go on covering what a link or a pushed message has opened.
  useScreenChange(onBackButtonPress, isVisible && coverScreen);

  if (phase === 'hidden') return null;
  const body = (
    <SheetBody
      {...props}
      onClosed={() => {
        setPhase(coverScreen && Platform.OS === 'ios' ? 'dismissing' : 'hidden');
        onModalHide?.();
      }}
    />
  );
  if (!coverScreen) {
    return (
      <Animated.View pointerEvents="box-none" style={styles.inPlace}>
        {body}
      </Animated.View>
    );
  }
  return (
    <Modal
      {...{ 'aria-labelledby': titleId }}
      animationType="none"
      navigationBarTranslucent
      onDismiss={() => setPhase(current => (current === 'dismissing' ? 'hidden' : current))}
      onRequestClose={isModalAsked ? onBackButtonPress : undefined}
      statusBarTranslucent
      supportedOrientations={['portrait', 'portrait-upside-down', 'landscape']}
      transparent
      visible={phase === 'drawn'}
    >
      <OverlayTitleContext.Provider value={titleId}>
        <GestureHandlerRootView style={styles.fill}>{body}</GestureHandlerRootView>
      </OverlayTitleContext.Provider>
    </Modal>
  );
};
