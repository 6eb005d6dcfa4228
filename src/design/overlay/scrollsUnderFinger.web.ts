import type { GestureResponderEvent } from 'react-native';
import type { SwipeDirection } from './swipeDirection';

const hasRoom = (element: Element, direction: SwipeDirection) => {
  const { scrollTop, scrollLeft, scrollHeight, scrollWidth, clientHeight, clientWidth } = element;
  const { overflowX, overflowY } = getComputedStyle(element);
  const isScroller = (overflow: string) => overflow === 'auto' || overflow === 'scroll';
  switch (direction) {
    case 'down':
      return isScroller(overflowY) && scrollTop > 0;
    case 'up':
      return isScroller(overflowY) && scrollTop + clientHeight < scrollHeight - 1;
    case 'right':
      return isScroller(overflowX) && scrollLeft > 0;
    case 'left':
      return isScroller(overflowX) && scrollLeft + clientWidth < scrollWidth - 1;
  }
};

/** Set until the finger is lifted: a list that reaches its end does not hand over to the swipe. */
let isScrolling = false;
const endScrolling = () => {
  isScrolling = false;
};
document.addEventListener('touchend', endScrolling, { capture: true });
document.addEventListener('touchcancel', endScrolling, { capture: true });

/** Whether the browser scrolls something with this finger. It does not with a dragging mouse. */
export const scrollsUnderFinger = (event: GestureResponderEvent, direction: SwipeDirection) => {
  const { target, type } = event.nativeEvent as unknown as Event;
  if (!type.startsWith('touch') || !(target instanceof Element)) return false;
  for (let element: Element | null = target; element && !isScrolling;) {
    isScrolling = hasRoom(element, direction);
    element = element.parentElement;
  }
  return isScrolling;
};
