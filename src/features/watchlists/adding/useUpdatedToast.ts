import { useEffect, useRef } from 'react';
import { useStore } from 'react-redux';
import type { Store } from 'redux';
import { appActionCreators } from '../../../core/store/appSlice';
import { getWatchlists, type RootState } from '../../../core/store/rootState';
import i18n from '../../../core/texts';

/** Listens to the store itself: the screen may be gone before the last answer is there. */
const toastOnceSaved = (store: Store<RootState>, failedBefore: number) => {
  const check = () => {
    const { edits, failedEdit, currentWatchlist } = getWatchlists(store.getState());
    // Without a watchlist the user has signed out.
    const isInVain = failedEdit !== failedBefore || !currentWatchlist;
    if (!isInVain && edits.length > 0) return;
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
  /** The failure that was the last one before the first change; absent until then. */
  const failedBefore = useRef<number>(undefined);
  useEffect(() => {
    if (isSheetOpen || failedBefore.current === undefined) return;
    toastOnceSaved(store, failedBefore.current);
    failedBefore.current = undefined;
  }, [isSheetOpen, store]);
  return () => {
    failedBefore.current ??= getWatchlists(store.getState()).failedEdit;
  };
};
