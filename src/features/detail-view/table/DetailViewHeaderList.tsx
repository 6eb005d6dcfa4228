import { memo } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { useDispatch } from 'react-redux';
import { WatchlistColumnSortingOrder } from '../../../core/model/appTypes';
import { CommonDataKey } from '../../../data/keys/CommonDataKey';
import { useSteadyCallback } from '../../../design/hooks/useSteadyCallback';
import { DetailViewHeaderCell, HeaderUnderline } from '../cells/DetailViewHeaderCell';
import {
  watchlistsColumnsConfigActionCreators as actions,
  type WatchlistColumnsConfig,
} from '../watchlistsColumnsConfigSlice';
import { HEADER_LIST_ID, type SharedOffset, SidewaysList } from './SidewaysList';
import { getDetailViewHeaderListData } from './tableColumns';

interface DetailViewHeaderListProps {
  config: WatchlistColumnsConfig | undefined;
  offset: SharedOffset;
  /** That of the sections below, from which a browser's scroll bar may take some. */
  width: number | undefined;
}

const { ASC, DESC } = WatchlistColumnSortingOrder;

/** The row of headers. A press sorts by its column: ascending, descending, not at all. */
export const DetailViewHeaderList = memo(({ config, offset, width }: DetailViewHeaderListProps) => {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const getOrder = (columnKey: string) =>
    config?.sorted?.columnKey === columnKey ? config.sorted.order : undefined;
  const setSorted = useSteadyCallback((columnKey: string) => {
    if (!config) return;
    const { watchlistId } = config;
    const order = getOrder(columnKey);
    dispatch(
      order === DESC
        ? actions.removeWatchlistColumnConfigSorting({ watchlistId })
        : actions.setWatchlistColumnConfigSorting({
            watchlistId,
            columnKey,
            order: order === ASC ? DESC : ASC,
          }),
    );
  });
  return (
    <View style={{ flexDirection: 'row', width }}>
      <DetailViewHeaderCell
        columnKey={CommonDataKey.TICKER}
        isUnderline
        label={t('detailView:ticker')}
        setSorted={setSorted}
        sortedOrder={getOrder(CommonDataKey.TICKER)}
      />
      <SidewaysList id={HEADER_LIST_ID} offset={offset}>
        {getDetailViewHeaderListData(config).map(item => (
          <DetailViewHeaderCell
            key={item.columnKey}
            {...item}
            setSorted={setSorted}
            sortedOrder={getOrder(item.columnKey)}
          />
        ))}
        <HeaderUnderline />
      </SidewaysList>
    </View>
  );
});
DetailViewHeaderList.displayName = 'DetailViewHeaderList';
