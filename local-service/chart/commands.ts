import type { Market, Point } from '../market';
import type { View } from '../market/market';

/** "millions" are millions of the trading currency, or of shares. */
export type Unit = 'price' | 'percent' | 'multiple' | 'millions';

/** `period` is the page's "financialPeriodType". */
export type Load = (market: Market, view: View, frame: string, period?: string) => Point[];

/** What the first part of a chart's item asks for. */
export interface Command {
  label: string;
  unit: Unit;
  /** Series with the same name here share an axis; by default those of one unit. */
  axis?: string;
  /** Of a price that is computed, and so has no last digit of its own. */
  decimals?: number;
  load: Load;
}

const MAX_POINTS = 600;

/** At most so many points as a screen can show, the first and the last among them. */
export const thin = (points: Point[]) => {
  if (points.length <= MAX_POINTS) return points;
  const step = (points.length - 1) / (MAX_POINTS - 1);
  return Array.from({ length: MAX_POINTS }, (_, place) => points[Math.round(place * step)]);
};
