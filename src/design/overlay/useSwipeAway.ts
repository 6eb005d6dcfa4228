import { useEffect, useRef, useState } from 'react';
import { Animated, PanResponder, type PanResponderGestureState, Platform } from 'react-native';
import { scrollsUnderFinger } from './scrollsUnderFinger';
import { swallowClick } from './swallowClick';
import type { SwipeDirection } from './swipeDirection';

interface Swipe {
  directions: readonly SwipeDirection[];
  /** How far a swipe must go, in points. */
  threshold: number;
  onComplete: (direction: SwipeDirection) => void;
}

/** Shorter moves are presses, or a list inside that starts to scroll. */
const START_DISTANCE = 8;
const useNativeDriver = Platform.OS !== 'web';

const getDirection = ({ dx, dy }: PanResponderGestureState): SwipeDirection => {
  if (Math.abs(dx) > Math.abs(dy)) return dx < 0 ? 'left' : 'right';
  return dy < 0 ? 'up' : 'down';
};
const getDistance = ({ dx, dy }: PanResponderGestureState) => Math.max(Math.abs(dx), Math.abs(dy));

/** Moves something with the finger or the mouse, and tells when it was swiped away. */
export const useSwipeAway = (swipe: Swipe) => {
  const latest = useRef(swipe);
  useEffect(() => {
    latest.current = swipe;
  });
  const [offset] = useState(() => new Animated.ValueXY({ x: 0, y: 0 }));
  const [panHandlers] = useState(() => {
    const isAllowed = (gesture: PanResponderGestureState) =>
      latest.current.directions.includes(getDirection(gesture));
    const returnToPlace = () =>
      Animated.timing(offset, { toValue: { x: 0, y: 0 }, duration: 150, useNativeDriver }).start();
    // The kit counts from 0 again when the swipe takes over; the way until then belongs to it.
    let lead = 0;
    return PanResponder.create({
      onMoveShouldSetPanResponder: (event, gesture) => {
        lead = getDistance(gesture);
        return (
          lead > START_DISTANCE &&
          isAllowed(gesture) &&
          !scrollsUnderFinger(event, getDirection(gesture))
        );
      },
      onPanResponderMove: (_, gesture) => {
        const isHorizontal = Math.abs(gesture.dx) > Math.abs(gesture.dy);
        const isMoved = isAllowed(gesture);
        offset.setValue({
          x: isMoved && isHorizontal ? gesture.dx : 0,
          y: isMoved && !isHorizontal ? gesture.dy : 0,
        });
      },
      onPanResponderRelease: (_, gesture) => {
        swallowClick();
        // The owner may keep the overlay open; closing it stops this way back.
        returnToPlace();
        if (isAllowed(gesture) && lead + getDistance(gesture) >= latest.current.threshold) {
          latest.current.onComplete(getDirection(gesture));
        }
      },
      onPanResponderTerminate: returnToPlace,
    }).panHandlers;
  });
  return { offset, panHandlers };
};
