import type { ULX, ValueOf } from '../../../core/model/types';
import {
  createStringItem,
  createUlmDataRow,
  type UlmDataRow,
} from '../../../data/engine/dataItems';
import { CommonMetaKeysEnum } from '../../../data/keys/CommonMetaKeysEnum';
import { UNCLASSIFIED_SECTION_KEY, type Watchlist } from '../../../services/watchlists';
import type { TickerPlace } from '../watchlistsActions';
import { getWatchlistGroups, type SectionWithTickers } from '../watchlistSections';

export const ListItemType = { GROUP: 'group', TICKER: 'ticker' } as const;
export type ListItemType = ValueOf<typeof ListItemType>;

const { TICKER, COMPANY_NAME } = CommonMetaKeysEnum;
export const EDIT_TICKERS_DATA_KEYS = [TICKER, COMPANY_NAME];

export interface EditTickersRow {
  /** A section's key, or a ULX. */
  id: string;
  /** Stays through drags. Of a ULX that stands in two sections, the second has one of its own. */
  key: string;
  type: ListItemType;
  /** Empty until a ticker's symbol has come. */
  label: string;
  subLabel?: string;
  deleted?: boolean;
}

export const isTicker = (row?: EditTickersRow) => row?.type === ListItemType.TICKER;

const getText = (row: UlmDataRow, key: string) => String(row[key]?.value ?? '');

export const getLabels = (row: UlmDataRow) => ({
  label: getText(row, TICKER),
  subLabel: getText(row, COMPANY_NAME),
});

export const parseTickers = (sections: readonly SectionWithTickers[]): EditTickersRow[] => {
  const seen = new Set<ULX>();
  const getKey = (section: string, id: ULX) => {
    if (seen.has(id)) return `${section}:${id}`;
    seen.add(id);
    return id;
  };
  return sections.flatMap(({ key, title, tickers }) => [
    { id: key, key: `group:${key}`, type: ListItemType.GROUP, label: title },
    ...tickers.map(row => ({
      id: row.id,
      key: getKey(key, row.id),
      type: ListItemType.TICKER,
      deleted: false,
      ...getLabels(row),
    })),
  ]);
};

const NO_TEXT = createStringItem('');

export const mapTickersPlaceholderDataStructure = (ULXs: readonly ULX[]) =>
  ULXs.map(id => createUlmDataRow(id, { [TICKER]: NO_TEXT, [COMPANY_NAME]: NO_TEXT }));

export const getTickerLoadingData = (ULXs: readonly ULX[], watchlist: Watchlist) =>
  parseTickers(getWatchlistGroups(mapTickersPlaceholderDataStructure(ULXs), watchlist));

/** The sections of a list, each with its tickers that are not removed. */
export const buildMoveData = (rows: readonly EditTickersRow[]) => {
  const groups: { key: string; tickers: ULX[] }[] = [];
  for (const row of rows) {
    if (!isTicker(row)) groups.push({ key: row.id, tickers: [] });
    else if (!row.deleted) groups[groups.length - 1]?.tickers.push(row.id);
  }
  return { groups };
};

/** What to ask for, so that the ticker gets where the rows show it. */
export const getPlace = (rows: readonly EditTickersRow[], ULX: ULX): TickerPlace => {
  const found = buildMoveData(rows).groups.find(({ tickers }) => tickers.includes(ULX));
  return { groupId: found?.key ?? UNCLASSIFIED_SECTION_KEY, ULX, order: found?.tickers };
};
