import { useEffect, useRef } from 'react';
import { useStore } from 'react-redux';
import type { Store } from 'redux';
import { appActionCreators } from '../../../core/store/appSlice';
import type { RootState } from '../../../core/store/rootState';
import i18n from '../../../core/texts';
import {
  getCurrentWatchlist,
  getFailedChanges,
  getHasWaitingChanges,
} from '../watchlistsSelectors';

/** Listens to the store itself: the screen may be gone before the last answer is there. */
const toastOnceSaved = (store: Store<RootState>, failedBefore: number) => {
  const check = () => {
    const state = store.getState();
    // Without a watchlist the user has signed out.
    const isInVain = getFailedChanges(state) !== failedBefore || !getCurrentWatchlist(state);
    if (!isInVain && getHasWaitingChanges(state)) return;
    stop();
    if (isInVain) return;
    const message = i18n.t('watchlists:add_ticker_success_toast_message');
    store.dispatch(appActionCreators.showSuccessMessage(message));
  };
  const stop = store.subscribe(check);
  check();
};

/**
 * One toast for all changes made in a sheet, once it is closed and each of them has been saved.
 * Gives the function to call before every change.
 */
export const useUpdatedToast = (isSheetOpen: boolean) => {
  const store = useStore<RootState>();
  /** The failures that there were before the first change; absent until then. */
  const failedBefore = useRef<number>(undefined);
  useEffect(() => {
    if (isSheetOpen || failedBefore.current === undefined) return;
    toastOnceSaved(store, failedBefore.current);
    failedBefore.current = undefined;
  }, [isSheetOpen, store]);
  return () => {
    failedBefore.current ??= getFailedChanges(store.getState());
  };
};
