import isEqual from 'fast-deep-equal';
import { useStore } from 'react-redux';
import type { ULX } from '../../../core/model/types';
import { getWatchlists, type RootState } from '../../../core/store/rootState';
import { useSteadyCallback } from '../../../design/hooks/useSteadyCallback';
import { UNCLASSIFIED_SECTION_KEY, type Watchlist } from '../../../services/watchlists';
import { getWatchlistGroups, type SectionWithTickers } from '../watchlistSections';
import { watchlistsActionCreators, type WatchlistsState } from '../watchlistsSlice';
import { useEditList } from './useEditList';

const {
  getAddWatchlistGroupRequest,
  getDeleteWatchlistGroupRequest,
  getMoveWatchlistTickerRequest,
  getUpdateWatchlistSectionOrderRequest,
} = watchlistsActionCreators;

export interface EditGroupsRow {
  /** The section's key. A restored section gets a new one. */
  id: string;
  /** The first `id`. */
  key: string;
  label: string;
  deleted: boolean;
  /** As they were when the list was built. */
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

const getGroups = (watchlist?: Watchlist) => parseGroups(getWatchlistGroups([], watchlist));
const getIds = (rows: readonly EditGroupsRow[]) => rows.map(({ id }) => id);

/** The rows of the groups segment, and what can be done to them. */
export const useGroupEditing = (watchlist: Watchlist) => {
  const store = useStore<RootState>();
  const getSlice = () => getWatchlists(store.getState());
  const groups = getGroups(watchlist);
  const { list, edit } = useEditList(
    () => groups,
    built => isEqual(getIds(built.filter(row => !row.deleted)), getIds(groups)),
  );
  // A new title shows before it is saved.
  const titles = new Map(groups.map(({ id, label }) => [id, label]));
  const rows = list.map(row => ({ ...row, label: titles.get(row.id) ?? row.label }));
  const getRows = useSteadyCallback(() => rows);

  const change = ({ key }: EditGroupsRow, changes: Partial<EditGroupsRow>) =>
    edit(current => current.map(row => (row.key === key ? { ...row, ...changes } : row)));

  /** No effect: a restored group must get its tickers even if the sheet is closed before the answer. */
  const once = (holds: (slice: WatchlistsState) => boolean, then: (saved: Watchlist) => void) => {
    const unsubscribe = store.subscribe(() => {
      const slice = getSlice();
      if (!holds(slice)) return;
      unsubscribe();
      if (slice.currentWatchlist && slice.currentWatchlist.id === watchlist.id)
        then(slice.currentWatchlist);
    });
  };

  const remove = (row: EditGroupsRow) => {
    change(row, { deleted: true });
    once(
      slice => !slice.isGroupRemoveLoading,
      saved => change(row, { deleted: !getIds(getGroups(saved)).includes(row.id) }),
    );
    store.dispatch(getDeleteWatchlistGroupRequest({ groupId: row.id }));
  };

  const restore = (row: EditGroupsRow) => {
    const before = getIds(getGroups(watchlist));
    const findNew = (saved?: Watchlist) =>
      getGroups(saved).find(({ id, label }) => label === row.label && !before.includes(id));
    change(row, { deleted: false });
    once(
      slice => !slice.isGroupAddLoading || !!findNew(slice.currentWatchlist),
      saved => {
        const key = findNew(saved)?.id;
        change(row, key ? { id: key } : { deleted: true });
        if (!key) return;
        store.dispatch(
          getMoveWatchlistTickerRequest({
            sectionsOrder: getIds(getRows()).map(id => (id === row.id ? key : id)),
            key,
            // The move would bring back a ticker that has gone since the list was built.
            tickers: row.tickers.filter(ULX => saved.ULXs.includes(ULX)),
          }),
        );
      },
    );
    store.dispatch(getAddWatchlistGroupRequest({ groupTitle: row.label }));
  };

  return {
    rows,
    toggle: (row: EditGroupsRow) => {
      const { isGroupAddLoading, isGroupRemoveLoading } = getSlice();
      if (isGroupAddLoading || isGroupRemoveLoading || row.id === UNCLASSIFIED_SECTION_KEY) return;
      if (row.deleted) restore(row);
      else remove(row);
    },
    reorder: (ordered: EditGroupsRow[]) => {
      edit(() => ordered);
      store.dispatch(getUpdateWatchlistSectionOrderRequest(getIds(ordered)));
    },
  };
};
