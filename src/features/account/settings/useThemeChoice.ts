import { useContext, useEffect, useRef, useState } from 'react';
import { Appearance } from 'react-native';
import { ThemeContext } from '../../../design/theme/ThemeContext';
import { changeTheme } from '../../../design/theme/themeManager';
import {
  AutoTheme,
  type Themes,
  THEMES,
  transpileAppearanceThemeToMobileTheme,
} from '../../../design/theme/themes';
import {
  AutoThemeFlag,
  getAutoThemeFlag,
  setAutoThemeFlag,
} from '../../../services/storage/secureStorage';

type ThemeOption = Themes | typeof AutoTheme.AUTO;

export const THEME_OPTIONS: readonly ThemeOption[] = [
  ...(Object.keys(THEMES) as Themes[]),
  AutoTheme.AUTO,
];

// What the device cannot read or store changes nothing.
const ignore = () => undefined;

/** One choice at a time, or the slower of two would win on the screen or on the device. */
let lastChoice = Promise.resolve();

/** The option to mark, and what a press on one does. */
export const useThemeChoice = () => {
  const { theme, setTheme } = useContext(ThemeContext);
  const [isAuto, setAuto] = useState(false);
  const hasChosen = useRef(false);

  useEffect(() => {
    getAutoThemeFlag().then(flag => {
      if (!hasChosen.current) setAuto(flag === AutoThemeFlag.YES);
    }, ignore);
  }, []);

  const choose = (option: ThemeOption) => {
    hasChosen.current = true;
    const followsSystem = option === AutoTheme.AUTO;
    const name = followsSystem
      ? transpileAppearanceThemeToMobileTheme(Appearance.getColorScheme())
      : option;
    const apply = async () => {
      setTheme(await changeTheme(name));
      setAuto(followsSystem);
      await setAutoThemeFlag(followsSystem ? AutoThemeFlag.YES : AutoThemeFlag.NO);
    };
    lastChoice = lastChoice.then(apply).catch(ignore);
  };

  return { selected: isAuto ? AutoTheme.AUTO : theme.name, choose };
};
