import type { ViewStyle } from 'react-native';
import type { ThemeColors } from '../theme/colors';
import { CONTAINER_PADDING_HORIZONTAL, SIDE_PADDING } from './layout';
import { Radius } from './tokens';

const contentAlignment: ViewStyle = { flex: 1, alignItems: 'flex-end', justifyContent: 'center' };
const shimmer: ViewStyle = { alignSelf: 'flex-end' };

/** As wide as the rows around it, also after a tablet is turned. */
const separator: ViewStyle = { height: 1, width: 'auto', marginHorizontal: SIDE_PADDING };

/** The framed block around an overview table. */
export const getTableContainerStyles = (colors: ThemeColors) => ({
  container: {
    marginTop: 10,
    marginHorizontal: CONTAINER_PADDING_HORIZONTAL,
    backgroundColor: colors['primary-background'],
    borderWidth: 1,
    borderColor: colors['primary-shadow'],
    borderRadius: Radius.S,
    paddingBottom: 4,
  },
  content: { paddingHorizontal: SIDE_PADDING },
  emptyState: { paddingVertical: 10 },
});

export const getDefaultCellStyles = (colors: ThemeColors) => ({
  label: { color: colors['text-secondary'] },
  contentAlignment,
  shimmer,
  separator,
});

export const getLayoutStyles = () => ({
  contentAlignment,
  contentAlignmentPadding: { ...contentAlignment, paddingHorizontal: SIDE_PADDING },
  shimmer,
  separator,
  noSuffixWidth: { width: 0 },
});
