/*
 * Puts the slide-up screens in a stack above the home screens, so that they cover the tabs too.
 * Props given here replace the defaults of `createAppStack`: the home route gets
 * `inertWhenCovered` in place of the page guard, and `HomeTabsStack` guards its own pages inside.
 * That layout takes the focus from the home screens while another route is in front, yet keeps
 * them shown, as the transparent presentation lets them be seen behind it.
 */
import { PrivateStackRoutes } from '../../core/navigation/routes';
import { SecurityNotification } from '../../features/alerts/priceAlert/SecurityNotification';
import { SecurityNotificationMenu } from '../../features/alerts/priceAlert/SecurityNotificationMenu';
import { WatchlistNotifications } from '../../features/alerts/watchlist/WatchlistNotifications';
import { WatchlistsStructure } from '../../features/watchlists/adding/WatchlistsStructure';
import { EditWatchlist } from '../../features/watchlists/editing/EditWatchlist';
import { EditWatchlistGroup } from '../../features/watchlists/editing/EditWatchlistGroup';
import { WatchlistSettings } from '../../features/watchlists/settings/WatchlistSettings';
import { inertWhenCovered } from './coveredScreens';
import { createAppStack } from './createAppStack';
import { HomeTabsStack } from './HomeTabsStack';
import { modalScreenOptions } from './screenOptions';
import { slideUpLayout } from './slideUpLayout';

/**
 * Within the group, `slideUpLayout` takes the place of the navigator's `screenLayout`, as the two
 * do not nest, while `modalScreenOptions` are merged over the navigator's options. A new slide-up
 * screen therefore belongs inside the group.
 */
const Stack = createAppStack();

/** The signed-in tree: the home screens, and the slide-up screens over them. */
export const PrivateStack = () => (
  <Stack.Navigator
    initialRouteName={PrivateStackRoutes.HomeTabsStack}
    screenLayout={inertWhenCovered}
    screenOptions={{ headerShown: false, presentation: 'transparentModal' }}
  >
    <Stack.Screen name={PrivateStackRoutes.HomeTabsStack} component={HomeTabsStack} />
    <Stack.Group screenLayout={slideUpLayout} screenOptions={modalScreenOptions}>
      <Stack.Screen
        name={PrivateStackRoutes.WatchlistsStructure}
        getComponent={() => WatchlistsStructure}
      />
      <Stack.Screen name={PrivateStackRoutes.EditWatchlist} getComponent={() => EditWatchlist} />
      <Stack.Screen
        name={PrivateStackRoutes.EditWatchlistGroup}
        getComponent={() => EditWatchlistGroup}
      />
      <Stack.Screen
        name={PrivateStackRoutes.WatchlistSettings}
        getComponent={() => WatchlistSettings}
      />
      <Stack.Screen
        name={PrivateStackRoutes.WatchlistNotifications}
        getComponent={() => WatchlistNotifications}
      />
      <Stack.Screen
        name={PrivateStackRoutes.SecurityNotification}
        getComponent={() => SecurityNotification}
      />
      <Stack.Screen
        name={PrivateStackRoutes.SecurityNotificationMenu}
        getComponent={() => SecurityNotificationMenu}
      />
    </Stack.Group>
  </Stack.Navigator>
);
