/*
 * Describes the estimated growth figures for EPS, GAAP EPS, revenue, EBITDA and EBIT. For each
 * figure itemsOf combines two comparisons, year on year and quarter on quarter, with two kinds,
 * percentage and amount, which makes four items. The items hold keys in period order but no period
 * labels, so whoever reads them has to match labels by position.
 */
import type { ValueOf } from '../../../core/model/types';
import { ValueFormatTemplates as Format } from '../../keys/ValueFormatTemplates';
import { EstimateCalculationsDataKey as Key } from '../../registry/EstimateCalculationsDataKey';
import { LdeCellType as Cell } from '../tableCells';
import type { ValueFormat } from '../UlmDataRecord';

export interface EstimateGrowthRatesItem {
  readonly label: string;
  /** Also the favourite id. */
  readonly shortLabel: string;
  /** The keys of ten years and twelve quarters, or of the quarters alone. */
  readonly arr: readonly ValueOf<typeof Key>[];
  readonly cellType: Cell;
  readonly valueFormat: ValueFormat;
  readonly searchKeywords: readonly string[];
}

const YEARS = [0, 1, 2, 3, 4, 5, 6, 7, 8, 9] as const;
/**
 * Continues the years' numbers, giving quarters 0 to 11.
 */
const QUARTERS = [...YEARS, 10, 11] as const;

/** A figure's growth against the year before and the quarter before, in percent and as an amount. */
const itemsOf = (
  figure: 'EPS' | 'EPS_GAAP' | 'REVENUE' | 'EBITDA' | 'EBIT',
  name: string,
  amountFormat: ValueFormat,
  words: readonly string[],
): readonly EstimateGrowthRatesItem[] => {
  // For EPS with YOY and PCT, the keys run from EPS_EST_FY0_YOY_PCT to EPS_EST_FY9_YOY_PCT and
  // then from EPS_EST_FQ0_YOY_PCT to EPS_EST_FQ11_YOY_PCT, 22 in all. With QOQ the yearly part is
  // empty and 12 remain. Years must stay ahead of quarters, because the labels are matched from
  // the end of their list.
  const item = (against: 'YOY' | 'QOQ', kind: 'PCT' | 'CHG'): EstimateGrowthRatesItem => {
    const isYearly = against === 'YOY';
    const isPercent = kind === 'PCT';
    return {
      label: `${name} Estimate ${isYearly ? 'Y/Y' : 'Q/Q'} ${isPercent ? 'Chg%' : 'Chg'}`,
      shortLabel: `${name} - Est ${isYearly ? 'YoY' : 'QoQ'} ${isPercent ? '%' : 'Chg'}`,
      arr: [
        ...(isYearly ? YEARS.map(year => Key[`${figure}_EST_FY${year}_YOY_${kind}`]) : []),
        ...QUARTERS.map(quarter => Key[`${figure}_EST_FQ${quarter}_${against}_${kind}`]),
      ],
      cellType: isPercent ? Cell.VALUE_CHG_PCT_CELL : Cell.VALUE_CIQ_CELL,
      valueFormat: isPercent ? Format.percentage2D_adj : amountFormat,
      searchKeywords: [...words, 'forward', 'estimate'],
    };
  };
  // Percentage comes before amount within each comparison; the records keep this order.
  return [item('YOY', 'PCT'), item('YOY', 'CHG'), item('QOQ', 'PCT'), item('QOQ', 'CHG')];
};

export const EST_EPS_GROWTH_RATES_ITEMS = itemsOf('EPS', 'EPS', Format.price2D, [
  'EPS',
  'earnings',
]);
export const EST_EPS_GAAP_GROWTH_RATES_ITEMS = itemsOf('EPS_GAAP', 'EPS GAAP', Format.price2D, [
  'EPS',
  'earnings',
]);
export const EST_REVENUES_GROWTH_RATES_ITEMS = itemsOf('REVENUE', 'Revenues', Format.currency, [
  'Revenues',
  'Sales',
]);
export const EST_EBITDA_GROWTH_RATES_ITEMS = itemsOf('EBITDA', 'EBITDA', Format.currency, [
  'EBITDA',
]);
export const EST_EBIT_GROWTH_RATES_ITEMS = itemsOf('EBIT', 'EBIT', Format.currency, ['EBIT']);
