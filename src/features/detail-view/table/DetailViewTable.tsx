import { useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type ScrollView,
  StyleSheet,
  useWindowDimensions,
  View,
} from 'react-native';
import { useDispatch } from 'react-redux';
import { animateLayout } from '../../../core/platform/animateLayout';
import { isIOS } from '../../../core/platform/device';
import { useSteadyCallback } from '../../../design/hooks/useSteadyCallback';
import { LoadError } from '../../../design/messages/LoadError';
import { isRefusal } from '../../../fetching/nextTry';
import type { Watchlist } from '../../../services/watchlists';
import { SecurityGroupEmpty } from '../../watchlists/list/SecurityGroupEmpty';
import {
  watchlistsColumnsConfigActionCreators as actions,
  type WatchlistColumnsConfig,
} from '../watchlistsColumnsConfigSlice';
import { DetailViewHeaderList } from './DetailViewHeaderList';
import { DetailViewSectionHeader } from './DetailViewSectionHeader';
import { DetailViewSectionsItem } from './DetailViewSectionsItem';
import { PinnedSections } from './PinnedSections';
import { useSharedOffset } from './SidewaysList';
import { EMPTY_SECTION_HEIGHT, layOutSections, SCROLL_STEP, showsEmptyNotice } from './tableLayout';
import { useDetailViewData } from './useDetailViewData';

interface DetailViewTableProps {
  watchlist: Watchlist;
  config: WatchlistColumnsConfig | undefined;
}

const styles = StyleSheet.create({
  empty: { height: EMPTY_SECTION_HEIGHT, justifyContent: 'center', overflow: 'hidden' },
});

/** The headers, and below them one list of all sections. */
export const DetailViewTable = ({ watchlist, config }: DetailViewTableProps) => {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const { sections, error, reload } = useDetailViewData(watchlist, config);
  const offset = useSharedOffset();
  const list = useRef<ScrollView>(null);
  const scrollY = useRef(0);
  const [step, setStep] = useState(0);
  const [height, setHeight] = useState(useWindowDimensions().height);
  const [width, setWidth] = useState<number>();
  const layout = layOutSections(sections, step, height);

  const handleScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    // Behind another screen the browser measures everything as 0.
    if (nativeEvent.layoutMeasurement.height === 0) return;
    scrollY.current = nativeEvent.contentOffset.y;
    setStep(Math.floor(scrollY.current / SCROLL_STEP));
  };

  const toggle = useSteadyCallback((sectionId: string, collapsed: boolean) => {
    if (!watchlist.id) return;
    // A pinned header stays under the finger when its rows go.
    const top = layout.find(({ section }) => section.id === sectionId)?.top ?? 0;
    if (top < scrollY.current) list.current?.scrollTo({ y: top, animated: false });
    if (isIOS) animateLayout();
    dispatch(
      actions.toggleWatchlistGroupCollapsedState({
        watchlistId: watchlist.id,
        sectionId,
        collapsed,
      }),
    );
  });

  if (error) return <LoadError isRefused={isRefusal(error)} onReload={reload} />;
  return (
    <>
      <DetailViewHeaderList config={config} offset={offset} width={width} />
      <PinnedSections
        ref={list}
        bounces={false}
        onContentSizeChange={contentWidth => contentWidth > 0 && setWidth(contentWidth)}
        onLayout={({ nativeEvent }) =>
          nativeEvent.layout.height > 0 && setHeight(nativeEvent.layout.height)
        }
        onScroll={handleScroll}
        overScrollMode="never"
        scrollEventThrottle={16}
        sections={layout.map(({ section, rowCount, start, end }) => ({
          id: section.id,
          header: (
            <DetailViewSectionHeader
              id={section.id}
              isCollapsed={section.isCollapsed}
              onToggle={toggle}
              title={section.title}
            />
          ),
          body: showsEmptyNotice(section) ? (
            <View style={styles.empty}>
              <SecurityGroupEmpty message={t('watchlists:empty_group_title')} />
            </View>
          ) : (
            rowCount > 0 && (
              <DetailViewSectionsItem
                end={end}
                item={section.columns}
                itemId={section.id}
                offset={offset}
                start={start}
              />
            )
          ),
        }))}
        testID="detail-view-sections"
      />
    </>
  );
};
