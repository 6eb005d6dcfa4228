import { useMemo, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { SectionList, View } from 'react-native';
import { connect } from 'react-redux';
import { animateLayout } from '../../../core/platform/animateLayout';
import { isIOS } from '../../../core/platform/device';
import { useTheme } from '../../../design/hooks/useTheme';
import { Flex } from '../../../design/layout/Flex';
import { EmptyState } from '../../../design/messages/EmptyState';
import { SelectorRow } from '../../../design/selectors/SelectorRow';
import { InputSlideUp } from '../../../design/slideUp/InputSlideUp';
import { UIBlankSpace } from '../../../design/slideUp/UIBlankSpace';
import { TextLabel } from '../../../design/text/TextLabel';
import type { ThemeColors } from '../../../design/theme/colors';
import { watchlistsColumnsConfigActionCreators } from '../watchlistsColumnsConfigSlice';
import type { CurrencyItem } from './currencies';
import { type CurrencySection, getCurrencySections } from './getCurrencySections';
import { getViewModel, type SettingsViewModel } from './settingsViewModel';

interface SlideUpCurrencyFilterProps extends SettingsViewModel {
  showModal: boolean;
  closeModal: () => void;
  setCurrency: (choice: { currency: string; watchlistId: string }) => void;
}

const getStyles = (colors: ThemeColors) => ({
  sectionHeader: { backgroundColor: colors['primary-background'] },
});

const list = { flex: 1 };
const gap = { height: 8 };
const Gap = () => <View style={gap} />;
const getKey = ({ value }: CurrencyItem) => value;

export const SlideUpCurrencyFilterComponent = ({
  showModal,
  closeModal,
  currentWatchlistId: watchlistId,
  currency,
  setCurrency,
}: SlideUpCurrencyFilterProps) => {
  const { t } = useTranslation();
  const { styles, theme } = useTheme(getStyles);
  const [searchText, setSearchText] = useState('');
  const sections = useMemo(() => getCurrencySections(searchText), [searchText]);

  const search = (text: string) => {
    if (isIOS) animateLayout();
    setSearchText(text);
  };
  const choose = ({ value }: CurrencyItem) => {
    if (isIOS) animateLayout();
    if (watchlistId) setCurrency({ currency: value, watchlistId });
  };
  const cancel = () => {
    setSearchText('');
    closeModal();
  };

  return (
    <InputSlideUp
      inputConfig={{
        autoCorrect: false,
        onChangeText: search,
        placeholder: t('detailView:search_placeholder'),
        value: searchText,
      }}
      isVisible={showModal}
      onCancel={cancel}
      onDonePress={closeModal}
    >
      {sections.length === 0 ? (
        <EmptyState
          icon="faSolidMagnifyingGlass"
          title={t('search:empty_message', { value: searchText })}
        />
      ) : (
        <SectionList<CurrencyItem, CurrencySection>
          // The results of a new search begin at the top.
          key={searchText}
          ItemSeparatorComponent={Gap}
          ListFooterComponent={UIBlankSpace}
          aria-label={t('detailView:currency')}
          extraData={currency}
          initialNumToRender={20}
          keyExtractor={getKey}
          keyboardShouldPersistTaps="handled"
          renderItem={({ item }) => (
            <SelectorRow
              active={item.value === currency}
              backgroundColor={theme.colors['primary-backdrop']}
              label={item.label}
              onPress={() => choose(item)}
              padding={[0, 16]}
            />
          )}
          renderSectionHeader={({ section }) => (
            <Flex alignItems="flex-start" padding={[16, 16, 8, 16]} style={styles.sectionHeader}>
              <TextLabel fontWeight="Medium" role="heading" size="L" textTheme="Placeholder">
                {section.title}
              </TextLabel>
            </Flex>
          )}
          role="radiogroup"
          sections={sections}
          style={list}
        />
      )}
    </InputSlideUp>
  );
};

export const SlideUpCurrencyFilter = connect(getViewModel, {
  setCurrency: watchlistsColumnsConfigActionCreators.setWatchlistColumnConfigCurrency,
})(SlideUpCurrencyFilterComponent);
