/*
 * Builds changed copies of a watchlist for each edit a user can make to its securities, sections
 * and groups. A security is recorded in several places: in the `ULXs` of the watchlist, in the
 * `ULXsOrder` of each group and, for a tickers list, in one of its sections. The functions that
 * add or remove securities keep these in step. Inputs are not modified, and records that an edit
 * does not concern are passed on as the same objects. An edit that is refused returns the given
 * watchlist itself, so a caller can tell by identity that nothing happened.
 */
import { nanoid } from 'nanoid/non-secure';
import type { ULX } from '../../core/model/types';
import {
  isTickersList,
  type TableGroup,
  UNCLASSIFIED_SECTION_KEY,
  type Watchlist,
} from '../../services/watchlists';
import {
  getCustomWatchlistTickerGroup,
  GROUP_CUSTOM_TICKERS_LIST_KEY,
} from './getCustomWatchlistTickerGroup';
import {
  addTickersToSection,
  createGroupColumnSection,
  createGroupCustomTickersListSection,
  createMYDWatchlistGroupByColumn,
  createMYDWatchlistGroupByTickersList,
  removeTickersFromGroup,
  setGroupSectionLabel,
  without,
} from './tableGroups';

interface InGroup {
  watchlist: Watchlist;
  groupKey: string;
}

/**
 * Serves as a default argument below, which is evaluated on each call, so two sections added
 * without a key get different ones.
 */
export const createSectionKey = () => nanoid(12);

/**
 * Returns a new watchlist even if no group has the key. A function that wants to signal a refusal
 * by identity must therefore return before it calls this.
 */
const changeGroup = (
  { watchlist, groupKey }: InGroup,
  change: (group: TableGroup) => TableGroup,
): Watchlist => ({
  ...watchlist,
  groups: watchlist.groups.map(group => (group.key === groupKey ? change(group) : group)),
});

/**
 * Puts securities into an order as one block, at the end when there is no index. The index counts
 * in the old order, in which they may still stand.
 */
export const getULXsOrderArray = (
  order: readonly ULX[] = [],
  ULXs: readonly ULX[],
  insertIndex?: number | null,
): ULX[] => {
  // `??` lets 0 through as a real index. The old order is cut before the securities are taken out,
  // so the index needs no correction: B and D put at 1 into ABCD give A, then BD, then the C that
  // is left of BCD.
  const cut = insertIndex ?? order.length;
  return [...without(order.slice(0, cut), ULXs), ...ULXs, ...without(order.slice(cut), ULXs)];
};

export const createWatchlistObject = (title: string, ULXs: ULX[] = []): Watchlist => ({
  title,
  ULXs,
  groups: [createMYDWatchlistGroupByTickersList(GROUP_CUSTOM_TICKERS_LIST_KEY, title, ULXs)],
});

/** Moves securities into one section of one group. New ones join the other groups as well. */
export const dropTickerIdsToWatchlist = ({
  watchlist,
  groupKey,
  ULXs,
  ULXsOrderInsertIndex,
  sectionKey = UNCLASSIFIED_SECTION_KEY,
}: InGroup & {
  ULXs: readonly ULX[];
  /**
   * Counts in the target group alone; in the others new securities go to the end.
   */
  ULXsOrderInsertIndex?: number | null;
  sectionKey?: string;
}): Watchlist => {
  if (ULXs.length === 0) return watchlist;
  // For C and E dropped into a watchlist of A to D this is just E. Other groups need to hear only
  // of these.
  const added = without(ULXs, watchlist.ULXs);

  const dropInto = (group: TableGroup): TableGroup => {
    const isTarget = group.key === groupKey;
    const withOrder = (placed: readonly ULX[]) => ({
      ...group,
      ULXsOrder: getULXsOrderArray(group.ULXsOrder, placed, isTarget ? ULXsOrderInsertIndex : null),
    });
    if (isTarget && isTickersList(group)) {
      // The securities leave their old sections before they enter the new one. The other way
      // round, the removal would take them out of the target as well. If no section has the key,
      // they stay in the order but belong to no section.
      return addTickersToSection(removeTickersFromGroup(withOrder(ULXs), ULXs), sectionKey, ULXs);
    }
    // Returning the group itself keeps its identity when the drop only moves known securities.
    if (added.length === 0) return group;
    // Reached by the other groups and also by a target grouped by column. The latter has just an
    // order to extend, as its stored sections list no securities.
    return isTickersList(group)
      ? addTickersToSection(withOrder(added), UNCLASSIFIED_SECTION_KEY, added)
      : withOrder(added);
  };

  return {
    ...watchlist,
    ULXs: added.length > 0 ? [...watchlist.ULXs, ...added] : watchlist.ULXs,
    groups: watchlist.groups.map(dropInto),
  };
};

/**
 * The order is filtered separately, because `removeTickersFromGroup` clears only the sections.
 */
export const removeTickerIdsFromWatchlist = ({
  watchlist,
  ULXs,
}: {
  watchlist: Watchlist;
  ULXs: readonly ULX[];
}): Watchlist => ({
  ...watchlist,
  ULXs: without(watchlist.ULXs, ULXs),
  groups: watchlist.groups.map(group => ({
    ...removeTickersFromGroup(group, ULXs),
    ULXsOrder: without(group.ULXsOrder, ULXs),
  })),
});

