import type { ViewStyle } from 'react-native';
import type { ThemeColors } from '../../../design/theme/colors';
import { SIDE_PADDING } from '../../../design/tokens/layout';

export const getTableListStyles = (colors: ThemeColors) =>
  ({
    list: { backgroundColor: colors['primary-background'] },
    horizontalBlock: {
      flexDirection: 'row',
      justifyContent: 'space-between',
      paddingHorizontal: SIDE_PADDING,
    },
    row: { backgroundColor: colors['primary-background'] },
    pressedRow: { backgroundColor: colors['primary-background-hover'] },
    rowContent: { paddingVertical: 6 },
    separator: { height: 1, backgroundColor: colors['primary-backdrop'] },
  }) satisfies Record<string, ViewStyle>;

export type TableListStyles = ReturnType<typeof getTableListStyles>;
