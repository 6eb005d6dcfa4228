import { View } from 'react-native';
import { TopNavigationStatusBar } from '../design/header/TopNavigationStatusBar';
import { useTheme } from '../design/hooks/useTheme';
import type { ThemeColors } from '../design/theme/colors';
import { SplashDrawing } from './SplashDrawing';

const getStyles = (colors: ThemeColors) => ({
  screen: {
    flex: 1,
    alignItems: 'center' as const,
    justifyContent: 'center' as const,
    backgroundColor: colors['secondary-background'],
  },
});

/** Shows until the app has started. */
export const Splash = () => {
  const { styles, theme } = useTheme(getStyles);
  return (
    <>
      <TopNavigationStatusBar theme="Secondary" />
      <View style={styles.screen}>
        <SplashDrawing color={theme.colors['fixed-white']} />
      </View>
    </>
  );
};
