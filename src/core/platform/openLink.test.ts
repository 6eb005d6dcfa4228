import * as WebBrowser from 'expo-web-browser';
import { Linking } from 'react-native';
import { openLink } from './openLink';

jest.mock('expo-web-browser');
const openBrowser = jest.mocked(WebBrowser.openBrowserAsync);
const warn = jest.spyOn(console, 'warn').mockImplementation();

beforeEach(() => jest.clearAllMocks());

it.each([
  'javascript:alert(1)',
  'ulmara://security/eq-m36fk8',
  'file:///etc/hosts',
  '',
  'https://',
])('opens nothing for "%s"', async address => {
  await openLink(address);
  expect(openBrowser).not.toHaveBeenCalled();
  expect(warn).toHaveBeenCalledTimes(1);
});

it.each(['mailto:press@example.com', 'tel:+15550100'])(
  'hands "%s" to the system',
  async address => {
    const openURL = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
    expect(await openLink(address)).toBe(true);
    expect(openURL).toHaveBeenCalledWith(address);
    expect(openBrowser).not.toHaveBeenCalled();
  },
);

it('opens a web page, and logs a failure without the token in its address', async () => {
  const address = 'https://example.com/a?jwt=secret';
  openBrowser.mockRejectedValueOnce(new Error(`Cannot open ${address}`));
  await openLink(address.replace('https', 'HTTPS'));
  expect(openBrowser).toHaveBeenCalledWith(address, expect.anything());
  expect(warn).toHaveBeenCalledWith('InAppBrowser', 'Error: Cannot open https://example.com/a');
});
