/** Market capitalisation, enterprise value, shares outstanding. */
export const EquityMarketcapFinancialKeysEnum = {
  MKT: 'f_mkt',
  MKT_EX: 'f_mktex',
  TRUE_MARKETCAP: 'f_tmkt',
  TRUE_MARKETCAP_NATIVE_CURRENCY: 'f_ntmkt',
  EV: 'f_ev',
  SO: 'f_so',
  PRICE: 'f_pts_px',
} as const;
