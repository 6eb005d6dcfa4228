import type { ReactNode } from 'react';
import { View, type ViewStyle } from 'react-native';
import { useTheme } from '../design/hooks/useTheme';
import type { ThemeColors } from '../design/theme/colors';

const getStyles = (colors: ThemeColors) => ({
  area: {
    flex: 1,
    alignSelf: 'stretch',
    alignItems: 'center',
    justifyContent: 'center',
    padding: 8,
    backgroundColor: colors['primary-background'],
  } satisfies ViewStyle,
});

/** What every story stands in. */
export const StoryDecorator = ({ children }: { children: ReactNode }) => {
  const { styles } = useTheme(getStyles);
  return <View style={styles.area}>{children}</View>;
};
