import { act, renderHook } from '@testing-library/react-native';
import { Appearance } from 'react-native';
import {
  type AutoThemeFlag,
  setAutoThemeFlag,
  setThemeName,
} from '../../services/storage/secureStorage';
import { useAutoTheme } from './useAutoTheme';

jest.useFakeTimers();

it.each<[string, AutoThemeFlag, string]>([
  ["the system's theme with the automatic one on", 'YES', 'MIDNIGHT_THEME'],
  ['the stored theme without it', 'NO', 'ORIGINAL_THEME'],
])('starts with %s', async (_, flag, name) => {
  jest.spyOn(Appearance, 'getColorScheme').mockReturnValue('dark');
  await setThemeName('ORIGINAL_THEME');
  await setAutoThemeFlag(flag);
  const setTheme = jest.fn();
  renderHook(() => useAutoTheme(setTheme));
  await act(() => jest.runAllTimersAsync());
  expect(setTheme.mock.lastCall).toMatchObject([{ name }]);
});
