import { decodeBase64, encodeBase64 } from './base64';
import { makeToken } from './testing/testNetwork';
import { decodeToken, makeExpiredToken } from './tokens';

it('reads both Base64 alphabets and any script', () => {
  const text = 'Zoë 株式 ~~~???';
  const encoded = encodeBase64(text);
  expect(encoded).toBe(Buffer.from(text).toString('base64'));
  expect([encoded, Buffer.from(text).toString('base64url')].map(decodeBase64)).toEqual([
    text,
    text,
  ]);
});

it('makes a token of yesterday, with all else as it was', () => {
  const token = makeToken({ _id: '1', email: 'zoë@example.com', exp: 4e9 });
  const old = makeExpiredToken(token);
  const { exp = 0, ...claims } = decodeToken(old) ?? {};
  expect(claims).toEqual({ _id: '1', email: 'zoë@example.com' });
  expect(Date.now() / 1000 - exp).toBeCloseTo(24 * 3600, -1);
  expect(old.split('.')).toEqual(['header', expect.any(String), 'signature']);
  expect(['', 'no token', makeToken({ _id: '1' })].map(makeExpiredToken)).toEqual(['', '', '']);
});
