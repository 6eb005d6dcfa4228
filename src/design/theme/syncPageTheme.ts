import type { AppTheme } from './themes';

/** Only a browser has a page behind the app. */
export const syncPageTheme = (_theme: AppTheme) => {};
