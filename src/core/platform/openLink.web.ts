import { isContactAddress, isWebAddress } from '../checks';

/**
 * Opens a page of the web in a new tab, or the program for a mail or a call; no other link opens.
 * Tells whether the browser has let it.
 */
export const openLink = async (address: string): Promise<boolean> => {
  if (!isWebAddress(address) && !isContactAddress(address)) {
    console.warn('InAppBrowser', new Error('Not a web address'));
    return false;
  }
  const tab = window.open(address, '_blank');
  // Not by "noopener": then the browser would not tell either.
  if (tab) tab.opener = null;
  return !!tab;
};
