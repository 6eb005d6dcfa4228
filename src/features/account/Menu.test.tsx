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

it.each([
  ['app', 'PROD', 6, 'Version 4.2.0 - Build 310'],
  ['dev', 'PROD', 10, 'Version 4.2.0 - Build DEV - Environment PROD'],
  ['', 'QA', 10, 'Version 4.2.0 - Build 310 - Environment DEV'],
] as const)('the build "%s" against %s has %i rows and says "%s"', (mode, env, rows, footer) => {
  const menu = showMenu(mode, env);
  expect(menu.getAllByRole('button')).toHaveLength(rows);
  expect(menu.getByText(footer)).toBeTruthy();
  menu.unmount();
});
