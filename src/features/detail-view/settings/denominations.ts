import i18n from '../../../core/texts';

/** The labels of the segments: millions, then billions. */
export const DENOMINATION_ITEMS: readonly string[] = [
  i18n.t('detailView:million'),
  i18n.t('detailView:billion'),
];
