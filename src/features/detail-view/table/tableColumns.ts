import { CommonDataKey } from '../../../data/keys/CommonDataKey';
import { getColumns } from '../columnsConfigSelectors';
import type { WatchlistColumnsConfig } from '../watchlistsColumnsConfigSlice';

export interface DetailViewHeaderItem {
  label: string;
  columnKey: string;
  cellFormat?: string;
  formatUnit?: string | null;
}

/** The chosen columns in their order, without the ticker. Headers and cells both go by this list. */
export const getDetailViewHeaderListData = (
  config?: WatchlistColumnsConfig,
): DetailViewHeaderItem[] =>
  getColumns(config).map(({ label, periodLabel, key, cellFormat, valueFormat }) => ({
    label: periodLabel ? `${label} (${periodLabel})` : label,
    columnKey: key,
    cellFormat,
    formatUnit: valueFormat,
  }));

/** The keys of all columns, the ticker first. */
export const getColumnKeys = (config?: WatchlistColumnsConfig) => [
  CommonDataKey.TICKER,
  ...getColumns(config).map(({ key }) => key),
];
