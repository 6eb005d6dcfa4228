import { useEffect } from 'react';
import { Keyboard } from 'react-native';
import { useKeyboard } from './useKeyboard';

/** The keyboard, for what makes room for it: on iOS both then move together. */
export const useMovingKeyboard = () => {
  useEffect(() => {
    // Android tells only of what is done.
    const subscriptions = (['keyboardWillShow', 'keyboardWillHide'] as const).map(name =>
      Keyboard.addListener(name, event => Keyboard.scheduleLayoutAnimation(event)),
    );
    return () => subscriptions.forEach(subscription => subscription.remove());
  }, []);
  return useKeyboard();
};
