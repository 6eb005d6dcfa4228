/** Historical prices of a mutual fund. */
export const MutualfundHistoricalPriceKeysEnum = {
  MF_P_NAV: 'f_pnav',
  MF_P_MID: 'f_pmid',
} as const;
