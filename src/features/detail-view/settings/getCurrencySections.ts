import i18n from '../../../core/texts';
import { filterDataSource } from '../catalogue/getListData';
import { currencies, type CurrencyItem, SUGGESTED_CURRENCIES } from './currencies';

export interface CurrencySection {
  title: string;
  data: CurrencyItem[];
}

const isSuggested = ({ value }: CurrencyItem) => SUGGESTED_CURRENCIES.includes(value);

/** What the picker lists. No section at all when the search finds nothing. */
export const getCurrencySections = (searchText: string): CurrencySection[] => {
  if (searchText) {
    const data = currencies.filter(({ label }) => filterDataSource(label, searchText));
    return data.length > 0 ? [{ title: i18n.t('detailView:search_results'), data }] : [];
  }
  return [
    { title: i18n.t('detailView:suggested_currencies'), data: currencies.filter(isSuggested) },
    {
      title: i18n.t('detailView:all_currencies'),
      data: currencies.filter(item => !isSuggested(item)),
    },
  ];
};
