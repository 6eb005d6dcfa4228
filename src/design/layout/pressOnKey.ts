import type { GestureResponderEvent, Role } from 'react-native';

/** Phones press whatever role has the focus. */
export const pressOnKey = (
  _role: Role | undefined,
  _onPress: ((event: GestureResponderEvent) => void) | undefined,
): object => ({});
