import { render } from '@testing-library/react-native';
import { StatusBar } from 'react-native';
import { deleteSecureItem } from '../../services/storage/secureItems';
import { setThemeName } from '../../services/storage/secureStorage';
import { MIDNIGHT_THEME_INSTANCE } from './colors';
import { changeTheme, loadTheme } from './themeManager';
import { UIStatusBar } from './UIStatusBar';

it.each([
  [undefined, 'ORIGINAL_THEME'],
  ['ORIGINAL_THEME', 'ORIGINAL_THEME'],
  ['MIDNIGHT_THEME', 'MIDNIGHT_THEME'],
  ['constructor', 'MIDNIGHT_THEME'],
])('starts with the stored theme %s as %s', async (stored, name) => {
  await (stored ? setThemeName(stored) : deleteSecureItem('themeName'));
  expect((await loadTheme()).name).toBe(name);
});

it('stores a change and sets the status bar', async () => {
  const setBarStyle = jest.spyOn(StatusBar, 'setBarStyle').mockImplementation();
  await deleteSecureItem('themeName');
  const theme = await changeTheme('MIDNIGHT_THEME');
  expect(theme).toEqual({ name: 'MIDNIGHT_THEME', colors: MIDNIGHT_THEME_INSTANCE });
  expect((await loadTheme()).name).toBe('MIDNIGHT_THEME');
  expect(setBarStyle).toHaveBeenCalledWith('light-content');
});

it('writes dark texts on a light status bar', () => {
  const { UNSAFE_getByType, rerender } = render(<UIStatusBar />);
  expect(UNSAFE_getByType(StatusBar).props.barStyle).toBe('light-content');
  rerender(<UIStatusBar backgroundColor="hsla(0, 0%, 100%, 1)" />);
  expect(UNSAFE_getByType(StatusBar).props.barStyle).toBe('dark-content');
});
