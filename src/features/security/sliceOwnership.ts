import { useFocusEffect, useRoute } from '@react-navigation/native';
import { createContext, useCallback, useContext, useEffect, useState } from 'react';
import { useDispatch } from 'react-redux';
import type { ULX } from '../../core/model/types';
import { useWhileSeen } from '../../fetching/useWhileSeen';
import { watchlistsActionCreators } from '../watchlists/watchlistsSlice';
import { securityAnalysisActionCreators } from './securityAnalysisSlice';

const {
  subscribeQuoteboxData,
  restQuoteboxData,
  unsubscribeQuoteboxData,
  subscribeOverviewData,
  restOverviewData,
  unsubscribeOverviewData,
} = securityAnalysisActionCreators;

/** A page's hold on the slice. Each taking over makes a new one. */
export interface SliceClaim {
  readonly routeKey: string;
}

/*
 * Several security pages can be mounted at once, also of one security: one lies above another, and
 * a closed one stays until its animation ends. The slice serves the one that subscribed last. The
 * unsubscribe actions name no security, so only that one may send them.
 */
let currentClaim: SliceClaim | undefined;

/** Hands a page's latest claim down to its category page. */
export const SliceClaimContext = createContext<SliceClaim | undefined>(undefined);

/**
 * Takes the slice over for the page, and asks for its star, whenever the page is in front and does
 * not own the slice. Out of sight its quotes rest, but the rows stay: the screens that a page opens
 * above itself read the slice.
 */
export const useQuoteboxSubscription = (ULX: ULX) => {
  const dispatch = useDispatch();
  const { key: routeKey } = useRoute();
  const [claim, setClaim] = useState<SliceClaim>();

  const emptySlice = useCallback(() => {
    dispatch(unsubscribeQuoteboxData());
    dispatch(unsubscribeOverviewData());
  }, [dispatch]);

  useFocusEffect(
    useCallback(() => {
      if (currentClaim?.routeKey === routeKey) return;
      currentClaim = { routeKey };
      setClaim(currentClaim);
      emptySlice();
      dispatch(watchlistsActionCreators.getWatchListsStructureWithULXRequest(ULX));
    }, [dispatch, emptySlice, routeKey, ULX]),
  );

  useEffect(
    () => () => {
      if (currentClaim?.routeKey !== routeKey) return;
      currentClaim = undefined;
      emptySlice();
    },
    [emptySlice, routeKey, ULX],
  );

  useWhileSeen(
    useCallback(() => {
      if (!claim || claim !== currentClaim) return undefined;
      dispatch(subscribeQuoteboxData(ULX));
      return () => {
        if (claim === currentClaim) dispatch(restQuoteboxData());
      };
    }, [claim, dispatch, ULX]),
  );

  return claim;
};

/** Follows the overview while the page around owns the slice. The keys must be a constant. */
export const useOverviewSubscription = (ULX: ULX, keys: readonly string[]) => {
  const dispatch = useDispatch();
  const claim = useContext(SliceClaimContext);
  useWhileSeen(
    useCallback(() => {
      if (!claim || claim !== currentClaim) return undefined;
      dispatch(subscribeOverviewData({ ULX, keys }));
      return () => {
        if (claim === currentClaim) dispatch(restOverviewData());
      };
    }, [claim, dispatch, keys, ULX]),
  );
};
