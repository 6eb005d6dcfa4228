import type { ReactNode } from 'react';
import { ScrollView, type ViewStyle } from 'react-native';
import { useTheme } from '../../../design/hooks/useTheme';
import { UIBlankSpace } from '../../../design/slideUp/UIBlankSpace';
import type { ThemeColors } from '../../../design/theme/colors';

const getStyles = (colors: ThemeColors) => ({
  stack: { flex: 1, backgroundColor: colors['primary-backdrop'] } satisfies ViewStyle,
});

/** The scrolling column of an overview's cards. */
export const OverviewStack = ({ children }: { children: ReactNode }) => {
  const { styles } = useTheme(getStyles);
  return (
    <ScrollView style={styles.stack}>
      {children}
      <UIBlankSpace />
    </ScrollView>
  );
};
