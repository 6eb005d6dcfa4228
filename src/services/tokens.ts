import { decodeBase64, encodeBase64 } from './base64';
import {
  getAccessToken,
  getRefreshToken,
  resetAccessToken,
  setAccessToken,
} from './storage/secureStorage';

/** What log-in, registration and refresh answer. */
export interface TokenPair {
  jwt: string;
  refreshToken: string;
}

export interface TokenClaims {
  /** The user's id, or `sub` in its absence. */
  _id?: string;
  sub?: string;
  email?: string;
  /** Epoch seconds. */
  exp?: number;
}

/** The signed-in user's tokens: absent until loaded or saved, empty after a sign-out. */
export const tokens: { accessToken?: string; refreshToken?: string } = {};

let sessionNumber = 0;
/** Changes at every log-in and sign-out, and so tells the calls of a session that is over. */
export const getSessionNumber = () => sessionNumber;

/** Reads the claims without checking the signature. */
export const decodeToken = (token?: string): TokenClaims | undefined => {
  try {
    const claims: unknown = JSON.parse(decodeBase64((token ?? '').split('.')[1]));
    return claims && typeof claims === 'object' ? claims : undefined;
  } catch {
    return undefined;
  }
};

const isExpired = ({ exp }: TokenClaims, early = 0) => !exp || exp * 1000 < Date.now() + early;

export const getTokenData = () => decodeToken(tokens.accessToken);
export const getRefreshTokenData = () => decodeToken(tokens.refreshToken);
/** Whether it is over, or will be in so many milliseconds. */
export const getTokenIsExpired = (early?: number) => isExpired(getTokenData() ?? {}, early);
export const getRefreshTokenIsExpired = () => isExpired(getRefreshTokenData() ?? {});

export const loadTokenData = async () => {
  const accessToken = await getAccessToken();
  const refreshToken = await getRefreshToken();
  Object.assign(tokens, { accessToken, refreshToken });
};

/** Puts a newer pair in the place of the same user's old one. */
export const replaceToken = (accessToken: string, refreshToken: string) => {
  // In memory first: single sign-on starts its calls at once.
  Object.assign(tokens, { accessToken, refreshToken });
  return setAccessToken(accessToken, refreshToken);
};

/** Begins a log-in with its pair. */
export const saveToken = (accessToken: string, refreshToken: string) => {
  sessionNumber += 1;
  return replaceToken(accessToken, refreshToken);
};

export const clearToken = () => {
  sessionNumber += 1;
  Object.assign(tokens, { accessToken: '', refreshToken: '' });
  return resetAccessToken();
};

/** The same token, a day past its end: the developer items of the menu try the refresh with it. */
export const makeExpiredToken = (token: string) => {
  const claims = decodeToken(token);
  if (!claims?.exp) return '';
  const [header, , signature] = token.split('.');
  const exp = Math.floor(Date.now() / 1000) - 24 * 60 * 60;
  return [header, encodeBase64(JSON.stringify({ ...claims, exp })), signature].join('.');
};
