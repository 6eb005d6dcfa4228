import { useMemo, useState } from 'react';
import { useStore } from 'react-redux';
import type { ULX } from '../../../core/model/types';
import { getWatchlists, type RootState } from '../../../core/store/rootState';
import type { Reordering } from '../../../design/reorder/ReorderList';
import { UNCLASSIFIED_SECTION_KEY, type Watchlist } from '../../../services/watchlists';
import { toMove } from '../moves';
import { createSectionKey } from '../watchlistModel';
import { getWatchlistGroups, type SectionWithTickers } from '../watchlistSections';
import { watchlistsActionCreators } from '../watchlistsSlice';
import { useEditList } from './useEditList';

const {
  getAddWatchlistGroupRequest,
  getDeleteWatchlistGroupRequest,
  getUpdateWatchlistSectionOrderRequest,
} = watchlistsActionCreators;

export interface EditGroupsRow {
  /** The section's key. A restored section gets a new one. */
  id: string;
  /** The first `id`. */
  key: string;
  label: string;
  deleted: boolean;
  tickers: ULX[];
}

export const parseGroups = (sections: readonly SectionWithTickers[]): EditGroupsRow[] =>
  sections.map(({ key, title, tickers }) => ({
    id: key,
    key,
    label: title,
    deleted: false,
    tickers: tickers.map(({ id }) => id),
  }));

/** The rows of the groups segment, and what can be done to them. */
export const useGroupEditing = (watchlist: Watchlist) => {
  const store = useStore<RootState>();
  const [firstIds, setFirstIds] = useState<ReadonlyMap<string, string>>(new Map());
  const groups = useMemo(
    () =>
      parseGroups(getWatchlistGroups([], watchlist)).map(row => ({
        ...row,
        key: firstIds.get(row.id) ?? row.key,
      })),
    [watchlist, firstIds],
  );
  const { rows, keep } = useEditList(groups);

  const remove = ({ id }: EditGroupsRow) => {
    keep(rows.map(row => (row.id === id ? { ...row, deleted: true } : row)));
    store.dispatch(getDeleteWatchlistGroupRequest({ groupId: id }));
  };

  const restore = ({ id, key, label, tickers }: EditGroupsRow) => {
    // The same at a second try: the first may have lost only its answer.
    const known = [...firstIds].find(([, firstId]) => firstId === key);
    const groupId = known?.[0] ?? createSectionKey();
    setFirstIds(new Map(firstIds).set(groupId, key));
    store.dispatch(
      getAddWatchlistGroupRequest({
        groupId,
        groupTitle: label,
        restored: {
          order: rows.map(row => (row.id === id ? groupId : row.id)),
          tickers,
        },
      }),
    );
  };

  return {
    rows,
    toggle: (row: EditGroupsRow) => {
      const { isGroupAddLoading, isGroupRemoveLoading } = getWatchlists(store.getState());
      if (isGroupAddLoading || isGroupRemoveLoading || row.id === UNCLASSIFIED_SECTION_KEY) return;
      if (row.deleted) restore(row);
      else remove(row);
    },
    reorder: (drag: Reordering<EditGroupsRow>) => {
      keep(drag.items);
      store.dispatch(getUpdateWatchlistSectionOrderRequest(toMove(drag)));
    },
  };
};
