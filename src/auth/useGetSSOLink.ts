import { type NavigationProp, useNavigation } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { PublicStackRoutes } from '../core/navigation/routes';
import { AuthService } from '../services';
import { DEEP_LINKS } from './deepLinks';
import type { PublicStackParams } from './PublicStackParams';

/**
 * Asks where an address signs in. Whatever fails, even the connection, is taken to mean that it has
 * a password: the password step opens, and there is no link.
 */
export const useGetSSOLink = () => {
  const navigation = useNavigation<NavigationProp<PublicStackParams>>();
  const [isLoading, setLoading] = useState(false);
  const getSSOLink = useCallback(
    async (email: string): Promise<string | undefined> => {
      setLoading(true);
      try {
        const { data } = await AuthService.getSSOLink(email, DEEP_LINKS.SSO);
        return navigation.isFocused() ? data.url : undefined;
      } catch {
        // An answer that comes after the user has left opens nothing.
        if (navigation.isFocused()) navigation.navigate(PublicStackRoutes.LogInPassword, { email });
        return undefined;
      } finally {
        setLoading(false);
      }
    },
    [navigation],
  );
  return [getSSOLink, isLoading] as const;
};
