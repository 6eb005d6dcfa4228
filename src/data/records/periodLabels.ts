/**
 * Keeps the long and short labels of periods and finds the labels that belong to a price's data
 * key. The tables are looked up by member name. For a key, the known prefixes and endings are
 * removed, the rest is put in capitals and "TF" is set before it: "3yCAGR_adj" becomes "3Y", then
 * TF3Y, which gives "3-Years" and "3Y". A key containing "All" skips this step. Where no frame
 * matches, the pair is null and the long label is empty, while the short label is still whatever
 * remained of the key.
 */
export interface PeriodLabelPair {
  /**
   * The spelled-out form, such as "Last Twelve Months" beside the short "LTM".
   */
  periodLabel: string;
  /** For column heads and the rows of pickers. May be empty. */
  periodShortLabel: string;
}

/**
 * Takes the long label first. Both are plain strings, so swapped arguments would compile and show
 * up only on screen.
 */
export const labelPair = (periodLabel: string, periodShortLabel: string): PeriodLabelPair => ({
  periodLabel,
  periodShortLabel,
});

/**
 * Other files build these names from parts, such as EST_FY and a year or a bare "LTM", so a
 * renamed member also breaks lookups that a search for its full name does not find. BLANK is null,
 * which callers use for an option without period labels. "as const" protects the members but not
 * the fields inside a pair, and the records share these objects, so a changed label would change
 * wherever the pair is used.
 */
export const UlmPeriodLabels = {
  BLANK: null,
  CURRENT: labelPair('Current', ''),
  INDICATED: labelPair('Indicated', 'Ind'),
  LTM_SPECIAL: labelPair('Trailing 12 Months *including special dividends', 'TTM'),
  LTM_PERIOD_ENDED: labelPair('Last Reported Period LTM', 'LTM'),
  LTM: labelPair('Last Twelve Months', 'LTM'),
  QUARTERLY: labelPair('Quarter', 'FQ'),
  ANNUAL: labelPair('Annual', 'FY'),
  DAILY: labelPair('Daily', 'D'),
  WEEKLY: labelPair('Weekly', 'W'),
  MONTHLY: labelPair('Monthly', 'M'),
  QUARTERLYP: labelPair('Quarterly', 'Q'),
  YEARLY: labelPair('Yearly', 'Y'),
  NTM: labelPair('Next Twelve Months', 'NTM'),
  // The names count the estimated years from 0, the labels from 1.
  EST_FY0: labelPair('Next Estimated Fiscal Year', 'EST FY1'),
  EST_FY1: labelPair('Year After Next Estimated Fiscal Year', 'EST FY2'),
  EST_FY2: labelPair('2 Years After Next Estimated Fiscal Year', 'EST FY3'),
  EST_FY3: labelPair('3 Years After Next Estimated Fiscal Year', 'EST FY4'),
  EST_FY4: labelPair('4 Years After Next Estimated Fiscal Year', 'EST FY5'),
  EST_FY5: labelPair('5 Years After Next Estimated Fiscal Year', 'EST FY6'),
  EST_FY6: labelPair('6 Years After Next Estimated Fiscal Year', 'EST FY7'),
  EST_FY7: labelPair('7 Years After Next Estimated Fiscal Year', 'EST FY8'),
  EST_FY8: labelPair('8 Years After Next Estimated Fiscal Year', 'EST FY9'),
  EST_FY9: labelPair('9 Years After Next Estimated Fiscal Year', 'EST FY10'),
  DAY: labelPair('1 Day', '1D'),
  WEEK: labelPair('1 Week', '1W'),
  MONTH: labelPair('1 Month', '1M'),
  QUARTER: labelPair('3 Months', '3M'),
  SEMI_YEAR: labelPair('6 Months', '6M'),
  YTD: labelPair('Year to Date', 'YTD'),
  YEAR: labelPair('1 Year', '1Y'),
  CUMULATIVE: labelPair('Cumulative', 'Cum.'),
  AVERAGE: labelPair('Average', 'Avg'),
  MEDIAN: labelPair('Median', 'Med'),
  LOW: labelPair('Low', 'Low'),
  HIGH: labelPair('High', 'High'),
  PER_SHARE: labelPair('Per Share', 'PS'),
  SURPRISE_CHANGE: labelPair('Surprise Difference', '+/-'),
  SURPRISE_CHANGE_PCT: labelPair('Surprise %', '%'),
} as const;

