import type { ULX } from '../../../core/model/types';
import type { UlmDataRow } from '../../../data/engine/dataItems';
import type { LiveKeysRequest } from '../../../fetching/useFetchLiveKeys';
import type { Watchlist } from '../../../services/watchlists';
import { getWatchlistGroups } from '../../watchlists/watchlistSections';
import type { DetailViewColumn } from '../cells/cellItem';
import type { WatchlistColumnsConfig } from '../watchlistsColumnsConfigSlice';
import { createRowSorter } from './createRowSorter';
import {
  type Categories,
  type ColumnFormat,
  createPlaceholder,
  createRowFormatter,
  type FormattedRow,
  getColumnFormats,
  getDataWithFormattingMetaData,
} from './formatRows';

/** A section of the watchlist with the columns of its securities. */
export interface DetailViewGroup {
  key: string;
  title: string;
  ULXs: readonly ULX[];
  columns: readonly DetailViewColumn[];
}

/** A group as the table lists it. */
export interface DetailViewSection {
  /** The section's key. */
  id: string;
  title: string;
  /** In the detail view. The watchlist tab has a state of its own. */
  isCollapsed: boolean;
  /** The ticker column first, all equally long. None once it is known that there is no row. */
  columns: readonly DetailViewColumn[];
}

interface ShaperInputs {
  watchlist: Watchlist | undefined;
  config: WatchlistColumnsConfig | undefined;
  /** Absent while they are waited for. */
  categories: Categories | undefined;
  /** What the rows answer. */
  answered: LiveKeysRequest | undefined;
}

export const getSectionCollapsedState = (sectionId: string, config?: WatchlistColumnsConfig) =>
  config?.sectionsCollapsedState.find(state => state.sectionId === sectionId)?.collapsed ?? false;

export const getDetailViewWatchlistSections = (
  groups: readonly DetailViewGroup[],
  config: WatchlistColumnsConfig | undefined,
): DetailViewSection[] =>
  groups.map(({ key, title, columns }) => ({
    id: key,
    title,
    isCollapsed: getSectionCollapsedState(key, config),
    columns,
  }));

const getTickersGroupsByColumn = (
  rows: readonly FormattedRow[],
  formats: readonly ColumnFormat[],
) => formats.map(({ key }, position) => ({ key, data: rows.map(cells => cells[position]) }));

/** The same groups with a placeholder for every security in every column. */
export const getVoidDataWithLoadingFlag = (
  groups: readonly DetailViewGroup[],
  formats: readonly ColumnFormat[],
): DetailViewGroup[] =>
  groups.map(group => ({
    ...group,
    columns: getTickersGroupsByColumn(
      group.ULXs.map(id => formats.map(format => createPlaceholder(id, format))),
      formats,
    ),
  }));

/**
 * Works out all that no quote changes, and gives the function that turns each list of live rows
 * into the sections of the table. Until there are values these hold placeholders.
 */
export const createSectionsShaper = ({ watchlist, config, categories, answered }: ShaperInputs) => {
  const formats = getColumnFormats(config, answered);
  const keys = formats.map(({ key }) => key);
  const prepared = getWatchlistGroups([], watchlist).map(({ key, title, tickers }) => ({
    group: { key, title: title || '', ULXs: tickers.map(({ id }) => id) },
    securities: tickers.map(({ id }) => ({
      id,
      format: createRowFormatter(id, key, formats, categories?.get(id)),
    })),
    sort: createRowSorter(config?.sorted, keys),
  }));

  const getDetailViewWatchlistGroups = (rows: readonly UlmDataRow[]): DetailViewGroup[] => {
    const rowsById = new Map(rows.map(row => [row.id, row]));
    return prepared.map(({ group, securities, sort }) => {
      const formatted = sort(getDataWithFormattingMetaData(securities, rowsById));
      return {
        ...group,
        columns: formatted.length > 0 ? getTickersGroupsByColumn(formatted, formats) : [],
      };
    });
  };

  return (rows: readonly UlmDataRow[]) => {
    const groups = getDetailViewWatchlistGroups(config && categories ? rows : []);
    const hasValues = groups.some(({ columns }) => columns.length > 0);
    return getDetailViewWatchlistSections(
      hasValues ? groups : getVoidDataWithLoadingFlag(groups, formats),
      config,
    );
  };
};
