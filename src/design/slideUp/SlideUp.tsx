import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import { useContext } from 'react';
import type { LayoutChangeEvent } from 'react-native';
import { PrivateStackRoutes } from '../../core/navigation/routes';
import { Container, type ContainerProps } from './Container';

type SlideUpProps = Omit<ContainerProps, 'onHandleLayout'>;

const slideUpRoutes = new Set<string>(Object.values(PrivateStackRoutes));
slideUpRoutes.delete(PrivateStackRoutes.HomeTabsStack);

/** The content of a slide-up screen, or of a `SlideUpModal`. */
export const SlideUp = (props: SlideUpProps) => {
  const navigation = useContext(NavigationContext);
  const route = useContext(NavigationRouteContext);
  // The screen closes by a swipe from anywhere above the sheet. Under a modal sheet lies an
  // ordinary screen, whose swipe goes back: that stays as it is.
  const isSlideUpScreen = !!route && slideUpRoutes.has(route.name);
  const setSwipeDistance = ({ nativeEvent }: LayoutChangeEvent) =>
    navigation?.setOptions({ gestureResponseDistance: nativeEvent.layout.height });
  return <Container {...props} onHandleLayout={isSlideUpScreen ? setSwipeDistance : undefined} />;
};