/** The time frames of prices: "TF" and the frame. */
export const UlmDataTimeFrameLabels = {
  TF1D: labelPair('1-Day', '1D'),
  TF5D: labelPair('5-Days', '5D'),
  TF1W: labelPair('1-Week', '1W'),
  TF1M: labelPair('1-Month', '1M'),
  TF3M: labelPair('3-Months', '3M'),
  TF6M: labelPair('6-Months', '6M'),
  TFMTD: labelPair('Month-to-Date', 'MTD'),
  TFQTD: labelPair('Quarter-to-Date', 'QTD'),
  TFYTD: labelPair('Year-to-Date', 'YTD'),
  TF1Y: labelPair('1-Year', '1Y'),
  TF3Y: labelPair('3-Years', '3Y'),
  TF5Y: labelPair('5-Years', '5Y'),
  TF10Y: labelPair('10-Years', '10Y'),
  TF15Y: labelPair('15-Years', '15Y'),
  TF20Y: labelPair('20-Years', '20Y'),
  TFALL: labelPair('All Available Years', 'ALL'),
} as const;

/** Earlier closing prices, by the data key in capitals. */
export const UlmDataClosePriceLabels = {
  CP1D: labelPair('Closing Price 1-Day Ago', '1D Ago'),
  CP5D: labelPair('Closing Price 5-Days Ago', '5D Ago'),
  CP1W: labelPair('Closing Price 1-Week Ago', '1W Ago'),
  CP1M: labelPair('Closing Price 1-Month Ago', '1M Ago'),
  CP3M: labelPair('Closing Price 3-Months Ago', '3M Ago'),
  CP6M: labelPair('Closing Price 6-Months Ago', '6M Ago'),
  CPMTD: labelPair("Last Month's Closing Price", 'MTD Ago'),
  CPQTD: labelPair("Last Quarter's Closing Price", 'QTD Ago'),
  CPYTD: labelPair("Last Year's Closing Price", 'YTD Ago'),
  CP1Y: labelPair('Closing Price 1-Year Ago', '1Y Ago'),
  CP3Y: labelPair('Closing Price 3-Years Ago', '3Y Ago'),
  CP5Y: labelPair('Closing Price 5-Years Ago', '5Y Ago'),
  CP10Y: labelPair('Closing Price 10-Years Ago', '10Y Ago'),
} as const;

/** "chg1mPct_adj" becomes "1M". */
const removeTerms = (key: string) => key.replace(/cp|chg|_adj|CAGR|Pct/g, '').toUpperCase();

/** The labels of the time frame that a price's data key names, such as "cp1d_adj". */
export const getDataTimeFrameLabel = (key: string): PeriodLabelPair | null =>
  key.includes('All')
    ? UlmDataTimeFrameLabels.TFALL
    : ((UlmDataTimeFrameLabels as Record<string, PeriodLabelPair | undefined>)[
        `TF${removeTerms(key)}`
      ] ?? null);

/**
 * The check for "All" comes first because the table would give "All Available Years", and here the
 * short word is wanted: "chgAllPct_adj" gives "All". The lower-case "cpall" does not pass the
 * check, is reduced to "ALL" and finds the long form in the table. A key without a known frame,
 * such as "chg2023Pct", gives an empty string, never null, so the result can be put straight into
 * a longer label.
 */
export const getTimeFrameLabel = (key: string): string =>
  key.includes('All') ? 'All' : (getDataTimeFrameLabel(key)?.periodLabel ?? '');

/** Years of the calendar have a short label only: "chg2023Pct" gives "2023". */
export const getTimeFrameShortLabel = (key: string): string =>
  key.includes('All') ? 'All' : removeTerms(key);

/** 50, "Days" and "D" give "50 Days" and "50D". */
export const generateCustomPeriodLabel = (
  count: number,
  word: string,
  suffix: string,
): PeriodLabelPair => labelPair(`${count} ${word}`, `${count}${suffix}`);
