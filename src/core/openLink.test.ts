import * as WebBrowser from 'expo-web-browser';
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

it('opens a web page, and keeps a failure to itself', async () => {
  openBrowser.mockRejectedValueOnce(new Error('busy'));
  await openLink('https://example.com/a');
  expect(openBrowser).toHaveBeenCalledWith('https://example.com/a', expect.anything());
  expect(warn).toHaveBeenCalledWith('InAppBrowser', new Error('busy'));
});
