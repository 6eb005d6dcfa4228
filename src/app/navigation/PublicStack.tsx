/*
 * Leads from the start screen to log-in, sign-up and password reset, with the default page layout
 * of `createAppStack`. Outside production the catalogue is registered here too, under the same
 * route name as in the signed-in stack, so that one name opens it on either side.
 */
import { LogInEmail } from '../../auth/logIn/LogInEmail';
import { LogInPassword } from '../../auth/logIn/LogInPassword';
import { ResetPassword } from '../../auth/logIn/ResetPassword';
import type { PublicStackParams } from '../../auth/PublicStackParams';
import { SignUp } from '../../auth/signUp/SignUp';
import { Start } from '../../auth/start/Start';
import { HomeTabsStackRoutes, PublicStackRoutes } from '../../core/navigation/routes';
import { isProd } from '../../services/environment';
import { Catalogue } from './Catalogue';
import { createAppStack } from './createAppStack';

/**
 * The params type lets the compiler check the route names and components of the screens below.
 */
const Stack = createAppStack<PublicStackParams>();

/** The signed-out tree. */
export const PublicStack = () => (
  <Stack.Navigator initialRouteName={PublicStackRoutes.Start}>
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
