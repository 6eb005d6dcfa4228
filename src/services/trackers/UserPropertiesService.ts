import type { UserProfile } from '../../core/model/account';
import { userPropertiesClient as client } from './clients';
import { ENVIRONMENT_LABEL, getIdentity, getLastLogin } from './identity';
import { quietly } from './quietly';

/** Second analytics service: who the user is, without events. */
export const UserPropertiesService = {
  identifyUser: (profile?: UserProfile) =>
    quietly(async () => {
      const user = getIdentity(profile);
      await client?.setUserId(user?.id ?? null);
      await client?.setUserProperties({
        email: user?.email ?? 'anonymous',
        emailDomain: user?.email.split('@')[1] || null,
        firstName: user?.firstName ?? null,
        lastName: user?.lastName ?? null,
        name: user?.name ?? 'anonymous',
        env: ENVIRONMENT_LABEL,
        workPlace: user?.workPlace ?? null,
        registered: user?.registered ?? null,
        lastLogin: getLastLogin(),
      });
    }),
};
