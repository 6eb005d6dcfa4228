import axios, {
  type AxiosAdapter,
  type AxiosInstance,
  type AxiosRequestConfig,
  type AxiosResponse,
} from 'axios';
import {
  getAppVersion,
  getDeviceBrand,
  getDeviceModel,
  getOSName,
  getOSVersion,
  isAndroid,
  isIOS,
} from '../core/platform/device';
import i18n from '../core/texts';
import { CODE_STATUS, parseErrorMessage, parseErrorStatusCode } from './errors';
import { getSessionNumber } from './tokens';
import { AnalyticsService } from './trackers/AnalyticsService';
import { Event, EventAction, EventActionOrigin } from './trackers/events';

declare module 'axios' {
  interface AxiosRequestConfig {
    /** The session in which the call was begun. */
    session?: number;
    /** Whether the answer's body is what the caller reads. Else the call fails, as with a page. */
    expects?: (body: unknown) => boolean;
  }
}

export interface HttpHooks {
  /** The access token for a signed call, or nothing. */
  getFreshToken: () => Promise<string | undefined>;
  /** The next one after a token that was refused, or nothing when there is none to be had. */
  renewToken: (refused: string) => Promise<string | undefined>;
  /** Signs the user out and shows the text. */
  onSessionExpired: (message: string) => void;
}

let hooks: HttpHooks = {
  getFreshToken: async () => undefined,
  renewToken: async () => undefined,
  onSessionExpired: () => undefined,
};

/** The token store makes calls of its own, and the store is above this layer: both come from there. */
export const configureHttp = (newHooks: HttpHooks) => {
  hooks = newHooks;
};

const TIMEOUT = 30_000;

const getUserAgent = () =>
  `UlmaraApp/${getAppVersion()} (${getOSName()} ${getOSVersion()}; ` +
  `${getDeviceBrand()} ${getDeviceModel()})`;

const isNoPage = (body: unknown) => typeof body !== 'string' || !/^\s*</.test(body);

/** A proxy or a hotel's network may answer anything with 200. Nothing behind this needs to check. */
const checkShape = (answer: AxiosResponse) => {
  const { expects = isNoPage } = answer.config;
  if (expects(answer.data)) return answer;
  throw new Error(i18n.t('errors:something_went_wrong'));
};

const isUnauthorized = (failure: unknown) =>
  String(parseErrorStatusCode(failure)) === CODE_STATUS.UNAUTHORIZED;

const errorHandler = (failure: unknown): never => {
  if (parseErrorStatusCode(failure) === undefined) throw new Error(parseErrorMessage(failure));

  // A session that is over cannot expire, and its late answers must not throw out the next user.
  const isCurrent = axios.isAxiosError(failure) && failure.config?.session === getSessionNumber();
  if (isUnauthorized(failure) && isCurrent) {
    hooks.onSessionExpired(parseErrorMessage(failure));
    AnalyticsService.trackEvent(
      Event.USER_ACTIONS,
      EventAction.SESSION_EXPIRED,
      EventActionOrigin.API_REQUEST,
    );
  }
  throw failure;
};

/** For calls that need no signed-in user. */
export const apiRequest = (baseURL: string): AxiosInstance => {
  const instance = axios.create({
    baseURL,
    timeout: TIMEOUT,
    withCredentials: false,
    headers: {
      'Content-Type': 'application/json',
      Accept: 'application/json',
      // Browsers name themselves and refuse to be renamed.
      ...((isIOS || isAndroid) && { 'User-Agent': getUserAgent() }),
    },
  });
  instance.interceptors.request.use(config => {
    config.session ??= getSessionNumber();
    return config;
  });
  instance.interceptors.response.use(checkShape, errorHandler);
  return instance;
};

/**
 * Sends a call with the user's token. A 401 means first that this token is no good. Nothing was done
 * then, and the call goes out once more with the next one.
 */
const sendSigned =
  (send: AxiosAdapter): AxiosAdapter =>
  async config => {
    // Somebody else may log in meanwhile, and this call is not theirs.
    const isCurrent = () => config.session === getSessionNumber();
    const token = await hooks.getFreshToken();
    if (!token || !isCurrent()) return send(config);
    const sendWith = (bearer: string) => {
      config.headers.set('Authorization', `Bearer ${bearer}`);
      return send(config);
    };
    try {
      return await sendWith(token);
    } catch (failure) {
      const next = isUnauthorized(failure) && isCurrent() && (await hooks.renewToken(token));
      if (!next || !isCurrent()) throw failure;
      return sendWith(next);
    }
  };

/** For calls on behalf of the signed-in user. `expects` is for those that bring no check of their own. */
export const apiRequestSecure = (
  baseURL: string,
  expects?: AxiosRequestConfig['expects'],
): AxiosInstance => {
  const instance = apiRequest(baseURL);
  instance.defaults.expects = expects;
  instance.defaults.adapter = sendSigned(axios.getAdapter(instance.defaults.adapter));
  return instance;
};
