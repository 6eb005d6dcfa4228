import { type ReactNode, type Ref, useEffect, useImperativeHandle, useState } from 'react';
import { useWindowDimensions } from 'react-native';
import { TabView } from 'react-native-tab-view';
import { useSteadyCallback } from '../hooks/useSteadyCallback';
import { PageShownContext } from './PageShownContext';
import { pagerFrame } from './pagerFrame';
import { TabPage } from './TabPage';
import { Tabs } from './Tabs';
import type { TabItem } from './tabStyles';
import { useSwipeTarget } from './useSwipeTarget';

export interface TabsContainerHandle {
  /** A key that no tab carries changes nothing. */
  jumpTo: (key: string) => void;
  currentTab?: string;
  currentTabIndex: number;
}

interface TabsContainerProps {
  ref?: Ref<TabsContainerHandle>;
  /** Build the list once: each new one leads back to the initial tab. */
  tabs: readonly TabItem[];
  initialTabIndex?: number;
  renderScene: (key: string, index: number, isCurrent: boolean) => ReactNode;
  /** Builds a page only when it is first shown. */
  lazy?: boolean;
  swipeEnabled?: boolean;
  /** Told of every selection, the initial one included. */
  onTabChange?: (title: string, index: number) => void;
}

/** Pages side by side, as wide as the window, below a row of tabs. */
export const TabsContainer = ({
  ref,
  tabs,
  initialTabIndex = 0,
  renderScene,
  lazy = false,
  swipeEnabled = true,
  onTabChange,
}: TabsContainerProps) => {
  const { width } = useWindowDimensions();
  const [selection, setSelection] = useState({ tabs, index: initialTabIndex });
  // At once, not in an effect: the former index may lie beyond the new list.
  if (selection.tabs !== tabs) setSelection({ tabs, index: initialTabIndex });
  const { index } = selection;
  const [isSwiping, setSwiping] = useState(false);

  const report = useSteadyCallback((reported: number) => {
    if (tabs[reported]) onTabChange?.(tabs[reported].title, reported);
  });
  useEffect(() => {
    report(initialTabIndex);
    // Only a new list starts over.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, [tabs]);

  const handleIndexChange = (newIndex: number) => {
    setSelection({ tabs, index: newIndex });
    report(newIndex);
  };
  const { setPosition, handleSwipeEnd } = useSwipeTarget(target => {
    if (target !== index && tabs[target]) handleIndexChange(target);
  });

  useImperativeHandle(ref, () => ({
    jumpTo: key => {
      const newIndex = tabs.findIndex(tab => tab.key === key);
      if (newIndex >= 0) handleIndexChange(newIndex);
    },
    currentTab: tabs[index]?.key,
    currentTabIndex: index,
  }));

  const renderTabs = (setSelectedItemKey: (key: string) => void) => (
    <Tabs items={tabs} selectedItemKey={tabs[index]?.key} setSelectedItemKey={setSelectedItemKey} />
  );
  // The tab view cannot do without a page.
  if (tabs.length === 0) return renderTabs(() => {});
  return (
    <TabView
      initialLayout={{ width }}
      lazy={lazy}
      navigationState={{ index, routes: tabs as TabItem[] }}
      onIndexChange={handleIndexChange}
      onSwipeEnd={() => {
        setSwiping(false);
        handleSwipeEnd();
      }}
      onSwipeStart={() => setSwiping(true)}
      renderScene={({ route }) => {
        const position = tabs.findIndex(tab => tab.key === route.key);
        const isCurrent = position === index;
        return (
          <PageShownContext value={isCurrent || (isSwiping && Math.abs(position - index) === 1)}>
            <TabPage isCurrent={isCurrent}>{renderScene(route.key, position, isCurrent)}</TabPage>
          </PageShownContext>
        );
      }}
      renderTabBar={({ jumpTo, position }) => {
        setPosition(position);
        return renderTabs(jumpTo);
      }}
      style={[pagerFrame, { width }]}
      swipeEnabled={swipeEnabled}
    />
  );
};
