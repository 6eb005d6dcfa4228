import type { KeyboardEvent } from 'react';
import type { GestureResponderEvent, Role } from 'react-native';

/**
 * The Space key presses what has the focus, whatever its role. The kit does so for buttons and menu
 * items alone.
 */
export const pressOnSpace = (
  role: Role | undefined,
  onPress: ((event: GestureResponderEvent) => void) | undefined,
): object => {
  if (!onPress || !role || role === 'button' || role === 'menuitem') {
    return {};
  }
  return {
    onKeyDown: (event: KeyboardEvent) => {
      if (event.key === ' ' && event.target === event.currentTarget && !event.repeat) {
        event.preventDefault();
        onPress(event as unknown as GestureResponderEvent);
      }
    },
  };
};
