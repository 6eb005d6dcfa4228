import { createStackNavigator } from '@react-navigation/stack';
import { LogInEmail } from '../../auth/LogInEmail';
import { LogInPassword } from '../../auth/LogInPassword';
import type { PublicStackParams } from '../../auth/PublicStackParams';
import { ResetPassword } from '../../auth/ResetPassword';
import { SignUp } from '../../auth/SignUp';
import { Start } from '../../auth/Start';
import { HomeTabsStackRoutes, PublicStackRoutes } from '../../core/navigation/routes';
import { isProd } from '../../services/environment';
import { Catalogue } from './Catalogue';
import { stackLayout } from './stackLayout';

const Stack = createStackNavigator<PublicStackParams>();

/** The signed-out tree. */
export const PublicStack = () => (
  <Stack.Navigator
    layout={stackLayout}
    initialRouteName={PublicStackRoutes.Start}
    screenOptions={{ headerShown: false, cardStyle: { flex: 1 } }}
  >
    <Stack.Screen name={PublicStackRoutes.Start} component={Start} />
    <Stack.Screen name={PublicStackRoutes.LogInEmail} component={LogInEmail} />
    <Stack.Screen name={PublicStackRoutes.LogInPassword} component={LogInPassword} />
    <Stack.Screen name={PublicStackRoutes.SignUp} component={SignUp} />
    <Stack.Screen name={PublicStackRoutes.ResetPassword} component={ResetPassword} />
    {!isProd && (
      <Stack.Screen name={HomeTabsStackRoutes.ComponentCatalogue} component={Catalogue} />
    )}
  </Stack.Navigator>
);
