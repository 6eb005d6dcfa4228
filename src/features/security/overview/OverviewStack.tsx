import type { ReactNode } from 'react';
import { ScrollView, type ViewStyle } from 'react-native';
import { useTheme } from '../../../design/hooks/useTheme';
import { UIBlankSpace } from '../../../design/slideUp/UIBlankSpace';
import type { ThemeColors } from '../../../design/theme/colors';

const getStyles = (colors: ThemeColors) => ({
  stack: { flex: 1, backgroundColor: colors['primary-backdrop'] } satisfies ViewStyle,
});

/** The card in sight stays when a description above it comes. Most browsers do so unasked. */
const KEEP_IN_SIGHT = { minIndexForVisible: 0 };

/** The scrolling column of an overview's cards. */
export const OverviewStack = ({ children }: { children: ReactNode }) => {
  const { styles } = useTheme(getStyles);
  return (
    <ScrollView maintainVisibleContentPosition={KEEP_IN_SIGHT} style={styles.stack}>
      {children}
      <UIBlankSpace />
    </ScrollView>
  );
};
