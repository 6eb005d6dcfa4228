import { getAccessToken } from '../services/secureStorage';

/** A new browser tab finds the stored state, but no tokens. */
export const holdsSession = async () => Boolean(await getAccessToken());
