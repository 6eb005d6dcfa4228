import type { ReactElement, ReactNode } from 'react';
import { ScrollView, type ViewStyle } from 'react-native';
import type { UlmDataRow } from '../../../data/engine/dataItems';
import { useTheme } from '../../../design/hooks/useTheme';
import { LoadGate } from '../../../design/messages/LoadGate';
import { UIBlankSpace } from '../../../design/slideUp/UIBlankSpace';
import type { ThemeColors } from '../../../design/theme/colors';
import { useOverviewViewModel } from './useOverviewViewModel';

const getStyles = (colors: ThemeColors) => ({
  stack: { flex: 1, backgroundColor: colors['primary-backdrop'] } satisfies ViewStyle,
});

/** The card in sight stays when a description above it comes. Most browsers do so unasked. */
const KEEP_IN_SIGHT = { minIndexForVisible: 0 };

const isAbsent = (row?: UlmDataRow) => !row;

interface OverviewStackProps {
  /** Loads by itself. */
  graph: ReactElement;
  /** Cards with values of the page's overview. */
  children: ReactNode;
}

/** The scrolling column of an overview's cards. */
export const OverviewStack = ({ graph, children }: OverviewStackProps) => {
  const { styles } = useTheme(getStyles);
  const isLoading = useOverviewViewModel(isAbsent);
  return (
    <ScrollView maintainVisibleContentPosition={KEEP_IN_SIGHT} style={styles.stack}>
      {graph}
      <LoadGate isLoading={isLoading} of="overview" withSkeletons>
        {children}
      </LoadGate>
      <UIBlankSpace />
    </ScrollView>
  );
};
