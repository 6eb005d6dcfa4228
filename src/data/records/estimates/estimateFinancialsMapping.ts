/*
 * Defines which figures analysts estimate and under which keys the six statistics of each are
 * found. Most key lists are derived from the key of the average by one of two generators, which
 * differ only in the order of the statistics; the GAAP EPS list is written out by hand. The family
 * helper joins labels, unit, keys and search words into one entry. Both the order of the entries
 * and the order of keys within them carry through to the records built from this mapping.
 */
import { EquityNTMEstimatesTIDKeysEnum as NtmKey } from '../../keys/EquityNTMEstimatesKeysEnum';
import {
  EquityReportedEstimateRelCidKeys as CidKey,
  EquityReportedEstimateRelTidKeys as TidKey,
} from '../../keys/EquityReportedEstimateKeys';
import { ValueFormatTemplates as Format } from '../../keys/ValueFormatTemplates';
import { AxisGroupCategory as Axis } from '../graphTypes';
import { AMOUNT, PER_SHARE, type Unit, unit } from '../units';
import { EstimateValueType } from './EstimateValueType';

export interface EstimateFamilyKey {
  readonly type: EstimateValueType;
  /**
   * Identifies the statistic for single periods, and also becomes the id of its record.
   */
  readonly key: string;
  /** The same statistic over the next twelve months. */
  readonly ntmKey?: string;
  /**
   * Set by the generators on the average alone, even when the whole family is declared popular;
   * absent means not popular.
   */
  readonly isPopular?: boolean;
}

/** One figure that analysts estimate. Its records stand in the order of its keys. */
export interface EstimateFinancialsFamily extends Unit {
  readonly label: string;
  /**
   * Absent when the full label is short enough to serve for both; the code that builds the labels
   * then falls back to label.
   */
  readonly shortLabel?: string;
  readonly searchKeywords: readonly string[];
  readonly keys: readonly EstimateFamilyKey[];
}

/**
 * Apart from AVERAGE and COUNT, the values of these members are themselves the endings of the
 * vendor keys, so changing an enum value changes the keys that are composed below.
 */
const { AVERAGE, COUNT, HIGH, LOW, MEDIAN, STANDARD_DEVIATION } = EstimateValueType;

/** The key of the average ends in "_avg" or in nothing; the others have their statistic there. */
const keysInOrder =
  (types: readonly EstimateValueType[]) =>
  (averageKey: string, { hasNtm = false, isPopular = false } = {}): EstimateFamilyKey[] =>
    types.map(type => {
      // The average keeps its key untouched. For the others a closing "_avg" is removed first, so
      // an average key of "x_avg" or plain "x" gives "x_num" for COUNT in both cases. The pattern
      // is anchored to the end, so "_avg" elsewhere in a key stays. COUNT is the one statistic
      // whose ending is spelled out here instead of being taken from the enum.
      const key =
        type === AVERAGE
          ? averageKey
          : `${averageKey.replace(/_avg$/, '')}_${type === COUNT ? 'num' : type}`;
      // The twelve-month key is built from the finished key, ending included: "x_avg" becomes
      // "x_avg_ntm" and "x_num" becomes "x_num_ntm". Spreading false adds nothing, so without the
      // flags the optional properties are missing altogether, and a missing ntmKey is what tells
      // the record builder to leave out the NTM option.
      return {
        type,
        key,
        ...(hasNtm && { ntmKey: `${key}_ntm` }),
        ...(isPopular && type === AVERAGE && { isPopular }),
      };
    });

/**
 * Used by the families whose average key is passed without a separate AVG name, such as
 * REVENUE_EST.
 */
const highFirst = keysInOrder([HIGH, LOW, AVERAGE, MEDIAN, STANDARD_DEVIATION, COUNT]);
/**
 * Puts the average and the number of analysts in front. Reordering either list reorders the
 * records of each family that uses it.
 */
