import { useFocusEffect, useRoute } from '@react-navigation/native';
import { createContext, useCallback, useContext, useEffect, useState } from 'react';
import { useDispatch } from 'react-redux';
import type { ULX } from '../../core/model/types';
import { watchlistsActionCreators } from '../watchlists/watchlistsSlice';
import { securityAnalysisActionCreators } from './securityAnalysisSlice';

const {
  subscribeQuoteboxData,
  unsubscribeQuoteboxData,
  subscribeOverviewData,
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
 * Takes the slice over for the page's quote box, and asks for its star, whenever the page is in
 * front and does not own the slice. Nothing happens on blur: the screens that a page opens above
 * itself read the slice.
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
      dispatch(subscribeQuoteboxData(ULX));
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

  return claim;
};

/** Subscribes the overview while the page around owns the slice. The keys must be a constant. */
export const useOverviewSubscription = (ULX: ULX, keys: readonly string[]) => {
  const dispatch = useDispatch();
  const claim = useContext(SliceClaimContext);
  useEffect(() => {
    if (!claim || claim !== currentClaim) return undefined;
    dispatch(subscribeOverviewData({ ULX, keys }));
    return () => {
      if (claim === currentClaim) dispatch(unsubscribeOverviewData());
    };
  }, [claim, dispatch, keys, ULX]);
};
