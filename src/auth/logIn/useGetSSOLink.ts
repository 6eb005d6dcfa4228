import { type NavigationProp, useNavigation } from '@react-navigation/native';
import { useCallback, useEffect, useRef, useState } from 'react';
import { isWebAddress } from '../../core/checks';
import { PublicStackRoutes } from '../../core/navigation/routes';
import { sleep } from '../../core/sleep';
import { AuthService } from '../../services';
import { isInDoubt } from '../../services/errors';
import { DEEP_LINKS } from '../deepLinks';
import type { PublicStackParams } from '../PublicStackParams';

/** Most users have a password, and should not wait for a slow answer. Milliseconds. */
const PATIENCE = 3000;

const fetchLink = async (email: string) => {
  const { data } = await AuthService.getSSOLink(email, DEEP_LINKS.SSO);
  if (data.url && !isWebAddress(data.url)) throw new Error('Not a web address');
  return data.url;
};

/**
 * Asks where an address signs in. Whatever fails, even the connection, is taken to mean that it has
 * a password: the password step opens, and there is no link. An answer opens nothing when the user
 * has left meanwhile, or has corrected the address. One that is late is there for the next press.
 */
export const useGetSSOLink = (typedEmail: string) => {
  const navigation = useNavigation<NavigationProp<PublicStackParams>>();
  const [isLoading, setLoading] = useState(false);
  const latestEmail = useRef(typedEmail);
  useEffect(() => {
    latestEmail.current = typedEmail;
  });
  /** What has come too late, for the next press. */
  const late = useRef<{ email: string; link: Promise<string | undefined> }>(undefined);
  const getSSOLink = useCallback(
    async (email: string): Promise<string | undefined> => {
      const isAwaited = () => navigation.isFocused() && latestEmail.current === email;
      setLoading(true);
      const link = late.current?.email === email ? late.current.link : fetchLink(email);
      late.current = undefined;
      try {
        const answer = await Promise.race([link.then(url => ({ url })), sleep(PATIENCE)]);
        if (answer) return isAwaited() ? answer.url : undefined;
        const keep = () => {
          late.current = { email, link };
        };
        // A call that has got lost is not waited for again.
        void link.then(keep, failure => !isInDoubt(failure) && keep());
        throw new Error('Too late');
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
