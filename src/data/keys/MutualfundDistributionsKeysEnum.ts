/** Distributions of a mutual fund. */
export const MutualfundDistributionsKeysEnum = {
  MF_DISTRIBUTIONS: 'mf_distributions',
  MF_DISTRIBUTIONS_CAP_GAIN: 'mf_cap_gain',
  MF_DISTRIBUTIONS_INCOME: 'mf_income',
  MF_DISTRIBUTIONS_FOREIGN_TAX_CREDIT: 'mf_foreign_tax_credit',
  MF_REPAYMENT_CATEGORY: 'mf_repayment_category',
  MF_DISTRIBUTIONS_SUMMARY: 'mf_distributions-summary',
  MF_DISTRIBUTIONS_CAP_GAIN_SUMMARY: 'mf_cap_gain-summary',
  MF_DISTRIBUTIONS_INCOME_SUMMARY: 'mf_income-summary',
  MF_DISTRIBUTIONS_FOREIGN_TAX_CREDIT_SUMMARY: 'mf_foreign_tax_credit-summary',
  MF_REPAYMENT_CATEGORY_SUMMARY: 'mf_repayment_category-summary',
} as const;
