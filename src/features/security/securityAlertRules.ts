import { Category } from '../../core/model/category';

/** Whether alerts on the watchlists that hold a security count among that security's alerts. */
export const SHOW_RELATED_WATCHLIST: boolean = false;

export const securityCanHaveAlerts = (category?: string | null) => category === Category.EQUITY;

export const securityCanHavePriceAlerts = (category?: string | null, isLive?: boolean | null) =>
  securityCanHaveAlerts(category) && isLive === true;
