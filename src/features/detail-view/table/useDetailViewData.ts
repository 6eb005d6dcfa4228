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
  const live = useFetchLiveKeys(ULXs, keys, config?.currency);
  const { error } = live;
  useEffect(() => {
    if (error) dispatch(appActionCreators.catchApiSecureError(error));
  }, [dispatch, error]);
  return live;
};

/** The sections of the table, anew with each batch of quotes, and why there are no values in them. */
export const useDetailViewData = (watchlist: Watchlist, config?: WatchlistColumnsConfig) => {
  // Every saved document brings a new list, which must not start the stream anew.
  const ULXs = useSteadyList(watchlist.ULXs);
  const { data, answered, error, isLoading, reload } = useFetchDetailViewData(ULXs, config);
  const categories = useCategories(ULXs);
  const shape = useMemo(
    () => createSectionsShaper({ watchlist, config, categories, answered }),
    [watchlist, config, categories, answered],
  );
  const sections = useMemo(() => shape(data), [shape, data]);
  return { sections, error: data.length === 0 && !isLoading ? error : undefined, reload };
};
