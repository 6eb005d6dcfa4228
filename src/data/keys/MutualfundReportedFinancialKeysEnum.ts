/** Reported series of a mutual fund. */
export const MutualfundReportedFinancialKeysEnum = {
  MF_ROLLING_PERF: 'f_rperf',
  MF_TNA: 'f_tna',
  MF_TNA_PERCENT: 'f_tnap',
  MF_TNA_CHANGE: 'f_tnach',
  MF_RET: 'f_mret',
  MF_FLOW: 'f_mflow',
  MF_NAV: 'f_nav',
} as const;
