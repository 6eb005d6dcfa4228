/** Facts of the last dividend. */
export const DividendDataKey = {
  // Nothing provides this one.
  DIV_AMT_NTM: 'div_amt_ntm',
  DIV_LAST_EXDATE: 'div_exdate',
  DIV_LAST_PAYDATE: 'div_paydate',
  DIV_LAST_RECORDDATE: 'div_recorddate',
  DIV_LAST_ANNOUNCEDATE: 'div_announcedate',
  DIV_LAST_REPORTED_CURRENCY_CODE: 'div_currency_code',
  DIV_LAST_REPORTED_DIV_AMT: 'div_rpt_amt',
  DIV_LAST_FREQUENCY: 'div_freq',
  DIV_LAST_DESCRIPTION: 'div_desc',
  DIV_LAST_SUPPLEMENTAL: 'div_suppl',
} as const;
