/*
 * Keeps track of which sections are collapsed, either within the groups of a watchlist or as a
 * separate list of states by section. The updates return new objects and arrays for the store to
 * compare.
 */
import type { TableGroupSection, Watchlist } from '../../services/watchlists';
import { setTableGroupSectionCollapsed } from './tableGroups';

/** How the detail view remembers one section. */
export interface SectionCollapsedState {
  /**
   * Holds the section's key, as the initial states below show.
   */
  sectionId: string;
  collapsed: boolean;
}

/** Opens or closes the section of that key in every group. */
export const collapsedWatchlistGroup = <Given extends Watchlist | undefined>(
  sectionKey: string,
  collapsed: boolean,
  watchlist: Given,
): Given =>
  watchlist && {
    ...watchlist,
    groups: watchlist.groups.map(group =>
      setTableGroupSectionCollapsed(group, sectionKey, collapsed),
    ),
  };

/**
 * Every section starts open; no sections give an empty list.
 */
export const getInitialSectionCollapsedState = (
  sections: readonly TableGroupSection[] = [],
): SectionCollapsedState[] => sections.map(({ key }) => ({ sectionId: key, collapsed: false }));

/**
 * A known section is replaced in its place, an unknown one appended: closing 'b' when only 'a' is
 * listed gives a, b.
 */
export const updateSectionCollapsedState = (
  {
    sectionsCollapsedState: states = [],
  }: { sectionsCollapsedState?: readonly SectionCollapsedState[] },
  { sectionId, collapsed }: SectionCollapsedState,
): SectionCollapsedState[] =>
  states.some(state => state.sectionId === sectionId)
    ? states.map(state => (state.sectionId === sectionId ? { sectionId, collapsed } : state))
    : [...states, { sectionId, collapsed }];
