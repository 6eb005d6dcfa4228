import type { UserProfile } from '../../core/model/account';
import { IdentityProvider } from '../../core/model/appTypes';

/** Only such a user may change or remove the account. Without a profile, nobody may. */
export const hasOwnPassword = (profile?: UserProfile) =>
  profile?.authenticationType === IdentityProvider.EmailPassword;
