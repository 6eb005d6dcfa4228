import { isUpdateRequired } from './device';

afterEach(() => {
  delete process.env.EXPO_PUBLIC_APP_VERSION;
});

it.each([
  ['1.0.0', undefined, false],
  ['1.0.0', ['0.9.0', '1.0.0'], false],
  ['1.0.0', ['1.0.0.1'], true],
  ['1.0.0', [], true],
  [undefined, [], false],
])('build %s with the list %j needs an update: %s', (version, allowlist, isRequired) => {
  if (version) process.env.EXPO_PUBLIC_APP_VERSION = version;
  expect(isUpdateRequired(allowlist)).toBe(isRequired);
});
