/** The live quote. The quote stream writes under these keys. */
export const CommonMarketPriceKeysEnum = {
  LAST_PRICE: 'p_l',
  LAST_PRICE_CURR: 'p_l_curr',
  BASE_PRICE: 'p_b',
  LAST_UPDATED: 'p_lupd',
  AVG_VOLUME: 'avol',
  AVG_VOLUME_10D: 'avol_10d',
  VOLUME: 'vol',
  PRE_PRICE: 'pre_p',
  POST_PRICE: 'post_p',
  PRE_VOLUME: 'pre_vol',
  PRE_AVG_VOLUME: 'pre_avol',
  POST_AVG_VOLUME: 'post_avol',
  POST_VOLUME: 'post_vol',
  MARKET_STATE: 'mar_state',
} as const;
