import type { ValueOf } from '../types';

/** The groups of the news tab, in the order of the picker. Titles: "news:groups." and the value. */
export const NewsGroup = {
  TOP_NEWS: 'TOP_NEWS',
  GLOBAL_NEWS: 'GLOBAL_NEWS',
  CORPORATE_INDUSTRIES: 'CORPORATE_INDUSTRIES',
  INDUSTRIES: 'INDUSTRIES',
  MACRO: 'MACRO',
  WORLD_ECONOMY: 'WORLD_ECONOMY',
  NEWSLETTERS: 'NEWSLETTERS',
  ANALYST_CHANGES: 'ANALYST_CHANGES',
} as const;
export type NewsGroup = ValueOf<typeof NewsGroup>;

/**
 * The feeds of the groups, in the order of their tabs. Titles: "news:subGroups." and the value.
 * A member named like one of `MtnTopicsCode` is titled with that topic's label.
 */
export const NewsSubGroup = {
  TRENDING_NEWS: 'trending',
  LATEST_TOP_NEWS: 'latest',
  US_MARKETS: 'us-mkt',
  EUROPEAN_MARKETS: 'euro-mkt',
  ASIA_PACIFIC_MARKETS: 'asia-mkt',
  IPO: 'ipo',
  MRG: 'ma',
  SPIN: 'spin',
  BUYBACK: 'buyback',
  CONSUMERGOODS_CNGD: 'consumergoods_cngd',
  CONSUMERSERVICES_CNSR: 'consumerservices_cnsr',
  FINANCIALS_FINL: 'financials_finl',
  OILANDGAS_OILG: 'oilandgas_oilg',
  TECHNOLOGY_TNGY: 'technology_tngy',
  DEBT_MKT: 'debt',
  COMMODITIES: 'cmty',
  FX: 'fx',
  CRYPTO: 'crypto',
  UNITEDSTATES_USUS: 'unitedstates_usus',
  UNITEDKINGDOM_GRBR: 'unitedkingdom_grbr',
  JAPAN_TOKY: 'japan_toky',
  GERMANY_DEUT: 'germany_deut',
  CHINA_CHNA: 'china_chna',
  AUSTRALIA_SYDN: 'australia_sydn',
  NEWSLETTERS: 'newsletters',
  AC_INITIATES: 'ac-initiates',
  AC_UPGRADES: 'ac-upgrades',
  AC_DOWNGRADES: 'ac-downgrades',
  AC_OTHER: 'ac-other',
} as const;
export type NewsSubGroup = ValueOf<typeof NewsSubGroup>;
