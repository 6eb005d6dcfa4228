/** Reported series of an ETF. */
export const EtfReportedFinancialKeysEnum = {
  ETF_NAV: 'f_nav',
  ETF_FLOW_DAILY: 'f_flow',
  ETF_AUM: 'f_aum',
  ETF_SHRS: 'f_etfshrs',
} as const;
