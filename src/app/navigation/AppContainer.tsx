import {
  NavigationContainer,
  type NavigationContainerRef,
  type ParamListBase,
  type Theme,
} from '@react-navigation/native';
import type { ReactNode, Ref } from 'react';

interface AppContainerProps {
  ref: Ref<NavigationContainerRef<ParamListBase>>;
  theme: Theme;
  onReady: () => void;
  onStateChange: () => void;
  children: ReactNode;
}

/** In the browser the page keeps the app's name, whatever the route. */
const documentTitle = { formatter: () => 'Ulmara' };

export const AppContainer = (props: AppContainerProps) => (
  <NavigationContainer documentTitle={documentTitle} {...props} />
);
