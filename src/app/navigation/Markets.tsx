import { navigate } from '../../core/navigation/navigator';
import { HomeTabsStackRoutes } from '../../core/navigation/routes';
import { Button } from '../../design/button/Button';
import { NotBuiltYet } from './NotBuiltYet';

/** Leads to the menu until the markets screen is built. */
export const Markets = () => (
  <NotBuiltYet>
    <Button label="Menu" onPress={() => navigate(HomeTabsStackRoutes.Menu)} />
  </NotBuiltYet>
);
