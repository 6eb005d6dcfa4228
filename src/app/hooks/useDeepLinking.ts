import { useEffect } from 'react';
import { Linking } from 'react-native';
import { useSelector } from 'react-redux';
import { RootStackRoutes } from '../../core/navigation/routes';
import { getRootRoute } from '../navigation/getRootRoute';
import { getLaunchLink } from './getLaunchLink';

/** Hands over the link that opened the app and every later one, while the user is signed in. */
export const useDeepLinking = (handleLink: (link: string) => void) => {
  // A forced update hides the signed-in screens, and then there is nothing to navigate.
  const isReady = useSelector(getRootRoute) === RootStackRoutes.Private;
  useEffect(() => {
    if (!isReady) return undefined;
    getLaunchLink()
      .then(link => link && handleLink(link))
      .catch(() => undefined);
    const subscription = Linking.addEventListener('url', ({ url }) => handleLink(url));
    return () => subscription.remove();
  }, [isReady, handleLink]);
};
