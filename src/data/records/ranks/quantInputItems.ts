/*
 * Lists the figures by which securities are ranked, in three groups: margins and ratios,
 * valuation, and price performance. The first two are written out by hand with their labels, while
 * the third is generated by crossing two kinds of return with twelve time frames. Each entry
 * carries the input key from which the rank's data key and record id are later built, so the lists
 * themselves know nothing of cohorts or metrics.
 */
import { EquityReportedFinancialKeysEnum as ReportedKey } from '../../keys/EquityReportedFinancialKeysEnum';
import { LiveValuationMetricsDataKey as LiveKey } from '../../keys/LiveValuationMetricsDataKey';
import { PriceCalcDataKey } from '../../keys/PriceCalcDataKey';

/** A figure by which securities are ranked. */
export interface QuantInputItem {
  /**
   * Has to be unique across the lists, since the record id is made from nothing else: two items
   * with the same key would end up with the same id.
   */
  readonly inputKey: string;
  /**
   * Without any mention of ranking; the record adds "(Percentile Rank)" to the long label and
   * takes the short one unchanged.
   */
  readonly labels: { readonly label: string; readonly shortLabel: string };
  /** Whether it is also ranked within the security's own past. */
  readonly selfHistory: boolean;
}

/**
 * Ranking within the security's own past is the default, so an item has to opt out of it. The
 * second default, the empty object, lets callers leave out the last argument altogether.
 */
const item = (
  inputKey: string,
  label: string,
  shortLabel: string,
  { selfHistory = true } = {},
): QuantInputItem => ({ inputKey, labels: { label, shortLabel }, selfHistory });

/**
 * Reported figures need their period in the key, so ".LTM" is added to the value of the enum
 * member, not to its name. The items keep the default selfHistory of true.
 */
const ratio = (key: string, label: string, shortLabel: string) =>
  item(`${key}.LTM`, label, shortLabel);

// prettier-ignore
export const QUANT_MARGINS_AND_RATIOS_DATA_ITEMS: readonly QuantInputItem[] = [
  ratio(ReportedKey.ALTZ, 'Altman Z-Score', 'Z-Score'),
  ratio(ReportedKey.CR, 'Current Ratio', 'Current Ratio'),
  ratio(ReportedKey.EM, 'EBIT Margin %', 'EBIT Margin %'),
  ratio(ReportedKey.EBM, 'EBITDA Margin %', 'EBITDA Margin %'),
  ratio(ReportedKey.GMA, 'Gross Profit Margin %', 'Gross Profit Margin %'),
  ratio(ReportedKey.LTDE, 'Long Term Debt / Equity', 'Long Term Debt / Equity'),
  ratio(ReportedKey.DEBTE, 'Net Debt / EBITDA', 'Net Debt / EBITDA'),
  ratio(ReportedKey.NDEBTEBITDACAPX, 'Net Debt / (EBITDA - Capex)', 'Net Debt/(EBITDA-CAPEX)'),
  ratio(ReportedKey.NM, 'Net Income Margin %', 'NI Margin'),
  ratio(ReportedKey.ROA, 'Return on Assets', 'ROA'),
  ratio(ReportedKey.ROC, 'Return on Capital (%)', 'ROC'),
  ratio(ReportedKey.ROE, 'Return On Equity %', 'ROE'),
  ratio(ReportedKey.DC, 'Total Debt to Capital (%)', 'Debt/Capital'),
  ratio(ReportedKey.DEBTEBITDA, 'Total Debt / EBITDA', 'Total Debt / EBITDA'),
  ratio(ReportedKey.DE, 'Total Debt / Equity', 'Debt/Equity'),
];

