import { useEffect, useRef, useState } from 'react';
import { Keyboard, LayoutAnimation } from 'react-native';
import { isIOS } from '../../core/platform/device';

const HIDDEN = { isKeyboardVisible: false, keyboardHeight: 0 };

const animateNextLayout = () =>
  LayoutAnimation.configureNext(
    LayoutAnimation.create(200, LayoutAnimation.Types.linear, LayoutAnimation.Properties.opacity),
  );

export const useKeyboard = (animate = false) => {
  const [state, setState] = useState(HIDDEN);
  const isAnimated = useRef(animate);
  useEffect(() => {
    const update = (newState: typeof HIDDEN) => {
      if (isAnimated.current) animateNextLayout();
      setState(newState);
    };
    // Only iOS tells before the keyboard moves.
    const subscriptions = [
      Keyboard.addListener(isIOS ? 'keyboardWillShow' : 'keyboardDidShow', event =>
        update({ isKeyboardVisible: true, keyboardHeight: event.endCoordinates.height }),
      ),
      Keyboard.addListener(isIOS ? 'keyboardWillHide' : 'keyboardDidHide', () => update(HIDDEN)),
    ];
    return () => subscriptions.forEach(subscription => subscription.remove());
  }, []);
  return state;
};
