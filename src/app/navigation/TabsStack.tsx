/*
 * Shows the five main stacks behind a bottom bar, starting with the markets. `hiddenWhenCovered`
 * marks a tab as current only while its route is the selected one, and as not shown otherwise.
 */
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { TabsStackRoutes } from '../../core/navigation/routes';
import { useTheme } from '../../design/hooks/useTheme';
import { NAV_TABS } from '../../design/tokens/navMenuItems';
import { hiddenWhenCovered } from './coveredScreens';
import { bottomTabBarOptions, bottomTabOptions } from './screenOptions';
import { MarketsStack, MoversStack, NewsStack, SearchStack, WatchlistsStack } from './tabStacks';

const Tab = createBottomTabNavigator();

/**
 * Route name, stack and bar item of each tab. The bar follows this order, while the first tab
 * shown is set by `initialRouteName`.
 */
const tabs = [
  [TabsStackRoutes.MarketsStack, MarketsStack, NAV_TABS.MARKETS],
  [TabsStackRoutes.NewsStack, NewsStack, NAV_TABS.NEWS],
  [TabsStackRoutes.SearchStack, SearchStack, NAV_TABS.SEARCH],
  [TabsStackRoutes.MoversStack, MoversStack, NAV_TABS.MOVERS],
  [TabsStackRoutes.WatchlistsStack, WatchlistsStack, NAV_TABS.WATCHLIST],
] as const;

export const TabsStack = () => {
  const { theme } = useTheme();
  // The bottom inset goes into the bar's options, as it differs between devices.
  const { bottom } = useSafeAreaInsets();
  return (
    <Tab.Navigator
      initialRouteName={TabsStackRoutes.MarketsStack}
      screenLayout={hiddenWhenCovered}
      screenOptions={bottomTabBarOptions(theme, bottom)}
    >
      {tabs.map(([name, stack, tab]) => (
        <Tab.Screen key={name} name={name} component={stack} options={bottomTabOptions(tab)} />
      ))}
    </Tab.Navigator>
  );
};
