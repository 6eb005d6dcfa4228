import { useTranslation } from 'react-i18next';
import type { Category } from '../../core/model/category';
import { SelectorListModal } from '../../design/slideUp/SelectorListModal';
import { SlideUpHeader } from '../../design/slideUp/SlideUpHeader';
import { FILTER_CATEGORIES } from './tickerSearchResult';

interface CategoryFilterProps {
  isVisible: boolean;
  setVisible: (isVisible: boolean) => void;
  category?: Category;
  onChangeCategory: (category?: Category) => void;
}

/** Chooses one kind of security, or all. */
export const CategoryFilter = ({
  isVisible,
  setVisible,
  category,
  onChangeCategory,
}: CategoryFilterProps) => {
  const { t } = useTranslation();
  const choices = [
    { id: '', label: t('search:all') },
    ...FILTER_CATEGORIES.map(id => ({ id, label: t(`search:categories.${id}`) })),
  ];
  return (
    <SelectorListModal
      activeItem={choices.find(({ id }) => id === (category ?? ''))}
      data={choices}
      isVisible={isVisible}
      onSelectItem={({ id }) => {
        onChangeCategory((id || undefined) as Category | undefined);
        setVisible(false);
      }}
      visibilitySetter={setVisible}
    >
      <SlideUpHeader
        buttonLabel={t('common:close')}
        onPressHeaderButton={() => setVisible(false)}
        title={t('search:apply_filter')}
      />
    </SelectorListModal>
  );
};
