import { openAuthSessionAsync } from 'expo-web-browser';
import { isWebAddress } from '../../core/checks';

export type AuthSessionResult = { type: 'success'; url: string } | { type: 'cancel' };

/** Opens a sign-in page and waits until it leads to the return address, or is closed. */
export const openAuthSession = async (
  address: string,
  returnAddress: string,
): Promise<AuthSessionResult> => {
  if (!isWebAddress(address)) throw new Error('Not a web address');
  const result = await openAuthSessionAsync(address, returnAddress);
  return result.type === 'success' ? { type: 'success', url: result.url } : { type: 'cancel' };
};
