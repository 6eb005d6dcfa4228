import { useEffect } from 'react';
import { useSelector, useStore } from 'react-redux';
import { getApp, type RootState } from '../../core/app/rootState';
import { RootStackRoutes } from '../../core/navigation/routes';
import { PushNotificationService } from '../../services/PushNotificationService';
import { getRootRoute } from '../navigation/getRootRoute';

/**
 * Shows pushed messages and follows a press on them. For the root: its effect runs after those of
 * the first screens, so the press that launched the app finds them mounted.
 */
export const usePushMessages = () => {
  const store = useStore<RootState>();
  const isAppLoaded = useSelector((state: RootState) => getApp(state).isAppLoaded);
  useEffect(() => {
    if (!isAppLoaded) return undefined;
    return PushNotificationService.init({
      areSignedInScreensShown: () => getRootRoute(store.getState()) === RootStackRoutes.Private,
    });
  }, [isAppLoaded, store]);
};
