/*
 * Once the app is loaded and needs no update, waits 2.5 seconds, lets `checkToRequestReview`
 * decide from the number of recent tickers, and stores what it returns for the next decision.
 */
import { useEffect } from 'react';
import { useSelector, useStore } from 'react-redux';
import { isUpdateRequired } from '../../core/platform/device';
import { appActionCreators } from '../../core/store/appSlice';
import { getApp, getUserProfile, type RootState } from '../../core/store/rootState';
import { checkToRequestReview } from '../review';

const DELAY = 2500;

/** Asks regular users for a review, a moment after the app is there. */
export const useRequestReview = () => {
  const { dispatch, getState } = useStore<RootState>();
  const { isAppLoaded, versionAllowlist } = useSelector(getApp);
  const isReady = isAppLoaded && !isUpdateRequired(versionAllowlist);
  useEffect(() => {
    if (!isReady) return;
    // Read from the store, not selected, so that a newly opened ticker does not start the effect
    // again.
    const { recentTickers, askedToReviewAtRecentTickersLength } = getApp(getState());
    setTimeout(() => {
      const askedAt = checkToRequestReview(
        recentTickers.length,
        askedToReviewAtRecentTickersLength,
        () => getUserProfile(getState())?.id ?? '',
      );
      dispatch(appActionCreators.setAskedToReviewAtRecentTickersLength(askedAt));
    }, DELAY);
  }, [isReady, dispatch, getState]);
};
