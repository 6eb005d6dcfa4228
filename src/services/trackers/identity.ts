import type { UserProfile } from '../../core/model/account';
import { isProd } from '../environment';
import { getTokenData, type TokenClaims } from '../tokens';

/** The environment as all trackers name it. */
export const ENVIRONMENT_LABEL = isProd ? 'production' : 'development';

/** What the trackers learn of the user. null stands for "none". */
export interface Identity {
  id: string;
  email: string;
  firstName: string | null;
  lastName: string | null;
  name: string;
  workPlace: string | null;
  registered: string | null;
}

const toTime = (value?: string) => {
  const date = new Date(value ?? NaN);
  return Number.isNaN(date.getTime()) ? null : date.toISOString();
};

export const getDistinctId = (claims?: TokenClaims) => claims?._id ?? claims?.sub;

/** Nothing for an anonymous user. The token alone decides who is signed in, not the profile. */
export const getIdentity = (profile?: UserProfile): Identity | undefined => {
  const claims = getTokenData();
  const id = getDistinctId(claims);
  if (!id) return undefined;
  const { firstName, lastName, workPlace, createdAt } = profile ?? {};
  return {
    id,
    email: claims?.email ?? '',
    firstName: firstName ?? null,
    lastName: lastName ?? null,
    name: `${firstName ?? ''} ${lastName ?? ''}`,
    workPlace: workPlace ?? null,
    registered: toTime(createdAt),
  };
};

/** An identification is a sign of life. */
export const getLastLogin = () => new Date().toISOString();
