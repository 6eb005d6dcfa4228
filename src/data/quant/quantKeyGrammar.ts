import { CagrDataKey } from '../keys/CagrDataKey';
import { EquityReportedFinancialKeysEnum } from '../keys/EquityReportedFinancialKeysEnum';
import { LiveValuationMetricsDataKey } from '../keys/LiveValuationMetricsDataKey';
import { PriceCalcDataKey } from '../keys/PriceCalcDataKey';

// A ranking key ("quant key") is an input key, a middle part and a suffix, joined by "_":
// "f_em.LTM_g_s" is the number of securities whose EBIT margin the global cohort compares.

/** The securities that a security is compared with. */
export const CohortType = {
  GLOBAL: 'g',
  GLOBAL_SECTOR: 'gs',
  COUNTRY: 'c',
  COUNTRY_SECTOR: 'cs',
  REGIONAL: 'r',
  REGIONAL_SECTOR: 'rs',
} as const;

/** How much of its own history a security is compared with. */
export const SelfPeriodType = {
  SELF_10_YEAR: '10y',
  SELF_20_YEAR: '20y',
} as const;

/** Statistics over the cohort. */
export const QuantKeyCohortSuffix = {
  COHORT_SIZE: 's',
  COHORT_AVERAGE: 'avg',
  COHORT_MAXIMUM: 'max',
  COHORT_MINIMUM: 'min',
  COHORT_10TH_PERCENTILE: '10p',
  COHORT_25TH_PERCENTILE: '25p',
  COHORT_50TH_PERCENTILE: '50p',
  COHORT_75TH_PERCENTILE: '75p',
  COHORT_90TH_PERCENTILE: '90p',
} as const;

/** The security's own place in the cohort. */
export const QuantKeyULXSuffix = {
  ULX_PERCENTILE_RANK: 'pr',
  ULX_COUNT_RANK: 'cr',
} as const;

export const selfHistorySuffixes = [
  QuantKeyCohortSuffix.COHORT_MAXIMUM,
  QuantKeyCohortSuffix.COHORT_MINIMUM,
  QuantKeyCohortSuffix.COHORT_25TH_PERCENTILE,
  QuantKeyCohortSuffix.COHORT_50TH_PERCENTILE,
  QuantKeyCohortSuffix.COHORT_75TH_PERCENTILE,
  QuantKeyULXSuffix.ULX_PERCENTILE_RANK,
] as const;

/** Margins and ratios of the last twelve months. */
export const marginAndRatiosQuantInputKeys: readonly string[] = [
  EquityReportedFinancialKeysEnum.EM,
  EquityReportedFinancialKeysEnum.GMA,
  EquityReportedFinancialKeysEnum.NM,
  EquityReportedFinancialKeysEnum.ROC,
  EquityReportedFinancialKeysEnum.ROE,
  EquityReportedFinancialKeysEnum.DC,
  EquityReportedFinancialKeysEnum.EBM,
  EquityReportedFinancialKeysEnum.CR,
  EquityReportedFinancialKeysEnum.ROA,
  EquityReportedFinancialKeysEnum.DE,
  EquityReportedFinancialKeysEnum.ALTZ,
  EquityReportedFinancialKeysEnum.DEBTE,
  EquityReportedFinancialKeysEnum.DEBTEBITDA,
  EquityReportedFinancialKeysEnum.LTDE,
  EquityReportedFinancialKeysEnum.NDEBTEBITDACAPX,
].map(key => `${key}.LTM`);

export const valuationQuantInputKeys: readonly string[] = [
  LiveValuationMetricsDataKey.DIVIDEND_YIELD_INDICATED_LIVE,
  LiveValuationMetricsDataKey.DIVIDEND_YIELD_LTM_LIVE,
  LiveValuationMetricsDataKey.DPS_LTM_YIELD,
  LiveValuationMetricsDataKey.DIVIDEND_YIELD_NTM_LIVE,
  LiveValuationMetricsDataKey.PE_LTM_LIVE,
  LiveValuationMetricsDataKey.PE_NTM_LIVE,
  LiveValuationMetricsDataKey.EV_LIVE,
  LiveValuationMetricsDataKey.EVEBIT_LTM_LIVE,
  LiveValuationMetricsDataKey.EVEBIT_NTM_LIVE,
  LiveValuationMetricsDataKey.EVEBITDA_LTM_LIVE,
  LiveValuationMetricsDataKey.EVEBITDA_NTM_LIVE,
  LiveValuationMetricsDataKey.EVS_LTM_LIVE,
  LiveValuationMetricsDataKey.EVS_NTM_LIVE,
  LiveValuationMetricsDataKey.MARKET_CAP_LIVE,
  LiveValuationMetricsDataKey.PEG_NTM_LIVE,
  LiveValuationMetricsDataKey.PS_LTM_LIVE,
  LiveValuationMetricsDataKey.PS_NTM_LIVE,
  LiveValuationMetricsDataKey.PB_LIVE,
  LiveValuationMetricsDataKey.PTB_LTM_LIVE,
  LiveValuationMetricsDataKey.PFCF_LTM_LIVE,
  LiveValuationMetricsDataKey.FCF_YLD_MKTCAP_LTM,
  LiveValuationMetricsDataKey.FCF_YLD_EV_LTM,
  LiveValuationMetricsDataKey.BUYBACK_YIELD,
  LiveValuationMetricsDataKey.DEBT_PAYBACK_YIELD,
  LiveValuationMetricsDataKey.SHAREHOLDER_YIELD,
  LiveValuationMetricsDataKey.SHAREHOLDER_YIELD_EX,
  LiveValuationMetricsDataKey.GROSS_PROFIT_MARKET_CAP_YIELD,
  LiveValuationMetricsDataKey.GROSS_PROFIT_EV_YIELD,
  LiveValuationMetricsDataKey.MARKET_CAP_GROSS_PROFIT,
  LiveValuationMetricsDataKey.EV_GROSS_PROFIT,
];

