import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { View, type ViewStyle } from 'react-native';
import { connect } from 'react-redux';
import { useScreenHeader } from '../../../design/header/ScreenHeader';
import { useTheme } from '../../../design/hooks/useTheme';
import type { ThemeColors } from '../../../design/theme/colors';
import type { UlmDataSourceSubItem } from '../catalogue/dataSourceItems';
import { watchlistsColumnsConfigActionCreators } from '../watchlistsColumnsConfigSlice';
import { type ColumnsViewModel, getViewModel } from './columnsViewModel';
import { CurrentSelectionList } from './CurrentSelectionList';
import { getColumnsConfigData, getCurrentSelectionRows } from './currentSelectionRows';
import { HeaderCount } from './HeaderCount';
import { SlideUpColumnFilter } from './SlideUpColumnFilter';

interface DetailViewCurrentSelectionProps extends ColumnsViewModel {
  updateWatchlistColumns: (change: {
    watchlistId: string;
    columns: readonly UlmDataSourceSubItem[];
  }) => void;
}

const getStyles = (colors: ThemeColors) => ({
  screen: { flex: 1, backgroundColor: colors['primary-background'] } satisfies ViewStyle,
});

const CurrentSelection = ({
  currentWatchlistsId: watchlistId,
  watchlistColumns,
  updateWatchlistColumns,
}: DetailViewCurrentSelectionProps) => {
  const { t } = useTranslation();
  const { styles } = useTheme(getStyles);
  const [rows, setRows] = useState(() => getCurrentSelectionRows(watchlistColumns));
  const [isPickerShown, setPickerShown] = useState(false);
  useScreenHeader({
    theme: 'Primary',
    title: t('detailView:header_title_current_selection'),
    rightIcons: [
      {
        iconName: 'faRegularPlus',
        label: t('accessibility:add'),
        onPress: () => setPickerShown(true),
      },
    ],
  });

  const closePicker = () => {
    setPickerShown(false);
    setRows(getCurrentSelectionRows(watchlistColumns));
  };

  return (
    <View style={styles.screen}>
      <HeaderCount numberWatchlistSelectedColumns={watchlistColumns.length} />
      <CurrentSelectionList
        // Not in an effect on the rows: that would write old rows over what the picker added.
        onChange={changed => {
          setRows(changed);
          updateWatchlistColumns({ watchlistId, columns: getColumnsConfigData(changed) });
        }}
        rows={rows}
      />
      <SlideUpColumnFilter closeModal={closePicker} showModal={isPickerShown} />
    </View>
  );
};

/** Begins anew when another watchlist becomes current, which must not get the rows of this one. */
export const DetailViewCurrentSelectionComponent = (props: DetailViewCurrentSelectionProps) => (
  <CurrentSelection key={props.currentWatchlistsId} {...props} />
);

export const DetailViewCurrentSelection = connect(getViewModel, {
  updateWatchlistColumns: watchlistsColumnsConfigActionCreators.updateWatchlistColumns,
})(DetailViewCurrentSelectionComponent);
