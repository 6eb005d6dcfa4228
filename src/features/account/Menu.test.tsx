// Its hooks could not be added inside a test, where the library is loaded here.
process.env.RNTL_SKIP_AUTO_CLEANUP = 'true';

jest.mock('expo-application', () => ({
  nativeApplicationVersion: '4.2.0',
  nativeBuildVersion: '310',
}));

/** The build's settings are read when the code is loaded. */
const showMenu = (mode: string, apiEnvironment: 'QA' | 'PROD') => {
  jest.resetModules();
  jest.replaceProperty(process, 'env', { ...process.env, EXPO_PUBLIC_BUILD_MODE: mode });
  require('../../core/texts');
  const { createElement } = require('react') as typeof import('react');
  const { showScreen } = require('./testing/testScreen') as typeof import('./testing/testScreen');
  const { MenuComponent } = require('./Menu') as typeof import('./Menu');
  return showScreen(createElement(MenuComponent, { apiEnvironment, signOut: jest.fn() }));
};

afterEach(() => require('@testing-library/react-native').cleanup());

it.each([
  ['app', 'PROD', false, 'Version 4.2.0 - Build 310'],
  ['dev', 'PROD', true, 'Version 4.2.0 - Build DEV - Environment PROD'],
  ['', 'QA', true, 'Version 4.2.0 - Build 310 - Environment DEV'],
] as const)(
  'the build "%s" against %s is for developers: %s',
  (mode, env, isForDevelopers, text) => {
    const menu = showMenu(mode, env);
    expect(menu.getByText('Log out')).toBeTruthy();
    expect(menu.getByText(text)).toBeTruthy();
    expect(menu.queryAllByText('Component Catalogue')).toHaveLength(isForDevelopers ? 1 : 0);
    expect(menu.queryAllByText(/^\[DEV\]/).length > 0).toBe(isForDevelopers);
  },
);
