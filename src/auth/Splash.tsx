import { View } from 'react-native';
import { TextLabel } from '../design/text/TextLabel';
import { useTheme } from '../design/hooks/useTheme';
import type { ThemeColors } from '../design/theme/colors';
import { TextTheme } from '../design/tokens/tokens';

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
  const { styles } = useTheme(getStyles);
  return (
    <View style={styles.screen}>
      <TextLabel size="HERO" textTheme={TextTheme.FixedWhite}>
        Ulmara
      </TextLabel>
    </View>
  );
};
