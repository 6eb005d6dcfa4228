import { sleep } from '../core/sleep';
import { getServiceUrl, Service } from './environment';
import { apiRequest } from './http';
import {
  getRefreshTokenIsExpired,
  getTokenData,
  getTokenIsExpired,
  replaceToken,
  type TokenPair,
  tokens,
} from './tokens';

export const TOKEN_REFRESH_PATH = '/authentication/v2/token/refresh';

const POLL_INTERVAL = 1000;

/** The refresh token that is being exchanged. It works once, so one caller alone may send it. */
let exchanged: string | undefined;

const refresh = async (refreshToken: string) => {
  exchanged = refreshToken;
  try {
    const { data } = await apiRequest(getServiceUrl(Service.AUTH)).post<TokenPair>(
      TOKEN_REFRESH_PATH,
      { refreshToken },
    );
    // The user may have signed out meanwhile: the late answer must not bring that session back.
    if (tokens.refreshToken === refreshToken) await replaceToken(data.jwt, data.refreshToken);
  } catch {
    // The call goes out with the old token, and its 401 ends the session.
  } finally {
    if (exchanged === refreshToken) exchanged = undefined;
  }
};

/** The access token for a signed call, or nothing when there is none. */
export const getFreshToken = async (): Promise<string | undefined> => {
  if (!getTokenData()) return undefined;
  while (exchanged !== undefined && exchanged === tokens.refreshToken) await sleep(POLL_INTERVAL);
  // Nothing may wait between the test above and the start of the refresh.
  if (getTokenIsExpired()) {
    if (!tokens.refreshToken || getRefreshTokenIsExpired()) return undefined;
    await refresh(tokens.refreshToken);
  }
  return tokens.accessToken;
};
