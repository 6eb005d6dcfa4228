// No screen uses this yet.
import type { UlmDataRow } from '../../../data/engine/dataItems';
import { useTheme } from '../../../design/hooks/useTheme';
import { getTableContainerStyles } from '../../../design/tokens/tableStyles';
import { MAX_ITEMS_ON_TABLE } from '../../movers/moversViewModel';
import { TableContainer, type TableContainerProps } from '../table/TableContainer';
import { TickersListDataProvider } from './TickersListDataProvider';
import { TABLE_TEMPLATE_TICKER_LIST, TickersListLayout } from './tickersListLayouts';
import {
  bindMarketsDataProviderToStore,
  bindMoversDataProviderToStore,
  initMarketsDataProvider,
  initMoversDataProvider,
} from './tickersListProviders';

interface TickersListTemplateProps extends Pick<
  TableContainerProps<UlmDataRow>,
  'isLoading' | 'isLongList' | 'graphicConfig' | 'emptyState'
> {
  dataProvider: TickersListDataProvider;
  title?: string;
  layout?: TickersListLayout;
  rowsCount?: number;
  onViewMore?: () => void;
  onTickerPress?: (row: UlmDataRow | undefined) => void;
}

const TickersListTemplate = ({
  title,
  layout = TickersListLayout.Base,
  rowsCount,
  onViewMore,
  onTickerPress,
  ...table
}: TickersListTemplateProps) => {
  const { styles } = useTheme(getTableContainerStyles);
  const frame = {
    containerStyle: styles.container,
    topBar: title || onViewMore ? { title: title ?? '', onViewMore } : undefined,
    columnHeaders: TABLE_TEMPLATE_TICKER_LIST.columnHeaders,
    layout: TABLE_TEMPLATE_TICKER_LIST.layouts[layout],
  };
  // Two keys, since cells stay with their first provider: those of the placeholders must go.
  return rowsCount === 0 && table.isLoading ? (
    <TableContainer
      key="placeholders"
      {...frame}
      dataProvider={initMoversDataProvider(MAX_ITEMS_ON_TABLE)}
    />
  ) : (
    <TableContainer
      key="tickers"
      {...frame}
      {...table}
      emptyStateStyle={styles.emptyState}
      numberOfRows={rowsCount}
      onBlockPress={onTickerPress}
    />
  );
};

export const UITickersListTableView = {
  Template: TickersListTemplate,
  Layout: TickersListLayout,
  DataProvider: TickersListDataProvider,
  InitMarketsDataProvider: initMarketsDataProvider,
  BindMarketsDataProvider: bindMarketsDataProviderToStore,
  InitMoversDataProvider: initMoversDataProvider,
  BindMoversDataProvider: bindMoversDataProviderToStore,
};
