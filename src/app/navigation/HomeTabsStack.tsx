/*
 * Holds the signed-in pages in one stack, with the tabs at its base unless an onboarding is due.
 * The navigator sets no layout of its own, so `createAppStack` wraps each page in
 * `guardedPageLayout`, which shows a notice while the records listed for the route's name are
 * missing or when the page throws. `PrivateStack` shows this whole stack as one of its screens.
 */
import { useState } from 'react';
import { takeOnboardingMark } from '../../auth/onboarding/onboardingMark';
import { OnboardingName } from '../../auth/onboarding/OnboardingName';
import { OnboardingWorkplace } from '../../auth/onboarding/OnboardingWorkplace';
import type { ValueOf } from '../../core/model/types';
import { HomeTabsStackRoutes } from '../../core/navigation/routes';
import {
  About,
  ChangeTheme,
  EditPassword,
  EditProfile,
  Menu,
  Settings,
} from '../../features/account';
import { Notifications } from '../../features/alerts/inbox/Notifications';
import { SecurityNotifications } from '../../features/alerts/security/SecurityNotifications';
import { NotificationsSettings } from '../../features/alerts/settings/NotificationsSettings';
import { ListDetailed } from '../../features/markets/ListDetailed';
import { Article } from '../../features/news/article/Article';
import { SecurityAnalysis } from '../../features/security/SecurityAnalysis';
import { Catalogue } from './Catalogue';
import { createAppStack } from './createAppStack';
import { TabsStack } from './TabsStack';

/**
 * Any route may come with or without params, but the intersection narrows `ONBOARDING_WORKPLACE`
 * to exactly an object with `userFirstName`, so that typed navigation cannot leave the name out.
 */
type HomeTabsStackParams = Record<ValueOf<typeof HomeTabsStackRoutes>, object | undefined> & {
  ONBOARDING_WORKPLACE: { userFirstName: string };
};

/**
 * Made once, outside the component: a stack made while rendering would be a new component type
 * each time, and React would mount all its pages afresh.
 */
const Stack = createAppStack<HomeTabsStackParams>();

/**
 * The tabs, and the screens that cover them. After a sign-up the onboarding comes first. A screen
 * behind `getComponent` is loaded when it is first opened; see `metro.config.js`.
 */
export const HomeTabsStack = () => {
  // The function itself is handed to `useState`, which calls it on mount and keeps the answer.
  // Calling it here would take the mark on every render. The navigator reads `initialRouteName`
  // only when it builds its first state, and that state holds this one route: with an onboarding
  // due, no tabs lie beneath it to go back to.
  const [isOnboardingDue] = useState(takeOnboardingMark);
  return (
    <Stack.Navigator
      initialRouteName={
        isOnboardingDue ? HomeTabsStackRoutes.OnboardingName : HomeTabsStackRoutes.Tabs
      }
    >
      <Stack.Screen name={HomeTabsStackRoutes.Tabs} component={TabsStack} />
      <Stack.Screen
        name={HomeTabsStackRoutes.MarketsListDetailed}
        getComponent={() => ListDetailed}
      />
      <Stack.Screen
        name={HomeTabsStackRoutes.SecurityAnalysis}
        getComponent={() => SecurityAnalysis}
      />
      <Stack.Screen name={HomeTabsStackRoutes.Article} getComponent={() => Article} />
      <Stack.Screen name={HomeTabsStackRoutes.Menu} getComponent={() => Menu} />
      <Stack.Screen name={HomeTabsStackRoutes.EditProfile} getComponent={() => EditProfile} />
      <Stack.Screen name={HomeTabsStackRoutes.EditPassword} getComponent={() => EditPassword} />
      <Stack.Screen name={HomeTabsStackRoutes.Settings} getComponent={() => Settings} />
      <Stack.Screen name={HomeTabsStackRoutes.Notifications} getComponent={() => Notifications} />
      <Stack.Screen
        name={HomeTabsStackRoutes.NotificationsSettings}
        getComponent={() => NotificationsSettings}
      />
      <Stack.Screen
        name={HomeTabsStackRoutes.SecurityNotifications}
        getComponent={() => SecurityNotifications}
      />
      <Stack.Screen name={HomeTabsStackRoutes.About} getComponent={() => About} />
      <Stack.Screen name={HomeTabsStackRoutes.ChangeTheme} getComponent={() => ChangeTheme} />
      <Stack.Screen name={HomeTabsStackRoutes.ComponentCatalogue} component={Catalogue} />
      <Stack.Screen name={HomeTabsStackRoutes.OnboardingName} getComponent={() => OnboardingName} />
      <Stack.Screen
        name={HomeTabsStackRoutes.OnboardingWorkplace}
        getComponent={() => OnboardingWorkplace}
      />
    </Stack.Navigator>
  );
};
