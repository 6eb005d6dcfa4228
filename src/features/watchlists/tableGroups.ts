/*
 * Builds the groups that divide a table into sections, and changes them without touching the group
 * passed in. A group divides either by the values of a column or by lists of securities that the
 * sections hold themselves. The creators make groups for plain tables and for watchlists, where a
 * title and the orders of securities and sections are added. The functions that change a group are
 * generic, so a watchlist group keeps these extra fields, and those aimed at one section share
 * `changeSection`.
 */
import { TableGroupType } from '../../core/model/dataModel';
import type { ULX } from '../../core/model/types';
import type { UlmDataRow } from '../../data/engine/dataItems';
import { getUlmDataItemValue } from '../../data/engine/itemAccessors';
import {
  createWatchlistTickersListSection,
  isTickersList,
  type TableGroup,
  type TableGroupSection,
  UNCLASSIFIED_SECTION_KEY,
  UNCLASSIFIED_SECTION_TITLE,
} from '../../services/watchlists';
import { GROUP_CUSTOM_TICKERS_LIST_KEY } from './getCustomWatchlistTickerGroup';

/** A group of any table. In a watchlist it also has an order of its securities. */
export type SectionedGroup = Omit<TableGroup, 'ULXsOrder'>;

export interface ColumnConfig {
  id?: string;
  /** The data key. */
  value: string;
}

/**
 * For a group by column, `value` names the column. For a list of securities it is not read here,
 * and `id` becomes the key. `title` and `ULXs` matter only to `createMYDWatchlistGroup`.
 */
export interface GroupConfig extends ColumnConfig {
  type: TableGroupType;
  title?: string;
  ULXs?: ULX[];
}

/**
 * A Map keeps the order of insertion, and that order becomes the order of the securities in a
 * group by list.
 */
type RowsByULX = ReadonlyMap<ULX, UlmDataRow>;

/**
 * Keeps the order of what remains and returns a new array even when nothing is dropped. A missing
 * list counts as empty.
 */
export const without = (list: readonly ULX[] = [], ULXs: readonly ULX[]) => {
  const dropped = new Set(ULXs);
  return list.filter(ULX => !dropped.has(ULX));
};

/**
 * Holds no `ULXs`: a row belongs to the section whose key `groupByStringConstant` gives for it.
 */
export const createGroupColumnSection = (key: string, title: string): TableGroupSection => ({
  key,
  title,
  collapsed: false,
});

export const createGroupCustomTickersListSection = (
  key: string,
  title: string,
  ULXs: ULX[],
): TableGroupSection => ({ key, title, ULXs, collapsed: false });

export const createGroupByCustomTickersList = (key: string, ULXs: ULX[]): SectionedGroup => ({
  key,
  type: TableGroupType.TICKERS_LIST,
  sections: [
    createGroupCustomTickersListSection(UNCLASSIFIED_SECTION_KEY, UNCLASSIFIED_SECTION_TITLE, ULXs),
  ],
  sort: null,
});

/** Gives the function that names a row's section in a group by that column. */
export const groupByStringConstant =
  (dataKey: string) =>
  (row: UlmDataRow): string => {
    // Only a string with content names a section. An empty string, a missing value and even a
    // number lead to the unclassified one.
    const value: unknown = getUlmDataItemValue(row, dataKey);
    return typeof value === 'string' && value ? value : UNCLASSIFIED_SECTION_KEY;
  };

/**
 * Takes "0" and "12" but not "01", "-1" or "1.5", which are then ordered as plain text values.
 */
const isWholeNumber = (text: string) => /^(0|[1-9]\d*)$/.test(text);

/** One section for each value: whole numbers first and rising, the others as they occur. */
export const createGroupByColumn = (
  { id, value }: ColumnConfig,
  rows: readonly UlmDataRow[] | RowsByULX,
): SectionedGroup => {
  // Arrays and Maps both have `values()`, so one line serves both kinds of `rows`.
  const found = [...rows.values()].map(groupByStringConstant(value));
  // The unclassified key is added even when no row needs it, and the Set keeps it single. For the
  // values "10", "b", "2", "b" the whole numbers come out as "2", "10", compared as numbers
  // because as text "10" would come first, and "b" gets one section.
  const keys = [...new Set([...found, UNCLASSIFIED_SECTION_KEY])];
  return {
    key: id || value,
    type: TableGroupType.COLUMN,
    columnKey: value,
    sections: [
      ...keys.filter(isWholeNumber).sort((a, b) => Number(a) - Number(b)),
      ...keys.filter(key => !isWholeNumber(key)),
    ].map(key =>
      createGroupColumnSection(
        key,
        key === UNCLASSIFIED_SECTION_KEY ? UNCLASSIFIED_SECTION_TITLE : key,
      ),
    ),
    sort: null,
  };
};

