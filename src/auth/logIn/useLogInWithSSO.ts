import { useCallback } from 'react';
import { useDispatch } from 'react-redux';
import { parseDeepLink } from '../../core/navigation/deepLink';
import { appActionCreators } from '../../core/store/appSlice';
import i18n from '../../core/texts';
import { authActionCreators } from '../authSlice';
import { DEEP_LINKS, SCHEME, SECTIONS } from '../deepLinks';
import { openAuthSession } from './openAuthSession';

/** The tokens of a return address. Any other link of the app could bring a stranger's. */
const readTokens = (address: string): [string, string] | undefined => {
  const { scheme, section, query = [] } = parseDeepLink(address) ?? {};
  const [jwt, refreshToken] = ['jwt', 'refreshToken'].map(name => {
    const values = query.filter(([key]) => key === name);
    return values.length === 1 ? values[0][1] : '';
  });
  return scheme === SCHEME && section === SECTIONS.SSO && jwt && refreshToken
    ? [jwt, refreshToken]
    : undefined;
};

/** Signs in on the company's own page. Settles when that page is gone, and never rejects. */
export const useLogInWithSSO = () => {
  const dispatch = useDispatch();
  const loginInWithSSO = useCallback(
    async (address: string) => {
      try {
        const result = await openAuthSession(address, DEEP_LINKS.SSO);
        const tokens = result.type === 'success' && readTokens(result.url);
        if (!tokens) throw new Error(i18n.t('logInEmail:sso_error'));
        dispatch(appActionCreators.setToken(...tokens));
        dispatch(authActionCreators.signInSuccess());
      } catch (error) {
        dispatch(appActionCreators.catchApiError(error));
      }
    },
    [dispatch],
  );
  return [loginInWithSSO] as const;
};
