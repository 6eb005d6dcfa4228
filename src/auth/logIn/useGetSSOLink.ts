import { type NavigationProp, useNavigation } from '@react-navigation/native';
import { useCallback, useEffect, useRef, useState } from 'react';
import { isWebAddress } from '../../core/checks';
import { PublicStackRoutes } from '../../core/navigation/routes';
import { AuthService } from '../../services';
import { DEEP_LINKS } from '../deepLinks';
import type { PublicStackParams } from '../PublicStackParams';

/**
 * Asks where an address signs in. Whatever fails, even the connection, is taken to mean that it has
 * a password: the password step opens, and there is no link. An answer opens nothing when the user
 * has left meanwhile, or has corrected the address.
 */
export const useGetSSOLink = (typedEmail: string) => {
  const navigation = useNavigation<NavigationProp<PublicStackParams>>();
  const [isLoading, setLoading] = useState(false);
  const latestEmail = useRef(typedEmail);
  useEffect(() => {
    latestEmail.current = typedEmail;
  });
  const getSSOLink = useCallback(
    async (email: string): Promise<string | undefined> => {
      const isAwaited = () => navigation.isFocused() && latestEmail.current === email;
      setLoading(true);
      try {
        const { data } = await AuthService.getSSOLink(email, DEEP_LINKS.SSO);
        if (data.url && !isWebAddress(data.url)) throw new Error('Not a web address');
        return isAwaited() ? data.url : undefined;
      } catch {
        if (isAwaited()) navigation.navigate(PublicStackRoutes.LogInPassword, { email });
        return undefined;
      } finally {
        setLoading(false);
      }
    },
    [navigation],
  );
  return [getSSOLink, isLoading] as const;
};
