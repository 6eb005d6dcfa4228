import { useMemo } from 'react';
import { useTranslation } from 'react-i18next';
import { View, type ViewStyle } from 'react-native';
import { connect } from 'react-redux';
import { type NewsGroup, NewsSubGroup } from '../../core/model/news/newsGroups';
import { goToScreen } from '../../core/navigation/navigator';
import { NewsStackRoutes } from '../../core/navigation/routes';
import i18n from '../../core/texts';
import { useScreenHeader } from '../../design/header/ScreenHeader';
import { useTheme } from '../../design/hooks/useTheme';
import { TabsContainer } from '../../design/tabs/TabsContainer';
import type { ThemeColors } from '../../design/theme/colors';
import { AnalyticsService } from '../../services/trackers/AnalyticsService';
import { NewsTab } from './lists/NewsTab';
import { NEWS_GROUPS } from './newsCatalogue';
import { getViewModel, type NewsViewModel } from './newsViewModel';

const getTabs = (group: NewsGroup) =>
  (Object.keys(NEWS_GROUPS[group]) as NewsSubGroup[]).map(key => ({
    key,
    title: i18n.t(`news:subGroups.${key}`),
  }));

const trackTab = (title: string) => void AnalyticsService.trackTabView(NewsStackRoutes.News, title);

const getStyles = (colors: ThemeColors) => ({
  screen: { flex: 1, backgroundColor: colors['primary-background'] } satisfies ViewStyle,
});

export const NewsComponent = ({ activeItem }: NewsViewModel) => {
  const { t } = useTranslation();
  const { styles } = useTheme(getStyles);
  const group = activeItem.id as NewsGroup;
  useScreenHeader(
    {
      theme: 'Primary',
      title: activeItem.label || t('news:header_title'),
      leftIcons: [
        {
          iconName: 'faRegularListUl',
          label: t('news:header_title'),
          onPress: goToScreen(NewsStackRoutes.SelectGroup),
        },
      ],
    },
    [activeItem],
  );

  // A new list would lead back to the first tab, also when the same group is chosen again.
  const tabs = useMemo(() => getTabs(group), [group]);
  const renderTab = (key: string) => (
    <NewsTab
      newsGroup={group}
      newsSubGroup={key as NewsSubGroup}
      withInfiniteScroll={key !== NewsSubGroup.TRENDING_NEWS}
    />
  );
  return (
    <View key={group} style={styles.screen}>
      {tabs.length === 1 ? (
        renderTab(tabs[0].key)
      ) : (
        <TabsContainer lazy onTabChange={trackTab} renderScene={renderTab} tabs={tabs} />
      )}
    </View>
  );
};

export const News = connect(getViewModel, {})(NewsComponent);
