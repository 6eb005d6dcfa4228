import i18n from '../../../../core/texts';
import type { UlmDataRow } from '../../../../data/engine/dataItems';
import { CagrDataKey } from '../../../../data/keys/CagrDataKey';
import { PriceCalcDataKey } from '../../../../data/keys/PriceCalcDataKey';
import { readNumber } from '../useOverviewViewModel';
import type { Bar } from './UIBarChart';

/** By period, in the order of the bars. From three years on they are annualised. */
const RETURN_KEYS = {
  m1: PriceCalcDataKey.CHG_PRICE_PCT_1M_ADJ,
  m3: PriceCalcDataKey.CHG_PRICE_PCT_3M_ADJ,
  m6: PriceCalcDataKey.CHG_PRICE_PCT_6M_ADJ,
  y1: PriceCalcDataKey.CHG_PRICE_PCT_1Y_ADJ,
  y3: CagrDataKey.TOTAL_RETURN_CAGR_3Y,
  y5: CagrDataKey.TOTAL_RETURN_CAGR_5Y,
  y10: CagrDataKey.TOTAL_RETURN_CAGR_10Y,
};
type Period = keyof typeof RETURN_KEYS;
const PERIODS = Object.keys(RETURN_KEYS) as Period[];

/** Fractions: 0.123 is 12.3%. */
export type TotalReturns = Partial<Record<Period, number>>;

interface LabelledReturn {
  label: string;
  value: number;
}

export const totalReturnPerformanceKeys = Object.values(RETURN_KEYS);

export const readReturns = (row?: UlmDataRow): TotalReturns =>
  Object.fromEntries(PERIODS.map(period => [period, readNumber(row, RETURN_KEYS[period])]));

const getLabel = (period: Period) => i18n.t(`overviewPage:${period}`);

/** Every period keeps its place, with or without a bar. */
export const config: readonly Bar[] = PERIODS.map(period => ({ label: getLabel(period) }));

/** The returns that get a bar. One of exactly 0 gets none. */
export const getNormalizedData = (returns: TotalReturns): LabelledReturn[] =>
  PERIODS.flatMap(period => {
    const value = returns[period];
    return value ? { label: getLabel(period), value } : [];
  });

export const getHeightRatio = (bars: readonly LabelledReturn[], maxHeight: number) =>
  bars.length ? maxHeight / Math.max(...bars.map(({ value }) => Math.abs(value))) : 0;

/** Losses are drawn upward too: their colour tells them apart. */
export const getChartData = (
  places: readonly Bar[],
  bars: readonly LabelledReturn[],
  ratio: number,
): Bar[] =>
  places.map(place => {
    const bar = bars.find(({ label }) => label === place.label);
    return bar ? { ...bar, position: Math.abs(bar.value) * ratio } : { ...place };
  });
