import { useRoute } from '@react-navigation/native';
import { type ReactNode, useEffect, useRef, useState } from 'react';
import type { ULX } from '../../core/model/types';
import { HomeTabsStackRoutes } from '../../core/navigation/routes';
import { TabsContainer, type TabsContainerHandle } from '../../design/tabs/TabsContainer';
import type { TabItem } from '../../design/tabs/tabStyles';
import { AnalyticsService } from '../../services/trackers/AnalyticsService';

/** What each of the four category pages is given. */
export interface CategoryPageProps {
  ULX: ULX;
  /** A tab's key in any case of letters. One that the page lacks opens its first tab. */
  initialTab?: string;
}

interface CategoryTabsProps {
  /** One of the constant lists: a new one would lead back to the initial tab. */
  tabs: readonly TabItem[];
  initialTab?: string;
  renderScene: (key: string) => ReactNode;
}

const findTabIndex = (tabs: readonly TabItem[], tab?: string) =>
  tabs.findIndex(({ key }) => key === tab?.toUpperCase());

const trackTab = (title: string) =>
  void AnalyticsService.trackTabView(HomeTabsStackRoutes.SecurityAnalysis, title);

/** The tabs of a category page, each built when it is first visited. */
export const CategoryTabs = ({ tabs, initialTab, renderScene }: CategoryTabsProps) => {
  const [initialTabIndex] = useState(() => Math.max(findTabIndex(tabs, initialTab), 0));
  const tabView = useRef<TabsContainerHandle>(null);
  const { params } = useRoute();
  const followedParams = useRef(params);
  // By identity: a second message may name the same tab, which the user has left since.
  useEffect(() => {
    if (followedParams.current === params) return;
    followedParams.current = params;
    if (initialTab) tabView.current?.jumpTo(initialTab.toUpperCase());
  }, [params, initialTab]);

  return (
    <TabsContainer
      ref={tabView}
      initialTabIndex={initialTabIndex}
      lazy
      onTabChange={trackTab}
      renderScene={renderScene}
      tabs={tabs}
    />
  );
};