/**
 * Without rows a group by column has just the unclassified section, and a group by list has that
 * section empty. An empty `id` falls back to the default key, like a missing one.
 */
export const createTableGroupBy = (config: GroupConfig, rows: RowsByULX = new Map()) =>
  config.type === TableGroupType.COLUMN
    ? createGroupByColumn(config, rows)
    : createGroupByCustomTickersList(config.id || GROUP_CUSTOM_TICKERS_LIST_KEY, [...rows.keys()]);

/**
 * No rows are passed on, so the securities of the config go into `ULXsOrder` and not into a
 * section.
 */
export const createMYDWatchlistGroup = (config: GroupConfig): TableGroup => ({
  ...createTableGroupBy(config),
  title: config.title ?? '',
  ULXsOrder: config.ULXs ?? [],
  sectionsOrder: [],
});

/**
 * Here the securities stand both in the order and in the one section. `ULXsOrder` is the caller's
 * own array, so that must not be mutated afterwards.
 */
export const createMYDWatchlistGroupByTickersList = (
  key: string,
  title: string,
  ULXs: ULX[],
): TableGroup => ({
  key,
  type: TableGroupType.TICKERS_LIST,
  columnKey: '',
  title,
  ULXsOrder: ULXs,
  sectionsOrder: [],
  sections: [
    createWatchlistTickersListSection(UNCLASSIFIED_SECTION_KEY, UNCLASSIFIED_SECTION_TITLE, ULXs),
  ],
});

/**
 * The key is also the column's data key. In contrast to `createMYDWatchlistGroup`, it starts with
 * no section at all.
 */
export const createMYDWatchlistGroupByColumn = (
  key: string,
  ULXs: ULX[],
  title = '',
): TableGroup => ({
  key,
  type: TableGroupType.COLUMN,
  columnKey: key,
  title,
  ULXsOrder: ULXs,
  sectionsOrder: [],
  sections: [],
});

/**
 * Sections with another key keep their identity. An unknown key changes no section, yet the group
 * and its list are still new objects.
 */
const changeSection = <Group extends SectionedGroup>(
  group: Group,
  key: string,
  change: (section: TableGroupSection) => Partial<TableGroupSection>,
): Group => ({
  ...group,
  sections: group.sections.map(section =>
    section.key === key ? { ...section, ...change(section) } : section,
  ),
});

export const setTableGroupCollapsed = <Group extends SectionedGroup>(
  group: Group,
  collapsed: boolean,
): Group => ({
  ...group,
  sections: group.sections.map(section => ({ ...section, collapsed })),
});

export const setTableGroupSectionCollapsed = <Group extends SectionedGroup>(
  group: Group,
  key: string,
  collapsed: boolean,
) => changeSection(group, key, () => ({ collapsed }));

export const setGroupSectionLabel = <Group extends SectionedGroup>(
  group: Group,
  key: string,
  title: string,
) => changeSection(group, key, () => ({ title }));

/**
 * Securities already in the section move to its end: adding A and D to A, B, C gives B, C, A, D.
 * Other sections are not searched, so a security standing there stays there too.
 */
export const addTickersToSection = <Group extends SectionedGroup>(
  group: Group,
  key: string,
  ULXs: readonly ULX[],
) => changeSection(group, key, section => ({ ULXs: [...without(section.ULXs, ULXs), ...ULXs] }));

/** Out of the sections only: the order of the securities stays. */
export const removeTickersFromGroup = <Group extends SectionedGroup>(
  group: Group,
  ULXs: readonly ULX[],
): Group =>
  isTickersList(group)
    ? {
        ...group,
        sections: group.sections.map(section => {
          // An unchanged length means that nothing was dropped, and the section keeps its
          // identity. A section without a list gets an empty one.
          const rest = without(section.ULXs, ULXs);
          return rest.length === section.ULXs?.length ? section : { ...section, ULXs: rest };
        }),
      }
    : group;

/** A negative `to` counts from the end: -1 makes it the last section. */
export const moveGroupSection = <Group extends SectionedGroup>(
  group: Group,
  from: number,
  to: number,
): Group => {
  const sections = [...group.sections];
  // With four sections -1 becomes 3, and -9 is held at 0.
  const place = to < 0 ? Math.max(sections.length + to, 0) : to;
  // The inner `splice` runs first, so `place` counts in the list without the moved section. Moving
  // a from 0 to 2 in a, b, c, d leaves b, c, d and then gives b, c, a, d. The sort is cleared
  // below, since the order is now one made by hand.
  sections.splice(place, 0, ...sections.splice(from, 1));
  return { ...group, sections, sort: null };
};

export const setGroupSorting = <Group extends SectionedGroup>(
  group: Group,
  sort: unknown,
): Group => ({ ...group, sort });
