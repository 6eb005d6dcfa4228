import type { GestureResponderEvent } from 'react-native';
import type { SwipeDirection } from './swipeDirection';

/** On phones a list that scrolls takes the finger over by itself. */
export const scrollsUnderFinger = (_event: GestureResponderEvent, _direction: SwipeDirection) =>
  false;
