import { useEffect, useMemo } from 'react';
import { useDispatch } from 'react-redux';
import type { ULX } from '../../../core/model/types';
import { appActionCreators } from '../../../core/store/appSlice';
import { useSteadyList } from '../../../design/hooks/useSteadyList';
import { useFetchLiveKeys } from '../../../fetching/useFetchLiveKeys';
import type { Watchlist } from '../../../services/watchlists';
import type { WatchlistColumnsConfig } from '../watchlistsColumnsConfigSlice';
import { createSectionsShaper } from './shapeSections';
import { getColumnKeys } from './tableColumns';
import { useCategories } from './useCategories';

/** The live rows of the chosen columns while the screen has the focus. Tells the user of a failure. */
const useFetchDetailViewData = (ULXs: readonly ULX[], config?: WatchlistColumnsConfig) => {
  const dispatch = useDispatch();
  const keys = useSteadyList(getColumnKeys(config));
  const { data, answered, error } = useFetchLiveKeys(ULXs, keys, config?.currency);
  useEffect(() => {
    if (error) dispatch(appActionCreators.catchApiSecureError(error));
  }, [dispatch, error]);
  return { rows: data, answered };
};

/** The sections of the table, anew with each batch of quotes. */
export const useDetailViewData = (watchlist: Watchlist, config?: WatchlistColumnsConfig) => {
  // Every saved document brings a new list, which must not start the stream anew.
  const ULXs = useSteadyList(watchlist.ULXs);
  const { rows, answered } = useFetchDetailViewData(ULXs, config);
  const categories = useCategories(ULXs);
  const shape = useMemo(
    () => createSectionsShaper({ watchlist, config, categories, answered }),
    [watchlist, config, categories, answered],
  );
  return useMemo(() => shape(rows), [shape, rows]);
};
