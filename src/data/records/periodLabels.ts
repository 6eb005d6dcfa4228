export interface PeriodLabelPair {
  periodLabel: string;
  /** For column heads and the rows of pickers. May be empty. */
  periodShortLabel: string;
}

const label = (periodLabel: string, periodShortLabel: string): PeriodLabelPair => ({
  periodLabel,
  periodShortLabel,
});

export const UlmPeriodLabels = {
  BLANK: null,
  CURRENT: label('Current', ''),
  INDICATED: label('Indicated', 'Ind'),
  LTM_SPECIAL: label('Trailing 12 Months *including special dividends', 'TTM'),
  LTM_PERIOD_ENDED: label('Last Reported Period LTM', 'LTM'),
  LTM: label('Last Twelve Months', 'LTM'),
  QUARTERLY: label('Quarter', 'FQ'),
  ANNUAL: label('Annual', 'FY'),
  DAILY: label('Daily', 'D'),
  WEEKLY: label('Weekly', 'W'),
  MONTHLY: label('Monthly', 'M'),
  QUARTERLYP: label('Quarterly', 'Q'),
  YEARLY: label('Yearly', 'Y'),
  NTM: label('Next Twelve Months', 'NTM'),
  // The names count the estimated years from 0, the labels from 1.
  EST_FY0: label('Next Estimated Fiscal Year', 'EST FY1'),
  EST_FY1: label('Year After Next Estimated Fiscal Year', 'EST FY2'),
  EST_FY2: label('2 Years After Next Estimated Fiscal Year', 'EST FY3'),
  EST_FY3: label('3 Years After Next Estimated Fiscal Year', 'EST FY4'),
  EST_FY4: label('4 Years After Next Estimated Fiscal Year', 'EST FY5'),
  EST_FY5: label('5 Years After Next Estimated Fiscal Year', 'EST FY6'),
  EST_FY6: label('6 Years After Next Estimated Fiscal Year', 'EST FY7'),
  EST_FY7: label('7 Years After Next Estimated Fiscal Year', 'EST FY8'),
  EST_FY8: label('8 Years After Next Estimated Fiscal Year', 'EST FY9'),
  EST_FY9: label('9 Years After Next Estimated Fiscal Year', 'EST FY10'),
  DAY: label('1 Day', '1D'),
  WEEK: label('1 Week', '1W'),
  MONTH: label('1 Month', '1M'),
  QUARTER: label('3 Months', '3M'),
  SEMI_YEAR: label('6 Months', '6M'),
  YTD: label('Year to Date', 'YTD'),
  YEAR: label('1 Year', '1Y'),
  CUMULATIVE: label('Cumulative', 'Cum.'),
  AVERAGE: label('Average', 'Avg'),
  MEDIAN: label('Median', 'Med'),
  LOW: label('Low', 'Low'),
  HIGH: label('High', 'High'),
  PER_SHARE: label('Per Share', 'PS'),
  SURPRISE_CHANGE: label('Surprise Difference', '+/-'),
  SURPRISE_CHANGE_PCT: label('Surprise %', '%'),
} as const;

/** The time frames of prices: "TF" and the frame. */
export const UlmDataTimeFrameLabels = {
  TF1D: label('1-Day', '1D'),
  TF5D: label('5-Days', '5D'),
  TF1W: label('1-Week', '1W'),
  TF1M: label('1-Month', '1M'),
  TF3M: label('3-Months', '3M'),
  TF6M: label('6-Months', '6M'),
  TFMTD: label('Month-to-Date', 'MTD'),
  TFQTD: label('Quarter-to-Date', 'QTD'),
  TFYTD: label('Year-to-Date', 'YTD'),
  TF1Y: label('1-Year', '1Y'),
  TF3Y: label('3-Years', '3Y'),
  TF5Y: label('5-Years', '5Y'),
  TF10Y: label('10-Years', '10Y'),
  TF15Y: label('15-Years', '15Y'),
  TF20Y: label('20-Years', '20Y'),
  TFALL: label('All Available Years', 'ALL'),
} as const;

/** Earlier closing prices, by the data key in capitals. */
export const UlmDataClosePriceLabels = {
  CP1D: label('Closing Price 1-Day Ago', '1D Ago'),
  CP5D: label('Closing Price 5-Days Ago', '5D Ago'),
  CP1W: label('Closing Price 1-Week Ago', '1W Ago'),
  CP1M: label('Closing Price 1-Month Ago', '1M Ago'),
  CP3M: label('Closing Price 3-Months Ago', '3M Ago'),
  CP6M: label('Closing Price 6-Months Ago', '6M Ago'),
  CPMTD: label("Last Month's Closing Price", 'MTD Ago'),
  CPQTD: label("Last Quarter's Closing Price", 'QTD Ago'),
  CPYTD: label("Last Year's Closing Price", 'YTD Ago'),
  CP1Y: label('Closing Price 1-Year Ago', '1Y Ago'),
  CP3Y: label('Closing Price 3-Years Ago', '3Y Ago'),
  CP5Y: label('Closing Price 5-Years Ago', '5Y Ago'),
  CP10Y: label('Closing Price 10-Years Ago', '10Y Ago'),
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
): PeriodLabelPair => label(`${count} ${word}`, `${count}${suffix}`);
