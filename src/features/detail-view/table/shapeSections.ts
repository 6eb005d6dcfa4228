import type { UlmDataRow } from '../../../data/engine/dataItems';
import type { LiveKeysRequest } from '../../../design/fetch/useFetchLiveKeys';
import type { Watchlist } from '../../../services/watchlists';
import { getWatchlistGroups } from '../../markets/watchlistSections';
import type { DetailViewColumn } from '../cells/cellItem';
import type { WatchlistColumnsConfig } from '../watchlistsColumnsConfigSlice';
import {
  type Categories,
  createPlaceholder,
  createRowFormatter,
  type FormattedRow,
  getColumnFormats,
} from './formatRows';
import { createRowSorter } from './sortTickers';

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

/**
 * Works out all that no quote changes, and gives the function that turns each list of live rows
 * into the sections of the table. Until there are values these hold placeholders.
 */
export const createSectionsShaper = ({ watchlist, config, categories, answered }: ShaperInputs) => {
  const formats = getColumnFormats(config, answered);
  const keys = formats.map(({ key }) => key);
  const toColumns = (rows: readonly FormattedRow[]) =>
    keys.map((key, position) => ({ key, data: rows.map(cells => cells[position]) }));

  const sections = getWatchlistGroups([], watchlist).map(({ key, title, tickers }) => ({
    head: { id: key, title: title || '', isCollapsed: getSectionCollapsedState(key, config) },
    securities: tickers.map(({ id }) => ({
      id,
      format: createRowFormatter(id, key, formats, categories?.get(id)),
    })),
    sort: createRowSorter(config?.sorted, keys),
  }));

  const getVoidDataWithLoadingFlag = () =>
    sections.map(({ head, securities }) => ({
      ...head,
      columns: toColumns(
        securities.map(({ id }) => formats.map(format => createPlaceholder(id, format))),
      ),
    }));

  return (rows: readonly UlmDataRow[]): DetailViewSection[] => {
    if (!config || !categories) return getVoidDataWithLoadingFlag();
    const rowsById = new Map(rows.map(row => [row.id, row]));
    const shaped = sections.map(({ head, securities, sort }) => {
      const formatted: FormattedRow[] = [];
      for (const { id, format } of securities) {
        const row = rowsById.get(id);
        if (row) formatted.push(format(row));
      }
      return { ...head, columns: formatted.length > 0 ? toColumns(sort(formatted)) : [] };
    });
    return shaped.some(({ columns }) => columns.length > 0) ? shaped : getVoidDataWithLoadingFlag();
  };
};