/** The live variants of price changes and growth rates. */
export const priceAndPerformanceQuantInputKeys: readonly string[] = [
  PriceCalcDataKey.CHG_PRICE_PCT_5D_ADJ,
  PriceCalcDataKey.CHG_PRICE_PCT_1W_ADJ,
  PriceCalcDataKey.CHG_PRICE_PCT_1M_ADJ,
  PriceCalcDataKey.CHG_PRICE_PCT_3M_ADJ,
  PriceCalcDataKey.CHG_PRICE_PCT_6M_ADJ,
  PriceCalcDataKey.CHG_PRICE_PCT_1Y_ADJ,
  PriceCalcDataKey.CHG_PRICE_PCT_3Y_ADJ,
  PriceCalcDataKey.CHG_PRICE_PCT_5Y_ADJ,
  PriceCalcDataKey.CHG_PRICE_PCT_10Y_ADJ,
  PriceCalcDataKey.CHG_PRICE_PCT_MTD_ADJ,
  PriceCalcDataKey.CHG_PRICE_PCT_QTD_ADJ,
  PriceCalcDataKey.CHG_PRICE_PCT_YTD_ADJ,
  PriceCalcDataKey.CHG_PRICE_PCT_5D,
  PriceCalcDataKey.CHG_PRICE_PCT_1W,
  PriceCalcDataKey.CHG_PRICE_PCT_1M,
  PriceCalcDataKey.CHG_PRICE_PCT_3M,
  PriceCalcDataKey.CHG_PRICE_PCT_6M,
  PriceCalcDataKey.CHG_PRICE_PCT_1Y,
  PriceCalcDataKey.CHG_PRICE_PCT_3Y,
  PriceCalcDataKey.CHG_PRICE_PCT_5Y,
  PriceCalcDataKey.CHG_PRICE_PCT_10Y,
  PriceCalcDataKey.CHG_PRICE_PCT_MTD,
  PriceCalcDataKey.CHG_PRICE_PCT_QTD,
  PriceCalcDataKey.CHG_PRICE_PCT_YTD,
  CagrDataKey.TOTAL_RETURN_CAGR_3Y,
  CagrDataKey.TOTAL_RETURN_CAGR_5Y,
  CagrDataKey.TOTAL_RETURN_CAGR_10Y,
  CagrDataKey.PRICE_RETURN_CAGR_3Y,
  CagrDataKey.PRICE_RETURN_CAGR_5Y,
  CagrDataKey.PRICE_RETURN_CAGR_10Y,
].map(key => `${key}_L`);

const withoutHistory: readonly string[] = [
  LiveValuationMetricsDataKey.DIVIDEND_YIELD_LTM_LIVE,
  LiveValuationMetricsDataKey.DIVIDEND_YIELD_NTM_LIVE,
  LiveValuationMetricsDataKey.PEG_NTM_LIVE,
];

export const selfHistoryQuantInputKeys: readonly string[] = [
  ...marginAndRatiosQuantInputKeys,
  ...valuationQuantInputKeys,
].filter(key => !withoutHistory.includes(key));

/** Joins whatever it is given; whether the service knows the key is for the caller to say. */
export const buildQuantKey = (input: string, middle: string, suffix: string): string =>
  `${input}_${middle}_${suffix}`;

/**
 * The ranking keys whose values are amounts of money, so that they follow the currency of a request.
 * 28 of them are no keys of the service: "peg" has no history, and no history has an average.
 */
export const quantCurrencyKeys: ReadonlySet<string> = new Set(
  [
    LiveValuationMetricsDataKey.EV_LIVE,
    LiveValuationMetricsDataKey.MARKET_CAP_LIVE,
    LiveValuationMetricsDataKey.PEG_NTM_LIVE,
  ].flatMap(input =>
    [...Object.values(CohortType), ...Object.values(SelfPeriodType)].flatMap(middle =>
      ['avg', 'min', 'max', '10p', '25p', '50p', '75p', '90p'].map(suffix =>
        buildQuantKey(input, middle, suffix),
      ),
    ),
  ),
);
