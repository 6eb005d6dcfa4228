import type { NavigationContainerRef, ParamListBase } from '@react-navigation/native';
import { useCallback, useEffect, useSyncExternalStore } from 'react';
import { useSelector, useStore } from 'react-redux';
import { RootStackRoutes } from '../../core/navigation/routes';
import { getApp, type RootState } from '../../core/store/rootState';
import { PushNotificationService } from '../../services/push/PushNotificationService';
import { getRootRoute } from '../navigation/getRootRoute';

/**
 * Shows pushed messages and follows a press on them. For the root: its effect runs after those of
 * the first screens, so the press that launched the app finds them mounted.
 */
export const usePushMessages = (container: NavigationContainerRef<ParamListBase>) => {
  const store = useStore<RootState>();
  const isAppLoaded = useSelector((state: RootState) => getApp(state).isAppLoaded);
  // Android can open a new window for scripts that live on: the app is then loaded from the first
  // render, while the navigator still waits for the system's insets.
  const isNavigatorReady = useSyncExternalStore(
    useCallback(onReady => container.addListener('ready', onReady), [container]),
    () => container.isReady(),
  );
  useEffect(() => {
    if (!isAppLoaded || !isNavigatorReady) return undefined;
    return PushNotificationService.init({
      areSignedInScreensShown: () => getRootRoute(store.getState()) === RootStackRoutes.Private,
    });
  }, [isAppLoaded, isNavigatorReady, store]);
};
