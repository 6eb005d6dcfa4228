import { Linking } from 'react-native';

/** Hands a page of the web to the system's browser. Never rejects. */
export const openInBrowser = async (address: string): Promise<void> => {
  try {
    await Linking.openURL(address);
  } catch {
    // Not the system's message: it repeats the address, which may carry a token.
    console.warn('No browser has opened the page');
  }
};
