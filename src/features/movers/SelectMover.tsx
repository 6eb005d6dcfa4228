import { useCallback, useEffect, useMemo } from 'react';
import { useTranslation } from 'react-i18next';
import { SectionList, View, type ViewStyle } from 'react-native';
import { connect, useSelector } from 'react-redux';
import { createSelector } from 'reselect';
import { navigate } from '../../core/navigation/navigator';
import { MoversStackRoutes } from '../../core/navigation/routes';
import { type ActiveItem, appActionCreators } from '../../core/store/appSlice';
import { getWatchlists, type RootState } from '../../core/store/rootState';
import { areRecordsMissing, type UserRecords } from '../../core/store/userRecords';
import { useScreenHeader } from '../../design/header/ScreenHeader';
import { useTheme } from '../../design/hooks/useTheme';
import { Flex } from '../../design/layout/Flex';
import { ListGap } from '../../design/messages/ListGap';
import { LoadGate } from '../../design/messages/LoadGate';
import { PullToRefresh } from '../../design/refresh/PullToRefresh';
import { useResetListKey } from '../../design/refresh/useResetListKey';
import { SelectorRow } from '../../design/selectors/SelectorRow';
import { UIBlankSpace } from '../../design/slideUp/UIBlankSpace';
import { TextLabel } from '../../design/text/TextLabel';
import type { ThemeColors } from '../../design/theme/colors';
import { majorEquityIndices } from '../markets/marketLists';
import { getWatchlistItems } from '../watchlists/watchlistsSelectors';
import { watchlistsActionCreators } from '../watchlists/watchlistsSlice';
import { getMoversSource } from './moversViewModel';

const getViewModel = createSelector(
  [getWatchlistItems, getMoversSource, (state: RootState) => getWatchlists(state).isRefreshing],
  (watchlistsFilterStructure, activeItem, isRefreshing) => ({
    watchlistsFilterStructure,
    activeItem,
    isRefreshing,
  }),
);

interface SelectMoverProps extends ReturnType<typeof getViewModel> {
  setMoversActiveItem: (item: ActiveItem) => void;
  refresh: () => void;
  renew: () => void;
}

interface Section {
  id: string;
  label: string;
  data: readonly ActiveItem[];
}

/** Long enough to see the choice marked. */
const RETURN_DELAY = 50;
const KEY_DELAY = 100;

const getStyles = (colors: ThemeColors) => ({
  screen: { flex: 1, backgroundColor: colors['primary-backdrop'] } satisfies ViewStyle,
});

const renderHeader = ({ section }: { section: Section }) => (
  <Flex alignItems="flex-start" padding={[16, 16, 8, 16]}>
    <TextLabel fontWeight="Medium" role="heading" size="L" textTheme="Placeholder">
      {section.label}
    </TextLabel>
  </Flex>
);

const NEEDED: readonly UserRecords[] = ['watchlists'];

const missing = { height: 240 };

/** The indices above need no records of the user. */
const ListEnd = () => {
  const areMissing = useSelector((state: RootState) => areRecordsMissing(state, NEEDED));
  return areMissing ? (
    <View style={missing}>
      <LoadGate isLoading of={NEEDED} />
    </View>
  ) : (
    <UIBlankSpace />
  );
};

export const SelectMoverComponent = ({
  watchlistsFilterStructure,
  activeItem,
  isRefreshing,
  setMoversActiveItem,
  refresh,
  renew,
}: SelectMoverProps) => {
  const { t } = useTranslation();
  const { styles } = useTheme(getStyles);
  const getKey = useResetListKey(false, KEY_DELAY);
  useEffect(() => void renew(), [renew]);
  useScreenHeader({ theme: 'Primary', title: t('movers:header_title') });

  const sections = useMemo<Section[]>(
    () =>
      [
        { id: 'major_indices', label: t('movers:major_indices'), data: majorEquityIndices },
        { id: 'my_watchlists', label: t('movers:my_watchlists'), data: watchlistsFilterStructure },
      ].filter(({ data }) => data.length > 0),
    [t, watchlistsFilterStructure],
  );

  const choose = useCallback(
    ({ id, label }: ActiveItem) => {
      setMoversActiveItem({ id, label });
      setTimeout(() => navigate(MoversStackRoutes.Movers), RETURN_DELAY);
    },
    [setMoversActiveItem],
  );
  return (
    <View style={styles.screen}>
      <PullToRefresh isRefreshing={isRefreshing} onRefresh={refresh}>
        {refreshControl => (
          <SectionList<ActiveItem, Section>
            ItemSeparatorComponent={ListGap}
            ListFooterComponent={ListEnd}
            aria-label={t('movers:header_title')}
            extraData={activeItem}
            initialNumToRender={20}
            keyExtractor={getKey}
            refreshControl={refreshControl}
            removeClippedSubviews
            renderItem={({ item }) => (
              <SelectorRow
                active={item.id === activeItem.id}
                label={item.label}
                onPress={() => choose(item)}
                padding={[0, 16]}
                subLabel={item.subLabel}
              />
            )}
            renderSectionHeader={renderHeader}
            role="radiogroup"
            sections={sections}
            stickySectionHeadersEnabled={false}
          />
        )}
      </PullToRefresh>
    </View>
  );
};

export const SelectMover = connect(getViewModel, {
  setMoversActiveItem: appActionCreators.setMoversActiveItem,
  refresh: watchlistsActionCreators.getWatchListsStructureRequestFromRefresh,
  renew: watchlistsActionCreators.renewWatchListsStructure,
})(SelectMoverComponent);
