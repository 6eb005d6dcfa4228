import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { View, type ViewStyle } from 'react-native';
import { connect } from 'react-redux';
import { goToScreen } from '../../../core/navigation/navigator';
import { WatchlistsStackRoutes } from '../../../core/navigation/routes';
import { useScreenHeader } from '../../../design/header/ScreenHeader';
import { useTheme } from '../../../design/hooks/useTheme';
import { LinkRow } from '../../../design/settings/LinkRow';
import { SegmentedSettingsRow } from '../../../design/settings/SegmentedSettingsRow';
import { SettingsSection } from '../../../design/settings/SettingsSection';
import type { ThemeColors } from '../../../design/theme/colors';
import { ValueUnitCurrencyFactorType } from '../catalogue/ValueUnitCurrencyFactorType';
import { watchlistsColumnsConfigActionCreators } from '../watchlistsColumnsConfigSlice';
import { DENOMINATION_ITEMS, DENOMINATION_VALUES } from './denominations';
import { getViewModel, type SettingsViewModel } from './settingsViewModel';
import { SlideUpCurrencyFilter } from './SlideUpCurrencyFilter';

interface DetailViewSettingsProps extends SettingsViewModel {
  setWatchlistCurrencyDenomination: (choice: {
    watchlistId: string;
    denomination: ValueUnitCurrencyFactorType;
  }) => void;
}

const getStyles = (colors: ThemeColors) => ({
  screen: {
    flex: 1,
    paddingTop: 8,
    backgroundColor: colors['primary-backdrop'],
  } satisfies ViewStyle,
});

export const DetailViewSettingsComponent = ({
  currentWatchlistId: watchlistId,
  currency,
  currencyDenomination,
  setWatchlistCurrencyDenomination,
}: DetailViewSettingsProps) => {
  const { t } = useTranslation();
  const { styles } = useTheme(getStyles);
  const [isPickerVisible, setPickerVisible] = useState(false);
  useScreenHeader({ theme: 'Primary', title: t('detailView:header_title_detail_view_settings') });

  const chooseDenomination = (index: number) => {
    if (!watchlistId) return;
    setWatchlistCurrencyDenomination({ watchlistId, denomination: DENOMINATION_VALUES[index] });
  };
  return (
    <View style={styles.screen}>
      <SettingsSection>
        <LinkRow
          label={t('detailView:columns')}
          leftIcon="faRegularTableColumns"
          onPress={goToScreen(WatchlistsStackRoutes.DetailViewCurrentSelection)}
        />
      </SettingsSection>
      <SettingsSection>
        <LinkRow
          label={t('detailView:currency')}
          leftIcon="faRegularCircleDollar"
          leftText={currency}
          onPress={() => setPickerVisible(true)}
        />
        <SegmentedSettingsRow
          data={DENOMINATION_ITEMS}
          label={t('detailView:denomination')}
          onSegmentedPress={chooseDenomination}
          segmentedSelectedIndex={
            currencyDenomination === ValueUnitCurrencyFactorType.BILLIONS ? 1 : 0
          }
        />
      </SettingsSection>
      <SlideUpCurrencyFilter
        closeModal={() => setPickerVisible(false)}
        showModal={isPickerVisible}
      />
    </View>
  );
};

export const DetailViewSettings = connect(getViewModel, {
  setWatchlistCurrencyDenomination:
    watchlistsColumnsConfigActionCreators.setWatchlistColumnConfigCurrencyDenomination,
})(DetailViewSettingsComponent);
