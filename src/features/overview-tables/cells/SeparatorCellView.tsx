import { View } from 'react-native';
import { useTheme } from '../../../design/hooks/useTheme';
import type { CellViewProps } from '../table/tableLayout';

/** A line or a gap, as its style makes it. Without a height it fills that of its block. */
export const SeparatorCellView = ({ width = 16, height, style, content }: CellViewProps) => {
  const backgroundColor = useTheme().theme.colors['chart-table-gridlines'];
  const flexGrow = height === undefined ? 1 : 0;
  return <View style={[{ backgroundColor, width, height, flexGrow }, style]}>{content}</View>;
};
