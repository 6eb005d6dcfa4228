import { createStackNavigator } from '@react-navigation/stack';
import { PrivateStackRoutes } from '../../core/navigation/routes';
import { WatchlistsStructure } from '../../features/watchlists/adding/WatchlistsStructure';
import { EditWatchlistGroup } from '../../features/watchlists/editing/EditWatchlistGroup';
import { WatchlistSettings } from '../../features/watchlists/settings/WatchlistSettings';
import { HomeTabsStack } from './HomeTabsStack';
import {
  loadEditWatchlist,
  loadSecurityNotification,
  loadSecurityNotificationMenu,
  loadWatchlistNotifications,
} from './lazyScreens';
import { modalScreenOptions } from './screenOptions';
import { stackLayout } from './stackLayout';

const Stack = createStackNavigator();

/** The signed-in tree: the home screens, and the slide-up screens over them. */
export const PrivateStack = () => (
  <Stack.Navigator
    layout={stackLayout}
    initialRouteName={PrivateStackRoutes.HomeTabsStack}
    screenOptions={{ headerShown: false, presentation: 'transparentModal' }}
  >
    <Stack.Screen name={PrivateStackRoutes.HomeTabsStack} component={HomeTabsStack} />
    <Stack.Group screenOptions={modalScreenOptions}>
      <Stack.Screen name={PrivateStackRoutes.WatchlistsStructure} component={WatchlistsStructure} />
      <Stack.Screen name={PrivateStackRoutes.EditWatchlist} getComponent={loadEditWatchlist} />
      <Stack.Screen name={PrivateStackRoutes.EditWatchlistGroup} component={EditWatchlistGroup} />
      <Stack.Screen name={PrivateStackRoutes.WatchlistSettings} component={WatchlistSettings} />
      <Stack.Screen
        name={PrivateStackRoutes.WatchlistNotifications}
        getComponent={loadWatchlistNotifications}
      />
      <Stack.Screen
        name={PrivateStackRoutes.SecurityNotification}
        getComponent={loadSecurityNotification}
      />
      <Stack.Screen
        name={PrivateStackRoutes.SecurityNotificationMenu}
        getComponent={loadSecurityNotificationMenu}
      />
    </Stack.Group>
  </Stack.Navigator>
);
