import { type OwnershipType, type RestrictionType, TableGroupType } from '../core/model/dataModel';
import type { ULX } from '../core/model/types';

/** Key of the section that holds whatever no other section of its group holds. */
export const UNCLASSIFIED_SECTION_KEY = 'unclassified';
export const UNCLASSIFIED_SECTION_TITLE = 'Unclassified';

export interface TableGroupSection {
  key: string;
  title: string;
  /** In tickers-list groups only. */
  ULXs?: ULX[];
  collapsed?: boolean;
}

export interface TableGroup {
  key: string;
  type: TableGroupType;
  /** The data key of a column group, else empty. */
  columnKey?: string;
  title?: string;
  sections: TableGroupSection[];
  ULXsOrder: ULX[];
  /** Section keys. Empty: the sections' own order. */
  sectionsOrder?: string[];
  sort?: unknown;
}

/** One of the user's watchlists, in the user's order. */
export interface WatchlistStructureItem {
  id: string;
  title: string;
}

/** A watchlist as the app keeps it. */
export interface Watchlist {
  /** Absent until the service has created the watchlist. */
  id?: string;
  title: string;
  ULXs: ULX[];
  /** Tickers lists first, then the groups by column. */
  groups: TableGroup[];
  ownerId?: string;
  ownershipType?: OwnershipType;
  restrictionType?: RestrictionType;
}

export interface WatchlistContainerDTO {
  data?: Omit<Watchlist, 'groups' | 'ownershipType' | 'restrictionType'> & {
    tickersListGroups?: TableGroup[];
    columnGroups?: TableGroup[];
  };
  ownershipType?: OwnershipType;
  restrictionType?: RestrictionType;
}

/** What stores a whole watchlist. */
export interface WatchlistUpdateBody {
  title: string;
  ULXs: ULX[];
  tickersListGroups: TableGroup[];
  columnGroups: TableGroup[];
}

const unique = (ULXs: ULX[] = []) => [...new Set(ULXs)];

export const isTickersList = ({ type }: Pick<TableGroup, 'type'>) =>
  type === TableGroupType.TICKERS_LIST;

export const splitGroups = (groups: TableGroup[]) => ({
  tickersListGroups: groups.filter(isTickersList),
  columnGroups: groups.filter(group => !isTickersList(group)),
});

export const createWatchlistTickersListSection = (
  key: string,
  title: string,
  ULXs: ULX[] = [],
): TableGroupSection => ({ key, title, ULXs });

export const removeDuplicateULXsFromWatchlist = (watchlist: Watchlist): Watchlist => ({
  ...watchlist,
  ULXs: unique(watchlist.ULXs),
  groups: watchlist.groups.map(group => ({
    ...group,
    ULXsOrder: unique(group.ULXsOrder),
    sections: isTickersList(group)
      ? group.sections.map(section => ({ ...section, ULXs: unique(section.ULXs) }))
      : group.sections,
  })),
});

// Some stored watchlists write the key with a capital.
const isUnclassified = ({ key }: TableGroupSection) =>
  key.toLowerCase() === UNCLASSIFIED_SECTION_KEY;

const adjustGroup = (group: TableGroup, ULXs: ULX[]): TableGroup => {
  const placed = new Set(group.sections.flatMap(section => section.ULXs ?? []));
  const unplaced = ULXs.filter(ULX => !placed.has(ULX));
  const sections = group.sections.some(isUnclassified)
    ? group.sections
    : [
        ...group.sections,
        createWatchlistTickersListSection(UNCLASSIFIED_SECTION_KEY, UNCLASSIFIED_SECTION_TITLE),
      ];
  return {
    ...group,
    sections: sections.map(section =>
      isUnclassified(section)
        ? {
            ...section,
            key: UNCLASSIFIED_SECTION_KEY,
            title:
              section.title === UNCLASSIFIED_SECTION_KEY
                ? UNCLASSIFIED_SECTION_TITLE
                : section.title,
            ULXs: [...(section.ULXs ?? []), ...unplaced],
          }
        : section,
    ),
  };
};

/** Sees to it that every tickers list shows every security of the watchlist. */
export const adjustUnclassifiedWatchlistSection = (watchlist: Watchlist): Watchlist => ({
  ...watchlist,
  groups: watchlist.groups.map(group =>
    isTickersList(group) ? adjustGroup(group, watchlist.ULXs) : group,
  ),
});

export const transformWatchlistContainerDTO = ({
  data,
  ownershipType,
  restrictionType,
}: WatchlistContainerDTO): Watchlist | undefined => {
  if (!data) return undefined;
  const { tickersListGroups, ...document } = data;
  const groups = [...(tickersListGroups ?? []), ...(document.columnGroups ?? [])];
  return adjustUnclassifiedWatchlistSection(
    removeDuplicateULXsFromWatchlist({ ...document, groups, ownershipType, restrictionType }),
  );
};

export const getBodyForMYWUpdate = ({ title, ULXs, groups }: Watchlist): WatchlistUpdateBody => ({
  title,
  ULXs,
  ...splitGroups(groups.map(group => ({ ...group, title: group.title ?? '' }))),
});
