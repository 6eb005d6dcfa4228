/** The quote of a trading session as one record: price, change and volume. */
export const MarketDataKey = {
  PRE_MARKET_OBJ: 'preMarket',
  POST_MARKET_OBJ: 'postMarket',
  EXTENDED_MARKET_OBJ: 'extMarket',
  MARKET_OBJ: 'market',
  // Nothing provides the last two.
  PRE_MARKET_PRICE: 'pre-market-price',
  POST_MARKET_PRICE: 'post-market-price',
} as const;
