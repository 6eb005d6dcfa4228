import type { ULX } from '../../core/model/types';
import { createUlmDataRow, type UlmDataRow } from '../../data/engine/dataItems';
import type { TableGroupSection, Watchlist } from '../../services/watchlists';
import { getCustomWatchlistTickerGroup } from './getCustomWatchlistTickerGroup';

export interface SectionWithTickers extends TableGroupSection {
  collapsed: boolean;
  /** A security whose values have not come is a row with only its `id`. */
  tickers: UlmDataRow[];
}

export interface SecurityListSection {
  id: string;
  title: string;
  collapsed: boolean;
  data: UlmDataRow[];
}

/** Puts a list into a stored order. What the order does not know comes first, or at `unknownPlace`. */
export const sortByOrderList = <Element, Field extends keyof Element>(
  list: readonly Element[],
  field: Field,
  order: readonly Element[Field][],
  unknownPlace = -1,
): Element[] => {
  const places = new Map<Element[Field], number>();
  order.forEach((value, place) => {
    if (!places.has(value)) places.set(value, place);
  });
  const getPlace = (element: Element) => places.get(element[field]) ?? unknownPlace;
  return [...list].sort((a, b) => getPlace(a) - getPlace(b));
};

/** What the order does not know comes last. */
export const getReorderedSections = <Section extends { key: string }>(
  sections: Section[],
  order?: readonly string[] | null,
) => (order?.length ? sortByOrderList(sections, 'key', order, order.length) : sections);

/** The sections of a watchlist in the user's order, each with its rows. */
export const getWatchlistGroups = (
  rows: readonly UlmDataRow[],
  watchlist?: Watchlist | null,
): SectionWithTickers[] => {
  const group = getCustomWatchlistTickerGroup(watchlist?.groups);
  if (!group) return [];
  const byId = new Map<ULX, UlmDataRow>();
  for (const row of rows) if (!byId.has(row.id)) byId.set(row.id, row);
  const { sections, sectionsOrder, ULXsOrder } = group;
  const ordered = sectionsOrder ? sortByOrderList(sections, 'key', sectionsOrder) : sections;
  return ordered.map(section => {
    const tickers = (section.ULXs ?? []).map(ULX => byId.get(ULX) ?? createUlmDataRow(ULX));
    return {
      ...section,
      collapsed: section.collapsed ?? false,
      tickers: ULXsOrder ? sortByOrderList(tickers, 'id', ULXsOrder) : tickers,
    };
  });
};

/** The same sections in the shape of a sectioned list. A collapsed one has no rows. */
export const getSections = (
  sections?: readonly SectionWithTickers[] | null,
  forceExpanded = false,
): SecurityListSection[] | undefined =>
  sections?.map(({ key, title, collapsed: isCollapsed, tickers }) => {
    const collapsed = !!isCollapsed && !forceExpanded;
    return { id: key, title: title || '', collapsed, data: collapsed ? [] : (tickers ?? []) };
  });
