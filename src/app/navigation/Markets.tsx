import { goToScreen } from '../../core/navigation/navigator';
import { HomeTabsStackRoutes } from '../../core/navigation/routes';
import { Button } from '../../design/button/Button';
import { NotBuiltYet } from './NotBuiltYet';

/** Leads to the menu until the markets screen is built. */
export const Markets = () => (
  <NotBuiltYet>
    <Button theme="primary" onPress={goToScreen(HomeTabsStackRoutes.Menu)}>
      Menu
    </Button>
  </NotBuiltYet>
);
