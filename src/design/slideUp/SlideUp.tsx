import { NavigationContext } from '@react-navigation/native';
import { useContext } from 'react';
import type { LayoutChangeEvent } from 'react-native';
import { Container, type ContainerProps } from './Container';
import { SlideUpScreenContext } from './SlideUpScreenContext';

type SlideUpProps = Omit<ContainerProps, 'onHandleLayout'>;

/**
 * A sheet at the lower edge. One with a route of its own is a screen that draws only this; one that
 * belongs to a screen lies in a `SlideUpModal`.
 */
export const SlideUp = (props: SlideUpProps) => {
  const navigation = useContext(NavigationContext);
  // The screen closes by a swipe from anywhere above the sheet. Under a modal sheet lies an
  // ordinary screen, whose swipe goes back: that stays as it is.
  const isSlideUpScreen = useContext(SlideUpScreenContext);
  const setSwipeDistance = ({ nativeEvent }: LayoutChangeEvent) =>
    navigation?.setOptions({ gestureResponseDistance: nativeEvent.layout.height });
  return <Container {...props} onHandleLayout={isSlideUpScreen ? setSwipeDistance : undefined} />;
};
