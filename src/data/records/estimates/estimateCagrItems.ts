/*
 * Lists the estimated compound growth rates, each with its favourite id, its labels and one
 * resource key per estimate year. The keys are not written out: the item helper composes their
 * names from a figure name and the years in ESTIMATE_YEARS. Four figures have lists of their own
 * so that their records can be placed beside the matching growth rates, and the remaining figures
 * share the last list.
 */
import { EquityEstimateForwardCAGRKeys as Key } from '../../keys/EquityReportedEstimateKeys';
import { UlmDataFavoriteId as Id } from '../UlmDataFavoriteId';
import { ESTIMATE_YEARS, type EstimateYear } from './ulmYearLabels';

export interface EstimateCagrItem {
  readonly favoriteId: string;
  readonly labels: { readonly label: string; readonly shortLabel: string };
  /**
   * Indexed by the year itself, so a reader looks up the same years that ESTIMATE_YEARS lists.
   */
  readonly resourceKeys: Readonly<Record<EstimateYear, string>>;
}

/**
 * Takes the figure name out of a one-year key name: EPS_NORM_CAGR_1Y yields EPS_NORM. Names of
 * another shape yield never and drop out of the union, so a misspelt figure fails to compile.
 */
type FigureOf<Name> = Name extends `${infer Figure}_CAGR_1Y` ? Figure : never;

/**
 * For EPS_NORM and a year of 1 the lookup reads Key.EPS_NORM_CAGR_1Y. Object.fromEntries loses the
 * exact property names in its type, hence the cast, which holds only while ESTIMATE_YEARS covers
 * every EstimateYear.
 */
const item = (
  favoriteId: string,
  label: string,
  shortLabel: string,
  figure: FigureOf<keyof typeof Key>,
): EstimateCagrItem => ({
  favoriteId,
  labels: { label, shortLabel },
  resourceKeys: Object.fromEntries(
    ESTIMATE_YEARS.map(year => [year, Key[`${figure}_CAGR_${year}Y`]]),
  ) as Record<EstimateYear, string>,
});

export const ESTIMATES_EPS_CAGR_DATA_ITEMS: readonly EstimateCagrItem[] = [
  item(Id.EST_EPS_NORM_CAGR, 'EPS Estimate CAGR', 'Est EPS CAGR', 'EPS_NORM'),
];

export const ESTIMATES_EPS_GAAP_CAGR_DATA_ITEMS: readonly EstimateCagrItem[] = [
  item(Id.EST_EPS_GAAP_CAGR, 'EPS GAAP Estimate CAGR', 'Est EPS GAAP CAGR', 'EPS_GAAP'),
];

export const ESTIMATES_REVENUE_CAGR_DATA_ITEMS: readonly EstimateCagrItem[] = [
  item(Id.EST_SALES_CAGR, 'Revenue Estimate CAGR', 'Est Rev CAGR', 'SALES'),
];

export const ESTIMATES_EBITDA_CAGR_DATA_ITEMS: readonly EstimateCagrItem[] = [
  item(Id.EST_EBITDA_CAGR, 'EBITDA Estimate CAGR', 'Est EBITDA CAGR', 'EBITDA'),
];

// prettier-ignore
export const ESTIMATES_CAGR_DATA_ITEMS: readonly EstimateCagrItem[] = [
  item(Id.EST_EBIT_CAGR, 'EBIT Estimate CAGR', 'Est EBIT CAGR', 'EBIT'),
  item(Id.EST_EBT_NORM_CAGR, 'EBT Estimate CAGR', 'Est EBT CAGR', 'EBT_NORM'),
  item(Id.EST_BOOK_VALUE_SHARE_CAGR, 'Book Value / Share Estimate CAGR', 'Est BV CAGR', 'BOOK_VALUE_SHARE'),
  item(Id.EST_CAPEX_CAGR, 'Capex Estimate CAGR', 'Est Capex CAGR', 'CAPEX'),
  item(Id.EST_CASH_EPS_CAGR, 'Cash EPS Estimate CAGR', 'Est Cash EPS CAGR', 'CASH_EPS'),
  item(Id.EST_DA_CAGR, 'Depreciation & Amortization Estimate CAGR', 'Est DA CAGR', 'DA'),
  item(Id.EST_DPS_CAGR, 'DPS Estimate CAGR', 'Est DPS CAGR', 'DPS'),
  item(Id.EST_EBT_GAAP_CAGR, 'EBT GAAP Estimate CAGR', 'Est EBT GAAP CAGR', 'EBT_GAAP'),
  item(Id.EST_FCF_CAGR, 'Free Cash Flow Estimate CAGR', 'Est CF CAGR', 'FCF'),
  item(Id.EST_NAV_SHARE_CAGR, 'NAV / Share Estimate CAGR', 'Est NAV CAGR', 'NAV_SHARE'),
  item(Id.EST_NET_DEBT_CAGR, 'Net Debt Estimate CAGR', 'Est Net Debt CAGR', 'NET_DEBT'),
  item(Id.EST_NET_INCOME_NORM_CAGR, 'Net Income Estimate CAGR', 'Est NI CAGR', 'NET_INCOME_NORM'),
  item(Id.EST_NET_INCOME_GAAP_CAGR, 'Net Income GAAP Estimate CAGR', 'Est NI GAAP CAGR', 'NET_INCOME_GAAP'),
  item(Id.EST_CFO_CAGR, 'Cash from Operations Estimate CAGR', 'Est CFO CAGR', 'CFO'),
];
