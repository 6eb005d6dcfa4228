import type { ValueOf } from '../../core/model/types';
import { deleteSecureItem, getSecureItem, setSecureItem } from './secureItems';

/** Whether the theme follows the system's colour scheme. */
export const AutoThemeFlag = { YES: 'YES', NO: 'NO' } as const;
export type AutoThemeFlag = ValueOf<typeof AutoThemeFlag>;

const ACCESS_TOKEN = 'accessToken';
const REFRESH_TOKEN = 'refreshToken';
const THEME_NAME = 'themeName';
const AUTO_THEME_FLAG = 'autoThemeFlag';

/*
 * Nobody waits for the deletion at a sign-out, and the next user may log in meanwhile. One change at
 * a time, or the end of the deletion would take a token of the new pair with it.
 */
let lastChange: Promise<unknown> = Promise.resolve();
const inTurn = <T>(change: () => Promise<T>): Promise<T> => {
  const result = lastChange.then(change);
  lastChange = result.catch(() => undefined);
  return result;
};

export const setAccessToken = (access: string, refresh: string) =>
  inTurn(async () => {
    await setSecureItem(ACCESS_TOKEN, access);
    await setSecureItem(REFRESH_TOKEN, refresh);
  });

export const resetAccessToken = () =>
  inTurn(async () => {
    await deleteSecureItem(ACCESS_TOKEN);
    await deleteSecureItem(REFRESH_TOKEN);
  });

export const getAccessToken = async () => (await getSecureItem(ACCESS_TOKEN)) ?? undefined;
export const getRefreshToken = async () => (await getSecureItem(REFRESH_TOKEN)) ?? undefined;

export const setThemeName = (name: string) => setSecureItem(THEME_NAME, name);
export const getThemeName = async () => (await getSecureItem(THEME_NAME)) ?? undefined;

export const setAutoThemeFlag = (flag: AutoThemeFlag) => setSecureItem(AUTO_THEME_FLAG, flag);
export const getAutoThemeFlag = async () => (await getSecureItem(AUTO_THEME_FLAG)) ?? undefined;
