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

it('takes the shorter side of a phone for its width, however it is held at the start', () => {
  jest.isolateModules(() => {
    const { Dimensions } = require('react-native') as typeof import('react-native');
    Dimensions.set({ window: { width: 844, height: 390, scale: 3, fontScale: 1 } });
    expect(require('./device').screen).toEqual({ width: 390, height: 844 });
  });
});
