import { createStackNavigator } from '@react-navigation/stack';
import { useSelector } from 'react-redux';
import { createSelector } from 'reselect';
import { Splash } from '../../auth/Splash';
import { Update } from '../../auth/Update';
import { getApp, getAuth } from '../../core/app/rootState';
import { isUpdateRequired } from '../../core/device';
import { RootStackRoutes } from '../../core/navigation/routes';
import { PrivateStack } from './PrivateStack';
import { PublicStack } from './PublicStack';
import { stackLayout } from './stackLayout';

const Stack = createStackNavigator();

const getViewModel = createSelector(
  [getApp, getAuth],
  ({ isAppLoaded, versionAllowlist }, { isLogged }) => {
    if (!isAppLoaded) return RootStackRoutes.Splash;
    if (isUpdateRequired(versionAllowlist)) return RootStackRoutes.Update;
    return isLogged ? RootStackRoutes.Private : RootStackRoutes.Public;
  },
);

const screens = {
  [RootStackRoutes.Splash]: Splash,
  [RootStackRoutes.Update]: Update,
  [RootStackRoutes.Private]: PrivateStack,
  [RootStackRoutes.Public]: PublicStack,
};

/** Exactly one screen. Another one takes its place with a navigation state of its own. */
export const RootStack = () => {
  const route = useSelector(getViewModel);
  return (
    <Stack.Navigator
      layout={stackLayout}
      screenOptions={{ headerShown: false, cardStyle: { flex: 1 } }}
    >
      <Stack.Screen name={route} component={screens[route]} />
    </Stack.Navigator>
  );
};
