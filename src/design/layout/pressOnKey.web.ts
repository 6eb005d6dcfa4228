import type { KeyboardEvent } from 'react';
import type { GestureResponderEvent, Role } from 'react-native';

/**
 * The Space key presses what has the focus, whatever its role, and the Enter key links as well. The
 * kit lets Space press buttons and menu items alone, and takes every link for one that the browser
 * follows by itself.
 */
export const pressOnKey = (
  role: Role | undefined,
  onPress: ((event: GestureResponderEvent) => void) | undefined,
): object => {
  if (!onPress || !role || role === 'button' || role === 'menuitem') return {};
  const keys = role === 'link' ? [' ', 'Enter'] : [' '];
  return {
    onKeyDown: (event: KeyboardEvent) => {
      if (keys.includes(event.key) && event.target === event.currentTarget && !event.repeat) {
        event.preventDefault();
        onPress(event as unknown as GestureResponderEvent);
      }
    },
  };
};
