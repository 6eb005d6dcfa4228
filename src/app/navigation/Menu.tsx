/*
 * Offers a log-out button and, outside production, a link to the catalogue. The button only
 * dispatches the request and does not navigate, because the root chooses its stack by `isLogged`.
 */
import { useTranslation } from 'react-i18next';
import { useDispatch } from 'react-redux';
import { authActionCreators } from '../../auth/authSlice';
import { CatalogueLink } from '../../auth/CatalogueLink';
import { Button } from '../../design/button/Button';
import { isProd } from '../../services/environment';
import { NotBuiltYet } from './NotBuiltYet';

/** Keeps the way out open until the account menu is built. */
export const Menu = () => {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  return (
    <NotBuiltYet>
      <Button theme="primary" onPress={() => dispatch(authActionCreators.signOutRequest())}>
        {t('menu:log_out')}
      </Button>
      {!isProd && <CatalogueLink />}
    </NotBuiltYet>
  );
};
