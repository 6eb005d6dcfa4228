import type { ReactNode } from 'react';
import { useTheme } from '../../../design/hooks/useTheme';
import { getTableContainerStyles } from '../../../design/tokens/tableStyles';
import type { DataProvider } from '../DataProvider';
import { TableContainer } from './TableContainer';
import type { ColumnHeader, TableLayoutBlock } from './tableLayout';

export interface TableTemplateProps<Provider = DataProvider<unknown, never>> {
  title: string;
  /** The one that the page has bound. The cells stay with the first that they are shown with. */
  dataProvider: Provider;
  /** Puts a chevron into the title bar. */
  actionCallback?: () => void;
  graphicConfig?: ReactNode;
}

interface OverviewTableProps extends TableTemplateProps {
  layout: TableLayoutBlock;
  columnHeaders?: readonly ColumnHeader[];
}

/** A table about one security, on its card. */
export const OverviewTable = ({ title, actionCallback, ...table }: OverviewTableProps) => {
  const { styles } = useTheme(getTableContainerStyles);
  return (
    <TableContainer
      {...table}
      containerStyle={styles.container}
      contentStyle={styles.content}
      topBar={{ title, onViewMore: actionCallback }}
    />
  );
};
