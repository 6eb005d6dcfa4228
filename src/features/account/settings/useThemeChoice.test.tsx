import { act, renderHook } from '@testing-library/react-native';
import { type ReactNode, useState } from 'react';
import { ThemeContext } from '../../../design/theme/ThemeContext';
import { DEFAULT_THEME } from '../../../design/theme/themes';
import {
  getAutoThemeFlag,
  getThemeName,
  setAutoThemeFlag,
  setThemeName,
} from '../../../services/storage/secureStorage';
import { getItemAsync, setItemAsync } from '../../../services/testing/testSecureStore';
import { useThemeChoice } from './useThemeChoice';

jest.useFakeTimers();

const Themed = ({ children }: { children: ReactNode }) => {
  const [theme, setTheme] = useState(DEFAULT_THEME);
  return <ThemeContext value={{ theme, setTheme }}>{children}</ThemeContext>;
};
const settle = () => act(() => jest.runAllTimersAsync());
const open = async () => {
  const { result } = renderHook(useThemeChoice, { wrapper: Themed });
  await settle();
  return result;
};
const getStored = async () => [await getThemeName(), await getAutoThemeFlag()];

beforeEach(async () => {
  await setThemeName('ORIGINAL_THEME');
  await setAutoThemeFlag('YES');
});

it('a theme that cannot be stored changes nothing, and the next press works', async () => {
  const choice = await open();
  setItemAsync.mockRejectedValueOnce(new Error('Locked'));
  choice.current.choose('MIDNIGHT_THEME');
  await settle();
  expect([choice.current.selected, ...(await getStored())]).toEqual([
    'auto',
    'ORIGINAL_THEME',
    'YES',
  ]);
  choice.current.choose('MIDNIGHT_THEME');
  await settle();
  expect([choice.current.selected, ...(await getStored())]).toEqual([
    'MIDNIGHT_THEME',
    'MIDNIGHT_THEME',
    'NO',
  ]);
});

it('of two quick presses the later holds, however slowly the first is stored', async () => {
  const choice = await open();
  const store = setItemAsync.getMockImplementation()!;
  let finish = () => {};
  setItemAsync.mockImplementationOnce(async (key, value) => {
    await new Promise<void>(resolve => (finish = resolve));
    await store(key, value);
  });
  choice.current.choose('auto');
  choice.current.choose('MIDNIGHT_THEME');
  await settle();
  finish();
  await settle();
  expect([choice.current.selected, ...(await getStored())]).toEqual([
    'MIDNIGHT_THEME',
    'MIDNIGHT_THEME',
    'NO',
  ]);
});

it('the stored flag changes nothing when it comes after a press', async () => {
  let answer = (_: string) => {};
  getItemAsync.mockReturnValueOnce(new Promise(resolve => (answer = resolve)));
  const choice = await open();
  choice.current.choose('MIDNIGHT_THEME');
  await settle();
  answer('YES');
  await settle();
  expect(choice.current.selected).toBe('MIDNIGHT_THEME');
});
