import { getAccessToken } from '../services/storage/secureStorage';

/** The tabs of a browser share the stored state, but each has tokens of its own. */
export const isSignedIn = async () => Boolean(await getAccessToken());
