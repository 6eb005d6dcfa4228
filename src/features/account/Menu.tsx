import { useRef } from 'react';
import { useTranslation } from 'react-i18next';
import { connect } from 'react-redux';
import { createSelector } from 'reselect';
import { authActionCreators } from '../../auth/authSlice';
import type { APIEnvironment } from '../../core/model/apiEnvironment';
import { goToScreen } from '../../core/navigation/navigator';
import { HomeTabsStackRoutes } from '../../core/navigation/routes';
import type { PopupHandle } from '../../design/overlay/Popup';
import { LinkRow } from '../../design/settings/LinkRow';
import { SettingsRow } from '../../design/settings/SettingsRow';
import { SettingsSection } from '../../design/settings/SettingsSection';
import { getShownAPIEnvironment, isProd } from '../../services/environment';
import { AccountScreen } from './AccountScreen';
import { ConfirmPopUp } from './ConfirmPopUp';
import { DeveloperTools } from './DeveloperTools';
import { MenuFooter } from './MenuFooter';

interface MenuProps {
  apiEnvironment: APIEnvironment;
  signOut: () => void;
}

export const MenuComponent = ({ apiEnvironment, signOut }: MenuProps) => {
  const { t } = useTranslation();
  const logOutQuestion = useRef<PopupHandle>(null);
  return (
    <>
      <AccountScreen title={t('menu:header_title')}>
        <SettingsSection>
          <LinkRow
            label={t('menu:profile')}
            leftIcon="faRegularUser"
            onPress={goToScreen(HomeTabsStackRoutes.EditProfile)}
          />
          <LinkRow
            label={t('menu:change_password')}
            leftIcon="faRegularLock"
            onPress={goToScreen(HomeTabsStackRoutes.EditPassword)}
          />
        </SettingsSection>
        <SettingsSection>
          <LinkRow
            label={t('menu:settings')}
            leftIcon="faRegularSliders"
            onPress={goToScreen(HomeTabsStackRoutes.Settings)}
          />
          <LinkRow
            label={t('menu:notifications')}
            leftIcon="faRegularBell"
            onPress={goToScreen(HomeTabsStackRoutes.NotificationsSettings)}
          />
          <LinkRow
            label={t('menu:about')}
            leftIcon="faRegularCircleInfo"
            onPress={goToScreen(HomeTabsStackRoutes.About)}
          />
        </SettingsSection>
        {!isProd && (
          <>
            <SettingsSection>
              <LinkRow
                label={t('menu:component_catalogue')}
                leftIcon="faRegularBook"
                onPress={goToScreen(HomeTabsStackRoutes.ComponentCatalogue)}
              />
            </SettingsSection>
            <DeveloperTools />
          </>
        )}
        <SettingsSection>
          <SettingsRow
            label={t('menu:log_out')}
            leftIcon="faRegularArrowRightFromBracket"
            onPress={() => logOutQuestion.current?.show()}
          />
        </SettingsSection>
        <MenuFooter apiEnvironment={apiEnvironment} />
      </AccountScreen>
      <ConfirmPopUp
        ref={logOutQuestion}
        onConfirm={signOut}
        text={t('menu:log_out_confirm_text')}
        title={t('menu:log_out_confirm_title')}
      />
    </>
  );
};

export const getViewModel = createSelector([getShownAPIEnvironment], apiEnvironment => ({
  apiEnvironment,
}));

export const Menu = connect(getViewModel, { signOut: authActionCreators.signOutRequest })(
  MenuComponent,
);
