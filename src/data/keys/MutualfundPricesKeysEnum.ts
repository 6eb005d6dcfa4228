/** Price types of a mutual fund. */
export const MutualfundPricesKeysEnum = {
  MF_PRICES_NAV: 'mf_prices_nav',
  MF_PRICES_OFFER: 'mf_prices_offer',
  MF_PRICES_MID: 'mf_prices_mid',
  MF_PRICES_ADJUSTMENT: 'mf_prices_adjustment',
  MF_PRICES_ACCRUAL: 'mf_prices_accrual',
  MF_PRICES_ACCRUAL_RUNNING_TOTAL: 'mf_prices_accrual_running_total',
} as const;
