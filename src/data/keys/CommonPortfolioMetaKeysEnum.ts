/** Portfolio facts. */
export const CommonPortfolioMetaKeysEnum = {
  NET_EXP_RATIO: 'net_exp_ratio',
} as const;
