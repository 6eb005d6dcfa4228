/** Dividend facts. */
export const DividendsKeysEnum = {
  DIV_AMT_INDICATED: 'f_dy',
  DIV_AMT_LTM: 'div_amt_ltm',
  DIV_AMT: 'div_amt',
  DIV_LAST_EXDATE: 'div_exdate',
  DIV_LAST_PAYDATE: 'div_paydate',
  DIV_LAST_RECORDDATE: 'div_recorddate',
  DIV_LAST_ANNOUNCEDATE: 'div_announcedate',
  DIV_LAST_REPORTED_CURRENCY_CODE: 'div_currency_code',
  DIV_LAST_FREQUENCY: 'div_freq',
  DIV_CONSECUTIVE_YEARS: 'div_streak',
} as const;

/** Dividend series, for graphs. */
export const DividendsKeysGraphEnum = {
  DIV_AMT: 'f_div_amt',
  DIV_ALL_RECORDS: 'f_div_all_records',
  DIV_YIELD_LTM: 'f_div_yield_ltm',
  DIV_YIELD_NTM: 'f_div_yield_ntm',
  DIV_YIELD_INDICATED: 'f_dy',
} as const;
