import { StyleSheet, View } from 'react-native';
import { TopNavigationStatusBar } from '../../design/header/TopNavigationStatusBar';
import { useTheme } from '../../design/hooks/useTheme';
import type { ThemeColors } from '../../design/theme/colors';
import { SplashDrawing } from './SplashDrawing';

const getStyles = (colors: ThemeColors) => ({
  screen: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center' as const,
    justifyContent: 'center' as const,
    backgroundColor: colors['secondary-background'],
  },
});

/**
 * The drawing on its ground. Needs nothing around it, so it can show before anything else. It stands
 * in the middle of the whole window, whatever the insets: there the system's launch screen has it.
 */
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
    <SplashGround />
    <TopNavigationStatusBar theme="Secondary" />
  </>
);
