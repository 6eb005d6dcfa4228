import { isULX } from '../checks';
import { parseDeepLink } from './deepLink';

it.each([
  ['ulmara://security/eq-m36fk8/News', ['eq-m36fk8', 'News'], true],
  ['ulmara://security/EQ-M36FK8', ['EQ-M36FK8'], true],
  ['ulmara://security/..%2Fx', ['../x'], false],
  ['ulmara://security//News', ['', 'News'], false],
  ['ulmara://security', [], false],
])('reads %s', (link, path, isSecurity) => {
  expect(parseDeepLink(link)).toEqual({ scheme: 'ulmara', section: 'security', path, query: [] });
  expect(isULX(parseDeepLink(link)?.path[0])).toBe(isSecurity);
});

it('keeps a key that comes twice', () => {
  expect(parseDeepLink('ulmara://sso?jwt=a.b&jwt=c%3D&refreshToken=#x')?.query).toEqual([
    ['jwt', 'a.b'],
    ['jwt', 'c='],
    ['refreshToken', ''],
  ]);
});

it.each([undefined, '', 'security/eq-m36fk8', 'ulmara://security/%E0%A4%A'])('drops %s', link => {
  expect(parseDeepLink(link)).toBeUndefined();
});
