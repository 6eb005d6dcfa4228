import { useEffect } from 'react';
import { Appearance, AppState } from 'react-native';
import { changeTheme, loadTheme } from '../../design/theme/themeManager';
import { type AppTheme, transpileAppearanceThemeToMobileTheme } from '../../design/theme/themes';
import { AutoThemeFlag, getAutoThemeFlag } from '../../services/storage/secureStorage';

type SetTheme = (theme: AppTheme) => void;

const followSystem = async (setTheme: SetTheme, scheme = Appearance.getColorScheme()) => {
  if ((await getAutoThemeFlag()) !== AutoThemeFlag.YES) return;
  setTheme(await changeTheme(transpileAppearanceThemeToMobileTheme(scheme)));
};

// Whatever cannot be read or stored changes nothing: the theme in force stays.
const ignore = () => undefined;

/** The stored theme first; with the automatic theme on, the system's scheme wins. */
export const useAutoTheme = (setTheme: SetTheme) => {
  useEffect(() => {
    loadTheme()
      .then(setTheme)
      .catch(ignore)
      .then(() => followSystem(setTheme))
      .catch(ignore);
    const subscription = Appearance.addChangeListener(({ colorScheme }) => {
      // Nobody wants the colours to change while reading.
      if (AppState.currentState === 'background') {
        followSystem(setTheme, colorScheme).catch(ignore);
      }
    });
    return () => subscription.remove();
  }, [setTheme]);
};
