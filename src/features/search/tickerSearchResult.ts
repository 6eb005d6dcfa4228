import { Category } from '../../core/model/category';
import type { ULX } from '../../core/model/types';

/** One security that a search found. Of a recent one, fields may be missing. */
export interface TickerSearchResult {
  ULX: ULX;
  name?: string;
  ticker?: string;
  category?: Category;
  /** A code. */
  exchange?: string;
  /** Two letters. */
  country?: string;
}

/** What the filter offers. */
export const FILTER_CATEGORIES = [
  Category.EQUITY,
  Category.ETF,
  Category.MUTUAL_FUNDS,
  Category.INDEX,
  Category.BONDS,
  Category.FOREX,
  Category.CRYPTO,
  Category.FUTURES,
  Category.ECONOMIC,
] as const;
