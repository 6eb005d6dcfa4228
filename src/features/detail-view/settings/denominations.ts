import i18n from '../../../core/texts';
import { ValueUnitCurrencyFactorType } from '../catalogue/ValueUnitCurrencyFactorType';

/** The labels of the segments: millions, then billions. */
export const DENOMINATION_ITEMS: readonly string[] = [
  i18n.t('detailView:million'),
  i18n.t('detailView:billion'),
];

/** What is stored for each of them. */
export const DENOMINATION_VALUES = [
  ValueUnitCurrencyFactorType.MILLIONS,
  ValueUnitCurrencyFactorType.BILLIONS,
] as const;
