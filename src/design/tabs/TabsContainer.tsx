import { type ReactNode, type Ref, useEffect, useImperativeHandle, useState } from 'react';
import { useWindowDimensions } from 'react-native';
import { PageShownContext } from '../../core/navigation/useIsShown';
import { useSteadyCallback } from '../hooks/useSteadyCallback';
import { ErrorBoundary } from '../messages/ErrorBoundary';
import { PageView } from './PageView';
import { TabPage } from './TabPage';
import { Tabs } from './Tabs';
import type { TabItem } from './tabStyles';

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

  const report = useSteadyCallback(() => {
    if (tabs[index]) onTabChange?.(tabs[index].title, index);
  });
  useEffect(report, [selection, report]);

  useImperativeHandle(ref, () => ({
    jumpTo: key => {
      const newIndex = tabs.findIndex(tab => tab.key === key);
      if (newIndex >= 0) setSelection({ tabs, index: newIndex });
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
    <PageView
      initialLayout={{ width }}
      lazy={lazy}
      navigationState={{ index, routes: tabs as TabItem[] }}
      onIndexChange={newIndex => setSelection({ tabs, index: newIndex })}
      onSwipeEnd={() => setSwiping(false)}
      onSwipeStart={() => setSwiping(true)}
      renderScene={({ route }) => {
        const position = tabs.findIndex(tab => tab.key === route.key);
        const isCurrent = position === index;
        return (
          <PageShownContext value={isCurrent || (isSwiping && Math.abs(position - index) === 1)}>
            <TabPage isCurrent={isCurrent}>
              <ErrorBoundary>{renderScene(route.key, position, isCurrent)}</ErrorBoundary>
            </TabPage>
          </PageShownContext>
        );
      }}
      renderTabBar={({ jumpTo }) => renderTabs(jumpTo)}
      style={{ width }}
      swipeEnabled={swipeEnabled}
    />
  );
};
