/*
 * Puts the navigator inside what its screens share: safe areas, gestures, the connection message
 * and toasts. The navigation container's ref is made here and handed to the navigation helpers and
 * the push messages, and mounting dispatches the action that starts the app. The store supplies
 * the current toast, and the theme is translated into the form that the navigation library
 * expects.
 */
import {
  DefaultTheme,
  type ParamListBase,
  useNavigationContainerRef,
} from '@react-navigation/native';
import { useEffect, useMemo } from 'react';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { connect } from 'react-redux';
import { createSelector } from 'reselect';
import { handleOnReady, handleOnStateChange, setRootNavigator } from '../core/navigation/navigator';
import { appActionCreators, type ToastMessage } from '../core/store/appSlice';
import { getApp } from '../core/store/rootState';
import { useTheme } from '../design/hooks/useTheme';
import { isDarkColor } from '../design/theme/getBarStyleFromBgColor';
import { ToastHost } from '../design/toast/ToastHost';
import { MessageCards } from '../features/alerts/MessageCards';
import { handleDeepLink } from './handleDeepLink';
import { useDeepLinking } from './hooks/useDeepLinking';
import { usePushMessages } from './hooks/usePushMessages';
import { useRenewShown } from './hooks/useRenewShown';
import { useRequestReview } from './hooks/useRequestReview';
import { AppContainer } from './navigation/AppContainer';
import { RootStack } from './navigation/RootStack';
import { UIConnectionMessage } from './UIConnectionMessage';

interface RootContainerProps {
  toast?: ToastMessage;
  appStart: () => void;
  hideToastMessage: () => void;
}

const fill = { flex: 1 };

export const RootContainerComponent = ({
  toast,
  appStart,
  hideToastMessage,
}: RootContainerProps) => {
  const container = useNavigationContainerRef<ParamListBase>();
  const { theme } = useTheme();
  // Set while rendering, so the helpers have the ref before the container can report that it is
  // ready.
  setRootNavigator(container);
  useDeepLinking(handleDeepLink);
  usePushMessages(container);
  useRequestReview();
  useRenewShown();

  // Runs after the children's own mount effects, as React works from the inside out. The action
  // creator that connect passes stays the same between renders, so the app is started once per
  // mount.
  useEffect(() => {
    appStart();
  }, [appStart]);

  // DefaultTheme is a light theme, so both the background and the dark flag are replaced to match.
  // The memo keeps the object the same until the theme changes, which spares the navigator
  // needless renders.
  const navigationTheme = useMemo(() => {
    const background = theme.colors['primary-background'];
    return {
      ...DefaultTheme,
      dark: isDarkColor(background),
      colors: { ...DefaultTheme.colors, background },
    };
  }, [theme]);

  return (
    <SafeAreaProvider>
      <GestureHandlerRootView role="main" style={fill}>
        <AppContainer
          ref={container}
          theme={navigationTheme}
          onReady={handleOnReady}
          onStateChange={handleOnStateChange}
        >
          <UIConnectionMessage>
            <ToastHost onHide={hideToastMessage} toast={toast}>
              <RootStack />
            </ToastHost>
          </UIConnectionMessage>
        </AppContainer>
        <MessageCards />
      </GestureHandlerRootView>
    </SafeAreaProvider>
  );
};

/**
 * Gives a new object only when the app state changes, and connect then compares its fields, so a
 * change elsewhere in that state does not render the root again.
 */
const getViewModel = createSelector([getApp], ({ toast }) => ({ toast }));

export const RootContainer = connect(getViewModel, {
  appStart: appActionCreators.appStart,
  hideToastMessage: appActionCreators.hideToastMessage,
})(RootContainerComponent);