// prettier-ignore
export const QUANT_VALUATION_DATA_ITEMS: readonly QuantInputItem[] = [
  item(LiveKey.BUYBACK_YIELD, 'Buyback Yield', 'Buyback Yield'),
  item(LiveKey.DEBT_PAYBACK_YIELD, 'Debt Payback Yield', 'Debt Payback %'),
  item(LiveKey.DIVIDEND_YIELD_INDICATED_LIVE, 'Dividend Yield Indicated', 'Div Yield Ind'),
  item(LiveKey.DPS_LTM_YIELD, 'Dividend Yield LTM', 'Div Yield LTM'),
  item(LiveKey.DIVIDEND_YIELD_NTM_LIVE, 'Dividend Yield NTM', 'Div Yield NTM', { selfHistory: false }),
  item(LiveKey.DIVIDEND_YIELD_LTM_LIVE, 'Dividend Yield TTM', 'Div Yield TTM', { selfHistory: false }),
  item(LiveKey.EV_LIVE, 'Enterprise Value - EV', 'Enterprise Value'),
  item(LiveKey.EVEBIT_LTM_LIVE, 'EV / EBIT LTM', 'EV/EBIT LTM'),
  item(LiveKey.EVEBIT_NTM_LIVE, 'EV / EBIT NTM', 'EV/EBIT NTM'),
  item(LiveKey.EVEBITDA_LTM_LIVE, 'EV / EBITDA LTM', 'EV/EBITDA LTM'),
  item(LiveKey.EVEBITDA_NTM_LIVE, 'EV / EBITDA NTM', 'EV/EBITDA NTM'),
  item(LiveKey.EV_GROSS_PROFIT, 'EV / Gross Profit', 'EV/GP'),
  item(LiveKey.EVS_LTM_LIVE, 'EV / Sales LTM', 'EV/Sales LTM'),
  item(LiveKey.EVS_NTM_LIVE, 'EV / Sales NTM', 'EV/Sales NTM'),
  item(LiveKey.FCF_YLD_EV_LTM, 'Free Cash Flow / EV Yield', 'FCF EV Yld'),
  item(LiveKey.FCF_YLD_MKTCAP_LTM, 'Free Cash Flow / Market Cap Yield', 'FCF Mkt Cap Yld'),
  item(LiveKey.GROSS_PROFIT_EV_YIELD, 'Gross Profit / Enterprise Value Yield', 'GP / EV Yield'),
  item(LiveKey.GROSS_PROFIT_MARKET_CAP_YIELD, 'Gross Profit / Market Cap Yield', 'GP / Mkt Cap Yield'),
  item(LiveKey.MARKET_CAP_LIVE, 'Market Capitalization', 'Market Cap'),
  item(LiveKey.PE_LTM_LIVE, 'Price / Earnings - P/E LTM', 'P/E LTM'),
  item(LiveKey.PE_NTM_LIVE, 'Price / Earnings - P/E NTM', 'P/E NTM'),
  item(LiveKey.PEG_NTM_LIVE, 'Price / Earnings to Growth - PEG', 'PEG', { selfHistory: false }),
  item(LiveKey.PB_LIVE, 'Price / Book - P/B', 'P/B'),
  item(LiveKey.PFCF_LTM_LIVE, 'Price / Free Cash Flow', 'P/FCF'),
  item(LiveKey.MARKET_CAP_GROSS_PROFIT, 'Price / Gross Profit', 'P/GP'),
  item(LiveKey.PS_LTM_LIVE, 'Price / Sales - P/S LTM', 'P/S LTM'),
  item(LiveKey.PS_NTM_LIVE, 'Price / Sales - P/S NTM', 'P/S NTM'),
  item(LiveKey.PTB_LTM_LIVE, 'Price / Tangible Book Value - P/TBV LTM', 'P/TBV LTM'),
  item(LiveKey.SHAREHOLDER_YIELD, 'Shareholder Yield', 'Shareholder Yld'),
  item(LiveKey.SHAREHOLDER_YIELD_EX, 'Shareholder Yield excluding Debt', 'Shareholder Yld xDebt'),
];

// prettier-ignore
const FRAMES = ['5D', '1W', '1M', '3M', '6M', '1Y', '3Y', '5Y', '10Y', 'MTD', 'QTD', 'YTD'] as const;

/**
 * Gives twelve items in the order of FRAMES. With "Total Return" and "_ADJ", the frame "1M" reads
 * CHG_PRICE_PCT_1M_ADJ, adds "_L" to the value found there, and is labelled "Total Return % 1M",
 * or "Total Return 1M" for short. The frames must stay literal types for that lookup to be
 * checked, and each needs a member with and without "_ADJ". None of these items is ranked within
 * its own past.
 */
const liveReturns = (name: string, ending: '' | '_ADJ') =>
  FRAMES.map(frame =>
    item(
      `${PriceCalcDataKey[`CHG_PRICE_PCT_${frame}${ending}`]}_L`,
      `${name} % ${frame}`,
      `${name} ${frame}`,
      { selfHistory: false },
    ),
  );

/**
 * Twenty-four items, the adjusted returns first. The adjusted keys are the ones called total
 * return and the unadjusted ones price change, so name and ending must be changed together.
 */
export const QUANT_PRICE_AND_PERFORMANCE_DATA_ITEMS: readonly QuantInputItem[] = [
  ...liveReturns('Total Return', '_ADJ'),
  ...liveReturns('Price Change', ''),
];
