import type { ViewStyle } from 'react-native';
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
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    left: 0,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors['chart-table-background'],
  } satisfies ViewStyle,
});
