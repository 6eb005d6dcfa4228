import { useMemo } from 'react';
import { FlatList, View } from 'react-native';
import { useTheme } from '../../../design/hooks/useTheme';
import { TableListBuilder, type TableListConfig } from './TableListBuilder';
import { getTableListStyles } from './tableListStyles';

export interface TableListProps<Row> extends TableListConfig<Row> {
  /** Draws only the rows around those on the screen. */
  isLongList?: boolean;
}

const FIRST_ROWS = 20;

/** The body of a table. */
export const TableList = <Row,>({
  layout,
  dataProvider,
  numberOfRows,
  isLoading,
  hasColumnHeaders,
  onBlockPress,
  isLongList,
}: TableListProps<Row>) => {
  const { styles } = useTheme(getTableListStyles);
  const builder = useMemo(
    () =>
      new TableListBuilder({
        layout,
        dataProvider,
        numberOfRows,
        isLoading,
        hasColumnHeaders,
        onBlockPress,
        styles,
      }),
    [layout, dataProvider, numberOfRows, isLoading, hasColumnHeaders, onBlockPress, styles],
  );
  const slots = useMemo(() => builder.buildVirtualizedData(), [builder]);
  if (!isLongList) return <View style={styles.list}>{builder.renderedData}</View>;
  return (
    <FlatList
      data={slots}
      initialNumToRender={FIRST_ROWS}
      keyExtractor={builder.keyExtractor}
      removeClippedSubviews
      renderItem={({ index }) => builder.renderRow(index)}
      style={styles.list}
    />
  );
};
