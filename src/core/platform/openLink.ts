import * as WebBrowser from 'expo-web-browser';
import { AppState, Linking, StatusBar } from 'react-native';
import { isContactAddress, isWebAddress } from '../checks';
import { isAndroid } from './device';

const hasInAppBrowser = async () => {
  if (!isAndroid) return true;
  const { browserPackages } = await WebBrowser.getCustomTabsSupportingBrowsersAsync();
  return browserPackages.length > 0;
};

const openInApp = async (address: string) => {
  let goBack = () => {};
  const isBack = new Promise<void>(resolve => {
    goBack = resolve;
  });
  const subscription = AppState.addEventListener('change', state => {
    if (state === 'active') goBack();
  });
  const statusBar = StatusBar.pushStackEntry({ barStyle: 'dark-content', animated: true });
  try {
    const { type } = await WebBrowser.openBrowserAsync(address, {
      dismissButtonStyle: 'close',
      readerMode: false,
      showTitle: true,
      enableDefaultShareMenuItem: true,
      enableBarCollapsing: isAndroid,
    });
    // Android answers as soon as the browser opens, iOS once it is closed.
    if (type === WebBrowser.WebBrowserResultType.OPENED) await isBack;
  } finally {
    subscription.remove();
    StatusBar.popStackEntry(statusBar);
  }
};

/**
 * Opens a page of the web inside the app, or in the system's browser, and the program for a mail or
 * a call. Settles when the user is back, with whether it has opened, and never rejects. Links come
 * from feeds and web pages, so no others open.
 */
export const openLink = async (link: string): Promise<boolean> => {
  // Phones look for a program by the scheme, and know it in small letters only.
  const address = link.replace(/^\w+:/, scheme => scheme.toLowerCase());
  try {
    if (isContactAddress(address)) await Linking.openURL(address);
    else if (!isWebAddress(address)) throw new Error('Not a web address');
    else if (await hasInAppBrowser()) await openInApp(address);
    else if (await Linking.canOpenURL(address)) await Linking.openURL(address);
    else return false;
    return true;
  } catch (error) {
    // The system repeats the address in its message, and some carry a token in their query.
    console.warn('InAppBrowser', String(error).replace(/\?\S*/g, ''));
    return false;
  }
};
