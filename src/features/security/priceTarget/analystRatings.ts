import { screen } from '../../../core/platform/device';
import type { UlmDataRow } from '../../../data/engine/dataItems';
import { EquityReportedEstimateNperCidKeys as Estimate } from '../../../data/keys/EquityReportedEstimateNperKeys';
import { readNumber } from '../overview/useOverviewViewModel';

/** Of the square's fading in, each star's flip and each bar's growth, in milliseconds. */
export const ANIMATION_TIME = 1600;
/** Of a bar's track, and so of the longest bar. */
export const CHART_BAR_MAX_WDTH = 0.35 * screen.width - 20;

/** How many analysts give each recommendation, in the order of the bars. */
const COUNT_KEYS = {
  strong_buy: Estimate.EST_AR_HIGHEST,
  buy: Estimate.EST_AR_HIGH,
  hold: Estimate.EST_AR_NEUTRAL,
  sell: Estimate.EST_AR_LOW,
  strong_sell: Estimate.EST_AR_LOWEST,
};
type Recommendation = keyof typeof COUNT_KEYS;
type Counts = Record<Recommendation, number>;

interface LabelledCount {
  label: Recommendation;
  value: number;
}

export interface RatingBar extends LabelledCount {
  width: number;
}

export interface AnalystRatings {
  isLoading: boolean;
  isData: boolean;
  /** The average runs from 1, a strong sell, to 5. */
  data: { analyst_rating?: number } & Counts;
}

export const AnalystRatingKeys = [Estimate.EST_AR_AVG_NO, ...Object.values(COUNT_KEYS)];

export const getViewModel = (row?: UlmDataRow): AnalystRatings => {
  const counts = Object.fromEntries(
    Object.entries(COUNT_KEYS).map(([name, key]) => [name, readNumber(row, key) ?? 0]),
  ) as Counts;
  return {
    isLoading: !row,
    isData: Object.values(counts).some(count => count > 0),
    data: { analyst_rating: readNumber(row, Estimate.EST_AR_AVG_NO), ...counts },
  };
};

export const getNormalizedData = (counts: Counts) =>
  Object.entries(counts).map(([label, value]) => ({ label, value }) as LabelledCount);

export const getHeightRatio = (bars: readonly LabelledCount[], maxWidth: number) =>
  maxWidth / Math.max(...bars.map(({ value }) => value));

export const getChartData = (bars: readonly LabelledCount[], ratio: number): RatingBar[] =>
  bars.map(bar => ({ ...bar, width: bar.value * ratio }));
