import { StyleSheet, type ViewStyle } from 'react-native';
import type { ThemeColors } from '../theme/colors';

export const getStyles = (colors: ThemeColors) => ({
  page: {
    width: '100%',
    height: '100%',
    // Fully opaque web pages crash some Android phones while a screen slides over them.
    opacity: 0.99,
    backgroundColor: colors['primary-background'],
  } satisfies ViewStyle,
  spinner: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors['chart-table-background'],
  } satisfies ViewStyle,
});
