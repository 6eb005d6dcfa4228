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

/** The drawing on its ground. Needs nothing around it, so it can show before anything else. */
export const SplashGround = () => {
  const { styles, theme } = useTheme(getStyles);
  return (
    <View style={styles.screen}>
      <SplashDrawing color={theme.colors['fixed-white']} />
    </View>
  );
};

/** Shows until the app has started. */
export const Splash = () => (
  <>
    <TopNavigationStatusBar theme="Secondary" />
    <SplashGround />
  </>
);
