import type { StatusBarStyle } from 'react-native';

/** A browser has no status bar to colour. */
export const setStatusBar = (_backgroundColor: string, _barStyle: StatusBarStyle) => {};
