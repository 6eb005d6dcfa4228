import { StatusBar, type StatusBarProps, type StatusBarStyle } from 'react-native';
import { isAndroid } from '../../core/platform/device';

let entry: StatusBarProps | undefined;

/**
 * Colours the system's status bar for the focused screen. The one entry stays above that of the app
 * root, which would else win with each change of theme.
 */
export const setStatusBar = (backgroundColor: string, barStyle: StatusBarStyle) => {
  const settings: StatusBarProps = {
    barStyle,
    ...(isAndroid && { backgroundColor, translucent: true }),
  };
  entry = entry ? StatusBar.replaceStackEntry(entry, settings) : StatusBar.pushStackEntry(settings);
};