/** Refuses an order that is no rearrangement of the watchlist's securities. */
export const setWatchlistGroupTickerOrder = ({
  ULXsOrder,
  ...target
}: InGroup & { ULXsOrder: ULX[] }): Watchlist => {
  // Sorts copies, since `sort` works in place and would rearrange the watchlist itself.
  const given = [...ULXsOrder].sort();
  const own = [...target.watchlist.ULXs].sort();
  // The lengths must be compared too: ABC matches the start of ABCD at each index and would
  // otherwise pass. Sorting exposes a repeated security, as ABCC differs from ABCD at the last
  // place.
  if (given.length !== own.length || given.some((ULX, index) => ULX !== own[index])) {
    console.error(
      '[setWatchlistGroupTickerOrder] ULXsOrder contain new/not existed tickers inside watchlist',
    );
    return target.watchlist;
  }
  return changeGroup(target, group => ({ ...group, ULXsOrder }));
};

/** Leaves `sectionsOrder` alone. */
export const addWatchlistGroupSection = ({
  sectionTitle,
  sectionKey = createSectionKey(),
  ULXs = [],
  insertAfterSectionKey,
  ...target
}: InGroup & {
  sectionTitle: string;
  sectionKey?: string;
  ULXs?: readonly ULX[];
  insertAfterSectionKey?: string;
}): Watchlist => {
  // The section is inserted empty and filled by the drop below, which also takes the securities
  // out of their former sections. With A going to a new section n behind `unclassified`, AC and BD
  // become C, A and BD.
  const watchlist = changeGroup(target, group => {
    if (!isTickersList(group)) return group;
    const sections = [...group.sections];
    const before = sections.findIndex(({ key }) => key === insertAfterSectionKey);
    const section = createGroupCustomTickersListSection(sectionKey, sectionTitle, []);
    // Without a match, `findIndex` gives -1 and the section goes to the end. A match at 0 inserts
    // at 1.
    sections.splice(before < 0 ? sections.length : before + 1, 0, section);
    return { ...group, sections };
  });
  return dropTickerIdsToWatchlist({ watchlist, groupKey: target.groupKey, sectionKey, ULXs });
};

/** Its securities become unclassified. Its key may stay in `sectionsOrder`. */
export const removeGroupSectionFromWatchlist = ({
  sectionKey,
  ...target
}: InGroup & { sectionKey: string }): Watchlist => {
  // This section receives what other sections leave behind, so it has to exist.
  if (sectionKey === UNCLASSIFIED_SECTION_KEY) return target.watchlist;
  return changeGroup(target, group => {
    if (!isTickersList(group)) return group;
    const ULXs = group.sections.find(({ key }) => key === sectionKey)?.ULXs ?? [];
    const rest = { ...group, sections: group.sections.filter(({ key }) => key !== sectionKey) };
    // The securities are appended: AC takes in BD and becomes ACBD. `ULXsOrder` needs no change,
    // as the securities stay in the group.
    return ULXs.length > 0 ? addTickersToSection(rest, UNCLASSIFIED_SECTION_KEY, ULXs) : rest;
  });
};

/** A group by column stores only the sections that the user has touched, so it may gain one. */
export const setWatchlistGroupSectionTitle = ({
  sectionKey,
  title,
  ...target
}: InGroup & { sectionKey: string; title: string }) =>
  changeGroup(target, group =>
    isTickersList(group) || group.sections.some(({ key }) => key === sectionKey)
      ? setGroupSectionLabel(group, sectionKey, title)
      : { ...group, sections: [...group.sections, createGroupColumnSection(sectionKey, title)] },
  );

/**
 * The keys are not checked against the sections, so readers of the order must cope with keys that
 * match none.
 */
export const setWatchlistGroupSectionOrder = ({
  sectionsOrder,
  ...target
}: InGroup & { sectionsOrder: readonly string[] }) =>
  changeGroup(target, group => ({ ...group, sectionsOrder: [...sectionsOrder] }));

/**
 * Yields undefined for a watchlist without groups, which is why `getKeys` reads it with `?.`.
 */
const getOwnGroup = ({ groups }: Watchlist) => getCustomWatchlistTickerGroup(groups) ?? groups[0];

const getKeys = (watchlist: Watchlist) =>
  getOwnGroup(watchlist)?.sections.map(({ key }) => key) ?? [];

/** The sections order that puts a section just added last. None when no section is new. */
export const updateWatchlistSectionsOrderOnAddNewGroup = (
  previous: Watchlist,
  updated: Watchlist,
): string[] | undefined => {
  const previousKeys = getKeys(previous);
  // Takes the first unknown key only, so the two watchlists should be one added section apart.
  const newKey = getKeys(updated).find(key => !previousKeys.includes(key));
  if (newKey === undefined) return undefined;
  // The group surely exists here, since the new key was found in it.
  const { sectionsOrder } = getOwnGroup(updated);
  // An empty order counts as none, and the previous sections then supply it. A stored order is
  // kept whole, with keys of removed sections: g and gone become g, gone and the new key.
  return [...(sectionsOrder?.length ? sectionsOrder : previousKeys), newKey];
};

export const addGroupByColumnToToWatchlist = ({
  watchlist,
  group,
}: {
  watchlist: Watchlist;
  group: { value: string; title?: string };
}): Watchlist => ({
  ...watchlist,
  groups: [
    ...watchlist.groups,
    createMYDWatchlistGroupByColumn(group.value, watchlist.ULXs, group.title),
  ],
});

/**
 * The custom tickers list cannot be removed. With an unknown key the result is a new object with
 * the same groups.
 */
export const removeGroupFromWatchlist = ({ watchlist, groupKey }: InGroup): Watchlist =>
  groupKey === GROUP_CUSTOM_TICKERS_LIST_KEY
    ? watchlist
    : { ...watchlist, groups: watchlist.groups.filter(({ key }) => key !== groupKey) };
