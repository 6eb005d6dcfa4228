import { useEffect, useRef, useState } from 'react';
import { Keyboard, type KeyboardMetrics, LayoutAnimation } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { isIOS } from '../../core/platform/device';

const HIDDEN = { isKeyboardVisible: false, keyboardHeight: 0 };

const toState = (keyboard?: KeyboardMetrics) =>
  keyboard ? { isKeyboardVisible: true, keyboardHeight: keyboard.height } : HIDDEN;

const animateNextLayout = () =>
  LayoutAnimation.configureNext(
    LayoutAnimation.create(200, LayoutAnimation.Types.linear, LayoutAnimation.Properties.opacity),
  );

/** Whether the keyboard is open, and how much of the window it covers. */
export const useKeyboard = (animate = false) => {
  // Android tells of changes alone, and a keyboard that goes from one screen to the next is none.
  const [state, setState] = useState(() => (isIOS ? HIDDEN : toState(Keyboard.metrics())));
  const isAnimated = useRef(animate);
  useEffect(() => {
    const update = (newState: typeof HIDDEN) => {
      if (isAnimated.current) animateNextLayout();
      setState(newState);
    };
    // Only iOS tells before the keyboard moves.
    const subscriptions = [
      Keyboard.addListener(isIOS ? 'keyboardWillShow' : 'keyboardDidShow', event =>
        update(toState(event.endCoordinates)),
      ),
      Keyboard.addListener(isIOS ? 'keyboardWillHide' : 'keyboardDidHide', () => update(HIDDEN)),
    ];
    return () => subscriptions.forEach(subscription => subscription.remove());
  }, []);
  const { bottom } = useSafeAreaInsets();
  if (isIOS || !state.isKeyboardVisible) return state;
  // Android leaves out its own bar, which the keyboard covers too.
  return { ...state, keyboardHeight: state.keyboardHeight + bottom };
};
