/*
 * Turns the app's state into the tree on show: `getRootRoute` picks a name, and the navigator
 * registers that screen alone. When the name changes, the former route is gone, and there is no
 * way back to it.
 */
import { useSelector } from 'react-redux';
import { Splash } from '../../auth/start/Splash';
import { Update } from '../../auth/start/Update';
import { RootStackRoutes } from '../../core/navigation/routes';
import { createAppStack } from './createAppStack';
import { getRootRoute } from './getRootRoute';
import { PrivateStack } from './PrivateStack';
import { PublicStack } from './PublicStack';

const Stack = createAppStack();

/**
 * Needs an entry for every route that `getRootRoute` can return.
 */
const screens = {
  [RootStackRoutes.Splash]: Splash,
  [RootStackRoutes.Update]: Update,
  [RootStackRoutes.Private]: PrivateStack,
  [RootStackRoutes.Public]: PublicStack,
};

/** Exactly one screen. Another one takes its place with a navigation state of its own. */
export const RootStack = () => {
  const route = useSelector(getRootRoute);
  return (
    <Stack.Navigator>
      <Stack.Screen name={route} component={screens[route]} />
    </Stack.Navigator>
  );
};
