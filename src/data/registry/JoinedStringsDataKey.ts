/** Texts that are joined from several others. */
export const JoinedStringsDataKey = {
  COMPANY_HEADQUARTERS: 'COMPANY_HEADQUARTERS',
  SECTOR_INDUSTRY: 'SECTOR_INDUSTRY',
  // Nothing provides this one.
  TODAY_PRICE_RANGE: 'TODAY_PRICE_RANGE',
  MUTUAL_FUND_ASSET_GEO_TYPE: 'MUTUAL_FUND_ASSET_GEO_TYPE',
} as const;
