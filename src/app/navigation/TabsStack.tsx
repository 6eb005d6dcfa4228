import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { TabsStackRoutes } from '../../core/navigation/routes';
import { useTheme } from '../../design/hooks/useTheme';
import { NAV_TABS } from '../../design/tokens/navMenuItems';
import { bottomTabBarOptions, bottomTabOptions } from './screenOptions';
import { MarketsStack, MoversStack, NewsStack, SearchStack, WatchlistsStack } from './tabStacks';

const Tab = createBottomTabNavigator();

export const TabsStack = () => {
  const { theme } = useTheme();
  return (
    <Tab.Navigator
      initialRouteName={TabsStackRoutes.MarketsStack}
      screenOptions={bottomTabBarOptions(theme)}
    >
      <Tab.Screen
        name={TabsStackRoutes.MarketsStack}
        component={MarketsStack}
        options={bottomTabOptions(NAV_TABS.MARKETS)}
      />
      <Tab.Screen
        name={TabsStackRoutes.NewsStack}
        component={NewsStack}
        options={bottomTabOptions(NAV_TABS.NEWS)}
      />
      <Tab.Screen
        name={TabsStackRoutes.SearchStack}
        component={SearchStack}
        options={bottomTabOptions(NAV_TABS.SEARCH)}
      />
      <Tab.Screen
        name={TabsStackRoutes.MoversStack}
        component={MoversStack}
        options={bottomTabOptions(NAV_TABS.MOVERS)}
      />
      <Tab.Screen
        name={TabsStackRoutes.WatchlistsStack}
        component={WatchlistsStack}
        options={bottomTabOptions(NAV_TABS.WATCHLIST)}
      />
    </Tab.Navigator>
  );
};
