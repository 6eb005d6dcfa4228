import { createStackNavigator } from '@react-navigation/stack';
import { HomeTabsStackRoutes } from '../../core/navigation/routes';
import { Menu } from './Menu';
import { NotBuiltYet } from './NotBuiltYet';
import { TabsStack } from './TabsStack';

const Stack = createStackNavigator();

/** The tabs, and the screens that cover them. */
export const HomeTabsStack = () => (
  <Stack.Navigator
    initialRouteName={HomeTabsStackRoutes.Tabs}
    screenOptions={{ headerShown: false, cardStyle: { flex: 1 } }}
  >
    <Stack.Screen name={HomeTabsStackRoutes.Tabs} component={TabsStack} />
    <Stack.Screen name={HomeTabsStackRoutes.MarketsListDetailed} component={NotBuiltYet} />
    <Stack.Screen name={HomeTabsStackRoutes.SecurityAnalysis} component={NotBuiltYet} />
    <Stack.Screen name={HomeTabsStackRoutes.Article} component={NotBuiltYet} />
    <Stack.Screen name={HomeTabsStackRoutes.Menu} component={Menu} />
    <Stack.Screen name={HomeTabsStackRoutes.EditProfile} component={NotBuiltYet} />
    <Stack.Screen name={HomeTabsStackRoutes.EditPassword} component={NotBuiltYet} />
    <Stack.Screen name={HomeTabsStackRoutes.Settings} component={NotBuiltYet} />
    <Stack.Screen name={HomeTabsStackRoutes.Notifications} component={NotBuiltYet} />
    <Stack.Screen name={HomeTabsStackRoutes.NotificationsSettings} component={NotBuiltYet} />
    <Stack.Screen name={HomeTabsStackRoutes.SecurityNotifications} component={NotBuiltYet} />
    <Stack.Screen name={HomeTabsStackRoutes.About} component={NotBuiltYet} />
    <Stack.Screen name={HomeTabsStackRoutes.ChangeTheme} component={NotBuiltYet} />
    <Stack.Screen name={HomeTabsStackRoutes.ComponentCatalogue} component={NotBuiltYet} />
    <Stack.Screen name={HomeTabsStackRoutes.OnboardingName} component={NotBuiltYet} />
    <Stack.Screen name={HomeTabsStackRoutes.OnboardingWorkplace} component={NotBuiltYet} />
  </Stack.Navigator>
);
