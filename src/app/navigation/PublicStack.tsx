import { createStackNavigator } from '@react-navigation/stack';
import { Start } from '../../auth/Start';
import { PublicStackRoutes } from '../../core/navigation/routes';
import { NotBuiltYet } from './NotBuiltYet';

const Stack = createStackNavigator();

/** The signed-out tree. */
export const PublicStack = () => (
  <Stack.Navigator
    initialRouteName={PublicStackRoutes.Start}
    screenOptions={{ headerShown: false, cardStyle: { flex: 1 } }}
  >
    <Stack.Screen name={PublicStackRoutes.Start} component={Start} />
    <Stack.Screen name={PublicStackRoutes.LogInEmail} component={NotBuiltYet} />
    <Stack.Screen name={PublicStackRoutes.LogInPassword} component={NotBuiltYet} />
    <Stack.Screen name={PublicStackRoutes.SignUp} component={NotBuiltYet} />
    <Stack.Screen name={PublicStackRoutes.ResetPassword} component={NotBuiltYet} />
  </Stack.Navigator>
);
