import { useNavigation, useRoute } from '@react-navigation/native';
import { type DependencyList, useLayoutEffect, useMemo } from 'react';
import { ErrorBoundary } from '../messages/ErrorBoundary';
import { TopNavigation, type TopNavigationProps } from './TopNavigation';

interface HeaderNavigation {
  setOptions: (options: { headerShown: boolean; header: () => React.ReactNode }) => void;
}

/**
 * What the back control of a header does: on a pushed screen it goes back, then calls
 * `onBackPress`. On the first screen of a navigator `onBackPress` does all the work, and without it
 * there is no back control.
 */
export const useGoBack = ({ onBackPress }: Pick<TopNavigationProps, 'onBackPress'>) => {
  const navigation = useNavigation();
  const { key } = useRoute();
  const isPushed = navigation.canGoBack() && navigation.getState()?.routes[0].key !== key;
  return useMemo(() => {
    if (!isPushed) return onBackPress;
    return () => {
      navigation.goBack();
      onBackPress?.();
    };
  }, [isPushed, navigation, onBackPress]);
};

export const ScreenHeader = (props: TopNavigationProps) => (
  <TopNavigation {...props} onBackPress={useGoBack(props)} />
);

/**
 * Gives the screen its header. A change of the properties reaches it only through the watched
 * values, so handlers that read the screen's state belong among those.
 */
export const useScreenHeader = (header: TopNavigationProps, watchedValues: DependencyList = []) => {
  const navigation = useNavigation<HeaderNavigation>();
  useLayoutEffect(() => {
    // The navigator draws it outside the screen. A title that cannot be drawn leaves the way back.
    const renderError = () => <ScreenHeader theme={header.theme} />;
    navigation.setOptions({
      headerShown: true,
      header: () => (
        <ErrorBoundary renderError={renderError}>
          <ScreenHeader {...header} />
        </ErrorBoundary>
      ),
    });
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, [navigation, ...watchedValues]);
};
