import type { ValueOf } from '../../core/model/types';
import { CommonPriceKeysEnum } from '../keys/CommonPriceKeysEnum';

/** The kinds of id that a keys request may name; the answer groups its records by them. */
export const IdentifierRequestType = {
  ULX: 'ULX',
  IDENTIFIER: 'identifier',
  HOLDINGS: 'holdings',
  SYMBOL: 'symbol',
} as const;
export type IdentifierRequestType = ValueOf<typeof IdentifierRequestType>;

export const KeyRequestPeriod = {
  ANNUAL: 'annual',
  QUARTERLY: 'quarterly',
  LTM: 'LTM',
} as const;
export type KeyRequestPeriod = ValueOf<typeof KeyRequestPeriod>;

export const KeyRequestPriceFormat = {
  UNADJUSTED: 'standard',
  ADJUSTED: 'adj',
  BOTH: 'both',
} as const;
export type KeyRequestPriceFormat = ValueOf<typeof KeyRequestPriceFormat>;

/** Fiscal periods counted from the latest report: FY0 and FQ0 are the nearest ones. */
export const KeyRequestRelativePeriod = {
  ALL: 'all',
  FY0: 'fy0',
  FY1: 'fy1',
  FY2: 'fy2',
  FY3: 'fy3',
  FY4: 'fy4',
  FY5: 'fy5',
  FY6: 'fy6',
  FY7: 'fy7',
  FY8: 'fy8',
  FY9: 'fy9',
  FQ0: 'fq0',
  FQ1: 'fq1',
  FQ2: 'fq2',
  FQ3: 'fq3',
  FQ4: 'fq4',
  FQ5: 'fq5',
  FQ6: 'fq6',
  FQ7: 'fq7',
  FQ8: 'fq8',
  FQ9: 'fq9',
  FQ10: 'fq10',
  FQ11: 'fq11',
} as const;
export type KeyRequestRelativePeriod = ValueOf<typeof KeyRequestRelativePeriod>;

export const relativePeriodsList: readonly KeyRequestRelativePeriod[] =
  Object.values(KeyRequestRelativePeriod);

/** Read by position, in step with lists of period labels: the order is part of the meaning. */
export const KeyRequestRelativePeriodWithoutAll: readonly Exclude<
  KeyRequestRelativePeriod,
  'all'
>[] = relativePeriodsList.filter(period => period !== KeyRequestRelativePeriod.ALL);

/** Keys that stand in resources but are never requested. */
export const VirtualKeyApiEnum = { WEIGHT: 'weight' } as const;
export type VirtualKeyApiEnum = ValueOf<typeof VirtualKeyApiEnum>;

export interface KeyRequestParams {
  readonly period?: KeyRequestPeriod;
  readonly relativePeriod?: KeyRequestRelativePeriod;
  readonly priceFormat?: KeyRequestPriceFormat;
  /** "YYYY-MM-DD" */
  readonly date?: string;
}

/**
 * One requested key. The answer names its value by the alias, so a request with `params` always
 * carries one: without it, it would share the field of the plain key.
 */
export interface KeyRequestDTO {
  readonly key: string;
  readonly alias?: string;
  readonly params?: KeyRequestParams;
}

const { CLOSE_PRICE_CUSTOM } = CommonPriceKeysEnum;

// The aliases join registry, rows, saved columns and service: another text here disconnects
// a screen from its data without any error.

export const getDataPeriodAliasKey = (key: string, period: KeyRequestPeriod) => `${key}-${period}`;

export const getRelativePeriodAliasKey = (key: string, relativePeriod: KeyRequestRelativePeriod) =>
  `${key}_rp_${relativePeriod}`;

export const getDataPeriodKeyItem = (key: string, period: KeyRequestPeriod): KeyRequestDTO => ({
  key,
  alias: getDataPeriodAliasKey(key, period),
  params: { period },
});

export const getDataRPeriodKeyItem = (
  key: string,
  relativePeriod: KeyRequestRelativePeriod,
): KeyRequestDTO => ({
  key,
  alias: getRelativePeriodAliasKey(key, relativePeriod),
  params: { relativePeriod },
});

export const getAdjDataKeyItem = (key: string): KeyRequestDTO => ({
  key,
  alias: `${key}_adj`,
  params: { priceFormat: KeyRequestPriceFormat.ADJUSTED },
});

/** The close on a day ("YYYY-MM-DD"). */
export const getCustomPriceDataKeyItem = (date: string): KeyRequestDTO => ({
  key: CLOSE_PRICE_CUSTOM,
  params: { date },
  alias: `${CLOSE_PRICE_CUSTOM}_${date}`,
});

export const getCustomAdjPriceDataKeyItem = (date: string): KeyRequestDTO => ({
  key: CLOSE_PRICE_CUSTOM,
  params: { priceFormat: KeyRequestPriceFormat.ADJUSTED, date },
  alias: `${CLOSE_PRICE_CUSTOM}_${date}_adj`,
});

export const getDataKeyItem = (key: string | KeyRequestDTO): KeyRequestDTO =>
  typeof key === 'string' ? { key } : key;

const PERIOD_ALIAS = new RegExp(`(.*)-(${Object.values(KeyRequestPeriod).join('|')})$`);
const RELATIVE_PERIOD_ALIAS = new RegExp(`(.*)_rp_(${relativePeriodsList.join('|')})$`);

/** The request that an alias stands for; any other text comes back as it is. */
export const parseDataPeriodAliasKey = (alias: string): string | KeyRequestDTO => {
  const match = PERIOD_ALIAS.exec(alias);
  return match ? { key: match[1], alias, params: { period: match[2] as KeyRequestPeriod } } : alias;
};

/** The request that an alias stands for; any other text comes back as it is. */
export const parseRelativeDataPeriodAliasKey = (alias: string): string | KeyRequestDTO => {
  const match = RELATIVE_PERIOD_ALIAS.exec(alias);
  return match
    ? { key: match[1], alias, params: { relativePeriod: match[2] as KeyRequestRelativePeriod } }
    : alias;
};
