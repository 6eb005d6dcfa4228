import { useEffect } from 'react';
import { useStore } from 'react-redux';
import type { ULX } from '../../core/model/types';
import { appActionCreators } from '../../core/store/appSlice';
import { getApp, type RootState } from '../../core/store/rootState';

/** Puts an opened security first among the recent ones. Nothing is saved while none is given. */
export const useSaveRecentTickers = (ULX?: ULX) => {
  const store = useStore<RootState>();
  useEffect(() => {
    if (!ULX) return;
    const { recentTickers } = getApp(store.getState());
    store.dispatch(
      appActionCreators.setRecentTickers([ULX, ...recentTickers.filter(id => id !== ULX)]),
    );
  }, [store, ULX]);
};
