import axios, { type AxiosInstance, type AxiosResponse } from 'axios';
import { isRecord } from '../core/checks';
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
    /** The answer is a list of records, or holds one in the field named. Else the call fails. */
    expectsList?: true | string;
  }
}

export interface HttpHooks {
  /** The access token for a signed call, or nothing. */
  getFreshToken: () => Promise<string | undefined>;
  /** Signs the user out and shows the text. */
  onSessionExpired: (message: string) => void;
}

let hooks: HttpHooks = {
  getFreshToken: async () => undefined,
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

/** A proxy or a hotel's network may answer anything with 200. Nothing behind this needs to check. */
const checkShape = (answer: AxiosResponse) => {
  const { expectsList } = answer.config;
  if (!expectsList) return answer;
  const list: unknown = expectsList === true ? answer.data : answer.data?.[expectsList];
  if (Array.isArray(list) && list.every(isRecord)) return answer;
  throw new Error(i18n.t('errors:something_went_wrong'));
};

const errorHandler = (failure: unknown): never => {
  const status = parseErrorStatusCode(failure);
  if (status === undefined) throw new Error(parseErrorMessage(failure));

  // A session that is over cannot expire, and its late answers must not throw out the next user.
  const isCurrent = axios.isAxiosError(failure) && failure.config?.session === getSessionNumber();
  if (String(status) === CODE_STATUS.UNAUTHORIZED && isCurrent) {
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

/** For calls on behalf of the signed-in user. */
export const apiRequestSecure = (baseURL: string): AxiosInstance => {
  const instance = apiRequest(baseURL);
  // Runs before the one above: the last interceptor to come is the first to run.
  instance.interceptors.request.use(async config => {
    config.session = getSessionNumber();
    const token = await hooks.getFreshToken();
    // Somebody else may have logged in meanwhile, and this call is not theirs.
    if (token && config.session === getSessionNumber())
      config.headers.set('Authorization', `Bearer ${token}`);
    return config;
  });
  return instance;
};
