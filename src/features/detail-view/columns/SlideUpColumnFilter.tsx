import { useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { connect } from 'react-redux';
import { animateLayout } from '../../../core/platform/animateLayout';
import { isIOS } from '../../../core/platform/device';
import { useSteadyCallback } from '../../../design/hooks/useSteadyCallback';
import type { PopupHandle } from '../../../design/overlay/Popup';
import { InputSlideUp } from '../../../design/slideUp/InputSlideUp';
import { ToastPopup } from '../../../design/toast/ToastPopup';
import { CAROUSEL_COLUMN_GROUPS, COLUMN_LIMIT } from '../catalogue/columnGroups';
import type {
  UlmDataSourceEntry,
  UlmDataSourceItem,
  UlmDataSourceSubItem,
} from '../catalogue/dataSourceItems';
import { watchlistsColumnsConfigActionCreators } from '../watchlistsColumnsConfigSlice';
import { ColumnFilterList } from './ColumnFilterList';
import { ColumnFilterListHeader } from './ColumnFilterListHeader';
import { type ColumnsViewModel, getViewModel } from './columnsViewModel';
import { getNewColumn, getPeriodGroup } from './pickerEntries';

interface SlideUpColumnFilterProps extends ColumnsViewModel {
  showModal: boolean;
  closeModal: () => void;
  onAdd: (change: { watchlistId: string; newColumn: UlmDataSourceSubItem }) => void;
  onRemove: (change: { watchlistId: string; deleteColumnId: string }) => void;
}

/** The column picker. Its tab, open period group and search text outlast a closing. */
export const SlideUpColumnFilterComponent = ({
  showModal,
  closeModal,
  currentWatchlistsId: watchlistId,
  watchlistColumns,
  onAdd,
  onRemove,
}: SlideUpColumnFilterProps) => {
  const { t } = useTranslation();
  const [group, setGroup] = useState(CAROUSEL_COLUMN_GROUPS[0].key);
  const [periodGroup, setPeriodGroup] = useState<UlmDataSourceItem>();
  const [searchString, setSearchString] = useState('');
  const limitToast = useRef<PopupHandle>(null);

  const search = (text: string) => {
    if (isIOS) animateLayout();
    setSearchString(text);
  };
  const showPeriods = (item: UlmDataSourceItem | undefined) => {
    if (isIOS) animateLayout();
    setPeriodGroup(item);
  };

  const press = useSteadyCallback((entry: UlmDataSourceEntry) => {
    const item = getPeriodGroup(entry);
    if (item) {
      showPeriods(item);
    } else if (watchlistColumns.some(({ key }) => key === entry.key)) {
      onRemove({ watchlistId, deleteColumnId: entry.key });
    } else if (watchlistColumns.length >= COLUMN_LIMIT) {
      limitToast.current?.show();
    } else {
      onAdd({ watchlistId, newColumn: getNewColumn(entry) });
    }
  });

  return (
    <InputSlideUp
      backStateConfig={
        periodGroup && {
          subGroupLabel: periodGroup.label,
          onBackPress: () => showPeriods(undefined),
        }
      }
      inputConfig={{
        autoCapitalize: 'none',
        autoCorrect: false,
        onChangeText: search,
        placeholder: t('detailView:input_placeholder'),
        value: searchString,
      }}
      isVisible={showModal}
      onCancel={closeModal}
      onDonePress={closeModal}
    >
      <ColumnFilterListHeader
        handleOnSelectGroup={chosen => {
          setGroup(chosen);
          setPeriodGroup(undefined);
        }}
        searchString={searchString}
        selectedColumnCount={watchlistColumns.length}
        selectedGroup={group}
      />
      <ColumnFilterList
        columns={watchlistColumns}
        group={group}
        onPress={press}
        periodGroup={periodGroup}
        searchString={searchString}
      />
      {/* The app's own toast would lie under the sheet. */}
      <ToastPopup ref={limitToast} message={t('detailView:limit_reached_toast_message')} />
    </InputSlideUp>
  );
};

export const SlideUpColumnFilter = connect(getViewModel, {
  onAdd: watchlistsColumnsConfigActionCreators.addWatchlistColumn,
  onRemove: watchlistsColumnsConfigActionCreators.deleteWatchlistColumn,
})(SlideUpColumnFilterComponent);