const averageFirst = keysInOrder([AVERAGE, COUNT, HIGH, LOW, MEDIAN, STANDARD_DEVIATION]);

/** These follow no rule: the key without an ending is the number of analysts. */
// prettier-ignore
const gaapEpsKeys: readonly EstimateFamilyKey[] = [
  { type: HIGH, key: TidKey.EPS_GAAP_HIGH, ntmKey: NtmKey.EST_EPS_GAAP_HIGH_NTM },
  { type: LOW, key: TidKey.EPS_GAAP_LOW, ntmKey: NtmKey.EST_EPS_GAAP_LOW_NTM },
  { type: AVERAGE, key: TidKey.EPS_GAAP_MEAN, ntmKey: NtmKey.EST_EPS_GAAP_AVG_NTM },
  { type: MEDIAN, key: TidKey.EPS_GAAP_MEDIAN, ntmKey: NtmKey.EST_EPS_GAAP_MEDIAN_NTM },
  { type: STANDARD_DEVIATION, key: TidKey.EPS_GAAP_STANDART, ntmKey: NtmKey.EST_EPS_GAAP_STDDEV_NTM },
  { type: COUNT, key: TidKey.EPS_GAAP, ntmKey: NtmKey.EST_EPS_GAAP_NUM_NTM },
];

/**
 * For figures that are ratios: tax rate, gross margin, ROA and ROE. They share the margins axis
 * instead of an amount or per-share one.
 */
const MARGIN = unit(Format.percentage2D, Axis.MARGINS);

/**
 * A null shortLabel is dropped, not stored. The label builder uses a default parameter, which
 * replaces undefined but not null; a stored null would come out as "null - Est High".
 */
const family = (
  label: string,
  shortLabel: string | null,
  { valueFormat, axisGroupCategory }: Unit,
  keys: readonly EstimateFamilyKey[],
  searchKeywords: readonly string[],
): EstimateFinancialsFamily => ({
  label,
  ...(shortLabel && { shortLabel }),
  searchKeywords,
  valueFormat,
  axisGroupCategory,
  keys,
});

