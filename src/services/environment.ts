import { APIEnvironment } from '../core/model/apiEnvironment';
import type { ValueOf } from '../core/model/types';
import { LOCAL_SERVICE_URL } from '../core/platform/localService';
import { getApp, type RootState } from '../core/store/rootState';

export const Service = {
  AUTH: 'AUTH',
  API: 'API',
  DATA: 'DATA',
  USERS: 'USERS',
  PUB_HUB: 'PUB_HUB',
  WS: 'WS',
  ALERTS: 'ALERTS',
} as const;
export type Service = ValueOf<typeof Service>;

/** The build setting BUILD_MODE; "app" is a production build. */
export const BUILD_MODE = process.env.EXPO_PUBLIC_BUILD_MODE;
export const isProd = BUILD_MODE === 'app';

const serviceUrls = (auth: string, api: string, ws: string): Record<Service, string> => ({
  AUTH: auth,
  API: `${api}/api/v3`,
  DATA: `${api}/api/v3/data`,
  USERS: `${api}/api/v3/users`,
  PUB_HUB: `${api}/api/v1/pubhub`,
  WS: ws,
  ALERTS: `${api}/api/v3/alerts-service`,
});

const withoutTrailingSlash = (address: string) => address.replace(/\/+$/, '');
const host = (setting: string | undefined, fallback: string) =>
  withoutTrailingSlash(setting || fallback);
const toWebsocket = (address: string) => address.replace(/^http/, 'ws');

/*
 * Each host is a whole address of its own. Expo writes the settings into the build, and finds them
 * only where they stand in full. Without them the local service plays both environments.
 */
const LOCAL_PROD_URL = `${LOCAL_SERVICE_URL}/prod`;

export const DEV_URLS = serviceUrls(
  host(process.env.EXPO_PUBLIC_DEV_AUTH_URL, LOCAL_SERVICE_URL),
  host(process.env.EXPO_PUBLIC_DEV_API_URL, LOCAL_SERVICE_URL),
  host(process.env.EXPO_PUBLIC_DEV_WS_URL, toWebsocket(LOCAL_SERVICE_URL)),
);

export const PROD_URLS = serviceUrls(
  host(process.env.EXPO_PUBLIC_PROD_AUTH_URL, LOCAL_PROD_URL),
  host(process.env.EXPO_PUBLIC_PROD_API_URL, LOCAL_PROD_URL),
  host(process.env.EXPO_PUBLIC_PROD_WS_URL, toWebsocket(LOCAL_PROD_URL)),
);

export const SERVICE_URL_PER_ENV: Record<APIEnvironment, Record<Service, string>> = {
  QA: DEV_URLS,
  PROD: PROD_URLS,
};

let environmentOverride: APIEnvironment | undefined;

export const getAPIEnvironment = (): APIEnvironment =>
  environmentOverride ?? (isProd ? APIEnvironment.PROD : APIEnvironment.QA);

/** For this run only. The clients follow at the next `initServices`. */
export const setAPIEnvironment = (environment: APIEnvironment) => {
  environmentOverride = environment;
};

export const getServiceUrl = (service: Service) =>
  SERVICE_URL_PER_ENV[getAPIEnvironment()][service];

/**
 * The environment to show. A sign-out clears the one in the store, while the calls still go to the
 * chosen hosts.
 */
export const getShownAPIEnvironment = (state: RootState): APIEnvironment =>
  getApp(state).apiEnvironment ?? getAPIEnvironment();
