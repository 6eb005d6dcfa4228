import { createStackNavigator } from '@react-navigation/stack';
import { useState } from 'react';
import { takeOnboardingMark } from '../../auth/onboarding/onboardingMark';
import { OnboardingName } from '../../auth/onboarding/OnboardingName';
import { OnboardingWorkplace } from '../../auth/onboarding/OnboardingWorkplace';
import type { ValueOf } from '../../core/model/types';
import { HomeTabsStackRoutes } from '../../core/navigation/routes';
import { ListDetailed } from '../../features/markets/ListDetailed';
import { Article } from '../../features/news/article/Article';
import { Catalogue } from './Catalogue';
import {
  loadAccountScreen,
  loadNotifications,
  loadNotificationsSettings,
  loadSecurityAnalysis,
  loadSecurityNotifications,
} from './lazyScreens';
import { stackLayout } from './stackLayout';
import { TabsStack } from './TabsStack';

type HomeTabsStackParams = Record<ValueOf<typeof HomeTabsStackRoutes>, object | undefined> & {
  ONBOARDING_WORKPLACE: { userFirstName: string };
};

const Stack = createStackNavigator<HomeTabsStackParams>();

/** The tabs, and the screens that cover them. After a sign-up the onboarding comes first. */
export const HomeTabsStack = () => {
  const [isOnboardingDue] = useState(takeOnboardingMark);
  return (
    <Stack.Navigator
      layout={stackLayout}
      initialRouteName={
        isOnboardingDue ? HomeTabsStackRoutes.OnboardingName : HomeTabsStackRoutes.Tabs
      }
      screenOptions={{ headerShown: false, cardStyle: { flex: 1 } }}
    >
      <Stack.Screen name={HomeTabsStackRoutes.Tabs} component={TabsStack} />
      <Stack.Screen name={HomeTabsStackRoutes.MarketsListDetailed} component={ListDetailed} />
      <Stack.Screen
        name={HomeTabsStackRoutes.SecurityAnalysis}
        getComponent={loadSecurityAnalysis}
      />
      <Stack.Screen name={HomeTabsStackRoutes.Article} component={Article} />
      <Stack.Screen name={HomeTabsStackRoutes.Menu} getComponent={loadAccountScreen('Menu')} />
      <Stack.Screen
        name={HomeTabsStackRoutes.EditProfile}
        getComponent={loadAccountScreen('EditProfile')}
      />
      <Stack.Screen
        name={HomeTabsStackRoutes.EditPassword}
        getComponent={loadAccountScreen('EditPassword')}
      />
      <Stack.Screen
        name={HomeTabsStackRoutes.Settings}
        getComponent={loadAccountScreen('Settings')}
      />
      <Stack.Screen name={HomeTabsStackRoutes.Notifications} getComponent={loadNotifications} />
      <Stack.Screen
        name={HomeTabsStackRoutes.NotificationsSettings}
        getComponent={loadNotificationsSettings}
      />
      <Stack.Screen
        name={HomeTabsStackRoutes.SecurityNotifications}
        getComponent={loadSecurityNotifications}
      />
      <Stack.Screen name={HomeTabsStackRoutes.About} getComponent={loadAccountScreen('About')} />
      <Stack.Screen
        name={HomeTabsStackRoutes.ChangeTheme}
        getComponent={loadAccountScreen('ChangeTheme')}
      />
      <Stack.Screen name={HomeTabsStackRoutes.ComponentCatalogue} component={Catalogue} />
      <Stack.Screen name={HomeTabsStackRoutes.OnboardingName} component={OnboardingName} />
      <Stack.Screen
        name={HomeTabsStackRoutes.OnboardingWorkplace}
        component={OnboardingWorkplace}
      />
    </Stack.Navigator>
  );
};
