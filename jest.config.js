const ignored = ['/node_modules/', '/dist/', '/build/'];

/** Plain TypeScript: the data library and the local service. */
const data = {
  displayName: 'data',
  testEnvironment: 'node',
  // Leaves today's syntax as it is: written out for phones, these tests take half as long again.
  transform: { '\\.[jt]sx?$': ['babel-jest', { caller: { isServer: true } }] },
  testMatch: ['<rootDir>/src/data/**/*.test.ts', '<rootDir>/local-service/**/*.test.ts'],
  testPathIgnorePatterns: ignored,
};

/** Everything that touches the phone's own parts. */
const app = {
  displayName: 'app',
  preset: 'jest-expo/ios',
  testMatch: ['<rootDir>/src/**/*.test.{ts,tsx}'],
  testPathIgnorePatterns: [...ignored, '<rootDir>/src/data/'],
  // Leaves out the native half of the animation library, which throws without a phone.
  resolver: 'react-native-worklets/jest/resolver.js',
  // jest-expo asks for `expo-modules-core`, which npm may put inside `expo`.
  modulePaths: ['<rootDir>/node_modules/expo/node_modules'],
  // Tests have no phone that could tell of its network or keep anything.
  moduleNameMapper: {
    '^expo-secure-store$': '<rootDir>/src/services/testing/testSecureStore.ts',
    '^@react-native-async-storage/async-storage$':
      '@react-native-async-storage/async-storage/jest/async-storage-mock',
    '^@react-native-community/netinfo$': '@react-native-community/netinfo/jest/netinfo-mock',
  },
  // d3-format comes as a module of this kind alone.
  transform: { '\\.mjs$': 'babel-jest' },
  transformIgnorePatterns: [
    '/node_modules/(?!((jest-)?react-native|@react-native(-community)?|expo(nent)?|@expo(nent)?/.*|@expo-google-fonts/.*|react-navigation|@react-navigation/.*|phosphor-react-native|react-redux|country-flag-icons|d3-format|nanoid|color|color-.*)/|[^/]*(react-native|expo-)[^/]*/)',
  ],
};

/** The built app in Chromium, against the local service. */
const browser = {
  displayName: 'browser',
  globalSetup: '<rootDir>/e2e/globalSetup.ts',
  testEnvironment: 'node',
  testMatch: ['<rootDir>/e2e/*.test.ts'],
  testPathIgnorePatterns: ignored,
};

/** The app as phones run it, on a simulated one, against the local service. */
const phone = {
  displayName: 'phone',
  globalSetup: '<rootDir>/e2e/phone/globalSetup.ts',
  testEnvironment: 'node',
  testMatch: ['<rootDir>/e2e/phone/**/*.test.ts'],
  testPathIgnorePatterns: ignored,
  // The layout library comes as a module alone, and Expo's preset takes its `import.meta` from here.
  transformIgnorePatterns: ['/node_modules/(?!yoga-layout/)'],
  globals: { __ExpoImportMetaRegistry: { url: 'file:///' } },
};

// A busy machine is no failure: there the walk through all stories takes more than a minute.
module.exports = { projects: [data, app, browser, phone], testTimeout: 180000 };
