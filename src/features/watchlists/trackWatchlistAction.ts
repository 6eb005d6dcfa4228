import { AnalyticsService } from '../../services/trackers/AnalyticsService';
import {
  Event,
  type EventAction,
  type EventActionOrigin,
  EventAssetType,
} from '../../services/trackers/events';

/** Tells the product analytics that the user has created or deleted a watchlist. */
export const trackWatchlistAction = (action: EventAction, origin: EventActionOrigin) =>
  AnalyticsService.trackEvent(Event.PERSONAL_ASSETS_ACTIONS, action, origin, {
    assetType: EventAssetType.WATCHLIST,
    cancelledAtByUser: 'no',
  });
