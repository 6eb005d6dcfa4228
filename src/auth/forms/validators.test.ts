import { checkPasswordRequirements, validateEmail, validatePassword } from './validators';

const EMPTY = "Field can't be empty";

it.each([
  ['  ', EMPTY],
  ['robin', 'Please enter a valid email'],
  ['robin@example', 'Please enter a valid email'],
  ['robin @example.com', 'Please enter a valid email'],
  ['a@b@c.d', 'Please enter a valid email'],
  [" o'neil@example.com ", undefined],
])('the address "%s"', (email, text) => expect(validateEmail(email)).toBe(text));

it.each([
  ['', EMPTY],
  ['-----', 'Your password must be 6-40 characters and contain at least 1 letter'],
  ['abcde', 'Your password must be 6-40 characters and contain at least 1 number'],
  ['abcd1', 'Password must be 6-40 characters long'],
  [`${'a'.repeat(40)}1`, 'Password must be 6-40 characters long'],
  ['123456', 'Password must contains at least 1 letter'],
  ['abcdef', 'Password must contains at least 1 number'],
  ['пароль1', undefined],
])('the password "%s"', (password, text) => expect(validatePassword(password)).toBe(text));

it('the second password must be the same', () => {
  expect(validatePassword('abcde1', '')).toBe("Passwords don't match");
  expect(validatePassword('abcde1', 'abcde1')).toBeUndefined();
  expect(checkPasswordRequirements('', 'x')).toEqual({
    LENGTH: null,
    LETTER: null,
    NUMBER: null,
    MATCH: null,
  });
  expect(checkPasswordRequirements('abc', '')).toEqual({
    LENGTH: false,
    LETTER: true,
    NUMBER: false,
    MATCH: null,
  });
});
