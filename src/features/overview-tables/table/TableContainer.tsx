import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { RowsDataProvider } from '../RowsDataProvider';
import { ColumnHeaders } from './ColumnHeaders';
import { TableFooterView } from './TableFooterView';
import { TableHeaderView, type TableTopBar } from './TableHeaderView';
import type { ColumnHeader } from './tableLayout';
import { TableList, type TableListProps } from './TableList';

export interface TableContainerProps<Row> extends Omit<TableListProps<Row>, 'hasColumnHeaders'> {
  containerStyle?: StyleProp<ViewStyle>;
  /** Around the column headers and the rows. */
  contentStyle?: StyleProp<ViewStyle>;
  topBar?: TableTopBar;
  /** Drawn below the title bar. */
  graphicConfig?: ReactNode;
  columnHeaders?: readonly ColumnHeader[];
  /** In place of graphic, headers and rows, when a table of rows has loaded and has none. */
  emptyState?: ReactNode;
  emptyStateStyle?: StyleProp<ViewStyle>;
  footerConfig?: ReactNode;
}

/** A long list scrolls within the room that the table has. */
const bounded: ViewStyle = { flexShrink: 1 };

export const TableContainer = <Row,>({
  containerStyle,
  contentStyle,
  topBar,
  graphicConfig,
  columnHeaders,
  emptyState,
  emptyStateStyle,
  footerConfig,
  ...list
}: TableContainerProps<Row>) => {
  const { dataProvider, numberOfRows, isLoading } = list;
  const isEmpty =
    dataProvider instanceof RowsDataProvider &&
    !isLoading &&
    (numberOfRows ?? dataProvider.getRowsCount()) === 0;
  return (
    <View style={[containerStyle, list.isLongList && bounded]}>
      {topBar && <TableHeaderView {...topBar} />}
      {isEmpty && emptyState ? (
        <View style={emptyStateStyle}>{emptyState}</View>
      ) : (
        <>
          {graphicConfig}
          <View style={[contentStyle, list.isLongList && bounded]}>
            {columnHeaders && <ColumnHeaders columnHeaders={columnHeaders} />}
            <TableList {...list} hasColumnHeaders={!!columnHeaders?.length} />
          </View>
        </>
      )}
      {!!footerConfig && <TableFooterView>{footerConfig}</TableFooterView>}
    </View>
  );
};
