import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { useNavigationState } from '@react-navigation/native';
import type { ReactElement } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { TabsStackRoutes } from '../../core/navigation/routes';
import { useTheme } from '../../design/hooks/useTheme';
import { TabPage } from '../../design/tabs/TabPage';
import { NAV_TABS } from '../../design/tokens/navMenuItems';
import { bottomTabBarOptions, bottomTabOptions } from './screenOptions';
import { MarketsStack, MoversStack, NewsStack, SearchStack, WatchlistsStack } from './tabStacks';

const Tab = createBottomTabNavigator();

const tabs = [
  [TabsStackRoutes.MarketsStack, MarketsStack, NAV_TABS.MARKETS],
  [TabsStackRoutes.NewsStack, NewsStack, NAV_TABS.NEWS],
  [TabsStackRoutes.SearchStack, SearchStack, NAV_TABS.SEARCH],
  [TabsStackRoutes.MoversStack, MoversStack, NAV_TABS.MOVERS],
  [TabsStackRoutes.WatchlistsStack, WatchlistsStack, NAV_TABS.WATCHLIST],
] as const;

interface TabLayoutProps {
  route: { key: string };
  children: ReactElement;
}

const TabLayout = ({ route, children }: TabLayoutProps) => {
  const isCurrent = useNavigationState(({ routes, index }) => routes[index].key === route.key);
  return <TabPage isCurrent={isCurrent}>{children}</TabPage>;
};

export const TabsStack = () => {
  const { theme } = useTheme();
  const { bottom } = useSafeAreaInsets();
  return (
    <Tab.Navigator
      initialRouteName={TabsStackRoutes.MarketsStack}
      screenLayout={({ route, children }) => <TabLayout route={route}>{children}</TabLayout>}
      screenOptions={bottomTabBarOptions(theme, bottom)}
    >
      {tabs.map(([name, stack, tab]) => (
        <Tab.Screen key={name} name={name} component={stack} options={bottomTabOptions(tab)} />
      ))}
    </Tab.Navigator>
  );
};
