/** Figures that the app computes from reported ones. */
export const PredefinedFormulaKeysEnum = {
  FCF_VALUE: 'pf_fcf',
  FCF_SHARE: 'pf_fcf_shr',
  GP_SHARE: 'pf_gp_shr',
  TOTAL_DEBT_EX_LEASES: 'pf_t_debt_ex_lease',
  SHORT_DEBT: 'pf_st_debt',
  // Includes the leases, whatever the value says; so does the next one.
  LT_DEBT_INCLUDING_LEASES: 'pf_lt_debt_ex_lease',
  ST_DEBT_INCLUDING_LEASES: 'pf_st_debt_ex_lease',
} as const;
