/** Implied market capitalisation and share counts. */
export const EquityImpliedMarketcapKeysEnum = {
  IMKT: 'f_imkt',
  ISO: 'f_iso',
  IDSO: 'f_idso',
  IDMKT: 'f_idmkt',
  IDSEX: 'f_idsex',
  IDMKTEX: 'f_idmktex',
} as const;
