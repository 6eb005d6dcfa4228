import { isWebAddress } from '../checks';

/** Opens a page of the web in a new tab. Nothing but http and https opens. */
export const openLink = async (address: string): Promise<void> => {
  if (isWebAddress(address)) window.open(address, '_blank', 'noopener,noreferrer');
  else console.warn('InAppBrowser', new Error('Not a web address'));
};
