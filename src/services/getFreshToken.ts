import { isRecord } from '../core/checks';
import { sleep } from '../core/sleep';
import { getServiceUrl, Service } from './environment';
import { parseErrorStatusCode } from './errors';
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

const WAIT_STEP = 1000;
const EARLY = 30_000;

/** The exchange of a refresh token that is under way. It works once, so all callers share it. */
let exchange: { refreshToken: string; end: Promise<void> } | undefined;

/** The access token of the last exchange, and what it had left to live as it came. */
let renewed = { token: '', lifetime: 0 };

const isTokenPair = (body: unknown) =>
  isRecord(body) && [body.jwt, body.refreshToken].every(text => text && typeof text === 'string');

const requestPair = async (refreshToken: string) => {
  const { data } = await apiRequest(getServiceUrl(Service.AUTH)).post<TokenPair>(
    TOKEN_REFRESH_PATH,
    { refreshToken },
    // Of no session, or its refusal and that of the call which needs the token would both end it.
    { expects: isTokenPair, session: -1 },
  );
  // The user may have signed out meanwhile: the late answer must not bring that session back.
  if (tokens.refreshToken !== refreshToken) return;
  const stored = replaceToken(data.jwt, data.refreshToken);
  const end = (getTokenData()?.exp ?? 0) * 1000;
  renewed = { token: data.jwt, lifetime: end - Date.now() };
  // The pair in memory is good, whether or not the device can keep it.
  await stored.catch(() => undefined);
};

/** Puts a new pair in the place of the old one, which stays when that fails. */
const refresh = async (refreshToken: string) => {
  if (exchange?.refreshToken === refreshToken) {
    const { end } = exchange;
    await sleep(WAIT_STEP);
    return end;
  }
  const end = requestPair(refreshToken).finally(() => {
    if (exchange?.end === end) exchange = undefined;
  });
  exchange = { refreshToken, end };
  return end;
};

/** A call takes time on its way, so a token is renewed before its end. */
const isRenewalDue = () => {
  const { token, lifetime } = renewed;
  if (tokens.accessToken !== token) return getTokenIsExpired(EARLY);
  // Over as it came: this device's clock is ahead, and only the service knows when the token ends.
  return lifetime > 0 && getTokenIsExpired(Math.min(EARLY, lifetime / 10));
};

/** The access token for a signed call, or nothing when there is none. */
export const getFreshToken = async (): Promise<string | undefined> => {
  if (!getTokenData()) return undefined;
  if (isRenewalDue()) {
    if (tokens.refreshToken && !getRefreshTokenIsExpired()) {
      // Should it fail, the call goes out with the old token, and the answer tells.
      await refresh(tokens.refreshToken).catch(() => undefined);
    } else if (getTokenIsExpired()) {
      return undefined;
    }
  }
  return tokens.accessToken;
};

/** A no that stays one. 408 and 429 ask to come back later. */
const isRefusal = (failure: unknown) => /^4(?!08|29)/.test(String(parseErrorStatusCode(failure)));

/**
 * The access token after one that the service has refused, or nothing when it refuses the refresh,
 * too. Fails when the refresh gets no proper answer, which says nothing of the session.
 */
export const renewToken = async (refused: string): Promise<string | undefined> => {
  // Another call may have done it while this one was on its way.
  if (tokens.accessToken !== refused) return tokens.accessToken;
  if (!tokens.refreshToken) return undefined;
  try {
    await refresh(tokens.refreshToken);
  } catch (failure) {
    if (isRefusal(failure)) return undefined;
    throw failure;
  }
  return tokens.accessToken;
};
