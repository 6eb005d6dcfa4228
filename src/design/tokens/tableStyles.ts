import type { ViewStyle } from 'react-native';
import { screen } from '../../core/device';
import type { ThemeColors } from '../theme/colors';
import { CONTAINER_PADDING_HORIZONTAL, SIDE_PADDING } from './layout';
import { Radius } from './tokens';

const contentAlignment: ViewStyle = { flex: 1, alignItems: 'flex-end', justifyContent: 'center' };
const shimmer: ViewStyle = { alignSelf: 'flex-end' };

/** The window's width is that of the start; a later one changes nothing. */
const getSeparator = (sideSpace: number): ViewStyle => ({
  height: 1,
  alignSelf: 'center',
  width: screen.width - sideSpace,
});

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
  separator: getSeparator(16 + 20),
});

export const getLayoutStyles = () => ({
  contentAlignment,
  contentAlignmentPadding: { ...contentAlignment, paddingHorizontal: SIDE_PADDING },
  shimmer,
  separator: getSeparator(32 + 20),
  noSuffixWidth: { width: 0 },
});