// prettier-ignore
export const ESTIMATE_FINANCIALS_MAPPING: readonly EstimateFinancialsFamily[] = [
  family('Sales | Revenues', 'Revenues', AMOUNT, highFirst(CidKey.REVENUE_EST, { hasNtm: true, isPopular: true }), ['sales', 'revenues', 'receipts']),
  family('EBITDA', null, AMOUNT, highFirst(CidKey.EBITDA_EST, { hasNtm: true, isPopular: true }), ['ebitda', 'earnings', 'before interest']),
  family('EBIT', null, AMOUNT, highFirst(CidKey.EBIT_EST, { hasNtm: true }), ['ebit', 'earnings', 'earnings before interest and taxes']),
  family('EPS GAAP', null, PER_SHARE, gaapEpsKeys, ['earnings per share', 'share', 'eps', 'gaap', 'results']),
  family('EPS Normalized', 'EPS Norm', PER_SHARE, highFirst(TidKey.EPS_NORM_EST, { hasNtm: true, isPopular: true }), ['earnings per share', 'share', 'eps', 'normalized', 'results', 'norm']),
  family('Dividend / Share', 'DPS', PER_SHARE, highFirst(TidKey.DPS_EST, { hasNtm: true }), ['dividends per share', 'dividend', 'dps', 'per share', 'distributions']),
  family('Free Cash Flow (FCF)', 'FCF', AMOUNT, highFirst(CidKey.FCF_EST), ['fcf', 'free cash', 'free', 'free cash flow']),
  family('Adjusted FFO / Share', 'Adj FFO/Shr', PER_SHARE, averageFirst(CidKey.ADJUSTED_FFO_SHARE_AVG_EST), ['fcf', 'free cash', 'free', 'free cash flow', 'per share', 'ffo/share', 'ffo / share', 'share', 'adjusted', 'adj']),
  family('Book Value / Share', 'BV/Shr', PER_SHARE, averageFirst(CidKey.BOOK_VALUE_SHARE_AVG_EST), ['bv', 'book', 'book value', 'assets', 'per share']),
  family('CAPEX', null, AMOUNT, averageFirst(CidKey.CAPEX_AVG_EST), ['capex', 'capital expenditures']),
  family('Cash EPS', null, PER_SHARE, averageFirst(CidKey.CASH_EPS_AVG_EST), ['cash', 'eps']),
  family('Cash Flow / Share', null, PER_SHARE, averageFirst(CidKey.CASH_FLOW_SHARE_AVG_EST), ['cash', 'eps', 'per share', 'cash flow per share', 'cash flow/share', '']),
  family('Cash from Operations (CFO)', 'CFO', AMOUNT, averageFirst(CidKey.CFO_AVG_EST), ['cash from', 'cash from operations', 'operation', 'cfo']),
  family('Depreciation & Amortization (D&A)', 'D&A', AMOUNT, averageFirst(CidKey.DA_AVG_EST), ['da', 'd&a', 'depreciation', 'amortization', 'Depreciation and Amortization']),
  family('EBT GAAP', null, AMOUNT, averageFirst(CidKey.EBT_GAAP_AVG_EST), ['ebt', 'earnings before taxes', 'gaap']),
  family('EBT Normalized', 'EBT Norm', AMOUNT, averageFirst(CidKey.EBT_NORM_AVG_EST), ['ebt', 'earnings before taxes', 'norm', 'normalized']),
  family('Effective Tax Rate', 'Tax Rate', MARGIN, averageFirst(CidKey.EFF_TAX_RATE_PCT_AVG_EST), ['eff tax rate', 'tax rate', 'rate', 'tax']),
  family('FFO (REIT)', 'FFO', AMOUNT, averageFirst(CidKey.FFO_REIT_AVG_EST), ['ffo', 'funds from operations', 'funds', 'reit']),
  family('FFO / Share (REIT)', 'FFO/Shr', PER_SHARE, averageFirst(CidKey.FFO_SHARE_REIT_AVG_EST), ['ffo', 'funds from operations', 'funds', 'reit', 'per share', 'ffo/shr', 'ffo / share']),
  family('Gross Margin (GM) %', 'GM %', MARGIN, averageFirst(CidKey.GM_PCT_AVG_EST), ['gm', 'gross margin', 'percentage', 'margins', 'gm %']),
  family('Interest Expense', 'Interest Exp', AMOUNT, averageFirst(CidKey.INT_EXPENSE_AVG_EST), ['interest expense', 'expense', 'interest', 'int exp', 'Interest Exp']),
  family('NAV / Share', null, PER_SHARE, averageFirst(CidKey.NAV_SHARE_AVG_EST), ['net asset value', 'net asset', 'net', 'nav/shr', 'nav / shr']),
  family('Net Debt', null, AMOUNT, averageFirst(CidKey.NET_DEBT_AVG_EST), ['net', 'debt', 'net debt']),
  family('Net Income GAAP', null, AMOUNT, averageFirst(CidKey.NET_INCOME_GAAP_AVG_EST), ['net', 'income', 'gaap']),
  family('Net Income Normalized', 'Net Income Norm', AMOUNT, averageFirst(CidKey.NET_INCOME_NORM_AVG_EST), ['net', 'income', 'norm', 'normalized']),
  family('Return on Assets (ROA) %', 'ROA', MARGIN, averageFirst(CidKey.ROA_PCT_AVG_EST), ['roa', 'return on assets', 'roa %', 'return on assets %']),
  family('Return on Equity (ROE) %', 'ROE', MARGIN, averageFirst(CidKey.ROE_PCT_AVG_EST), ['roe', 'return on equity', 'roe %', 'return on equity %']),
];
