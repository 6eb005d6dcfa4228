import { useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { connect } from 'react-redux';
import { createSelector } from 'reselect';
import { passwordField } from '../../../auth/forms/FormParts';
import { userActionCreators } from '../../../auth/userSlice';
import type { RemoveAccountPayload } from '../../../core/model/account';
import { goToScreen } from '../../../core/navigation/navigator';
import { HomeTabsStackRoutes } from '../../../core/navigation/routes';
import { getUser } from '../../../core/store/rootState';
import { ButtonTheme } from '../../../design/button/buttonStyles';
import { TextInput } from '../../../design/input/TextInput';
import { Flex } from '../../../design/layout/Flex';
import { Modal } from '../../../design/modal/Modal';
import { MODAL_BUTTONS_PRESETS } from '../../../design/modal/modalButtons';
import type { PopupHandle } from '../../../design/overlay/Popup';
import { LinkRow } from '../../../design/settings/LinkRow';
import { SettingsRow } from '../../../design/settings/SettingsRow';
import { SettingsSection } from '../../../design/settings/SettingsSection';
import { TextLabel } from '../../../design/text/TextLabel';
import { AccountScreen } from '../AccountScreen';
import { ConfirmPopUp } from '../ConfirmPopUp';
import { hasOwnPassword } from '../hasOwnPassword';

interface SettingsProps {
  isSSO: boolean;
  resetUserSettings: () => void;
  removeUserAccount: (confirmation: RemoveAccountPayload) => void;
}

export const SettingsComponent = ({
  isSSO,
  resetUserSettings,
  removeUserAccount,
}: SettingsProps) => {
  const { t } = useTranslation();
  const resetQuestion = useRef<PopupHandle>(null);
  const ssoNotice = useRef<PopupHandle>(null);
  const deleteQuestion = useRef<PopupHandle>(null);
  const [password, setPassword] = useState('');

  const askToDelete = () => {
    setPassword('');
    (isSSO ? ssoNotice : deleteQuestion).current?.show();
  };
  const hideDeletePopUps = () => {
    ssoNotice.current?.hide();
    deleteQuestion.current?.hide();
  };
  const deleteAccount = () => {
    if (!password) return;
    hideDeletePopUps();
    removeUserAccount({ currentPassword: password });
  };

  return (
    <>
      <AccountScreen title={t('settings:header_title')}>
        <SettingsSection>
          <LinkRow
            label={t('settings:color_theme')}
            leftIcon="faRegularPalette"
            onPress={goToScreen(HomeTabsStackRoutes.ChangeTheme)}
          />
          <SettingsRow
            label={t('settings:reset_settings')}
            leftIcon="faRegularArrowRotateLeft"
            onPress={() => resetQuestion.current?.show()}
          />
        </SettingsSection>
        <SettingsSection>
          <SettingsRow
            label={t('settings:delete_account')}
            leftIcon="faRegularTrash"
            onPress={askToDelete}
            textTheme="MarketDown"
          />
        </SettingsSection>
      </AccountScreen>
      <ConfirmPopUp
        ref={resetQuestion}
        onConfirm={resetUserSettings}
        title={t('settings:reset_account_popup.title')}
      >
        <TextLabel size="M" textAlign="Justify" textTheme="Secondary">
          {t('settings:reset_account_popup.text')}
        </TextLabel>
        <Flex padding={[12, 0, 0, 0]}>
          <TextLabel size="L" textAlign="Center">
            {t('settings:reset_account_popup.cta')}
          </TextLabel>
        </Flex>
      </ConfirmPopUp>
      <Modal
        ref={ssoNotice}
        buttons={[
          { text: t('common:ok'), theme: ButtonTheme.BrandSecondary, onPress: hideDeletePopUps },
        ]}
        swipeDirection="down"
        text={t('settings:cant_delete_account_sso_popup.text')}
        title={t('settings:cant_delete_account_sso_popup.title')}
      />
      <Modal
        ref={deleteQuestion}
        buttons={MODAL_BUTTONS_PRESETS.DELETE({
          onCancel: hideDeletePopUps,
          onDelete: deleteAccount,
        })}
        swipeDirection="down"
        text={t('settings:delete_account_popup.text')}
        title={t('settings:delete_account_popup.title')}
      >
        <TextInput
          inputProps={{
            ...passwordField,
            'aria-label': t('settings:delete_account_popup.placeholder'),
            onChangeText: setPassword,
            placeholder: t('settings:delete_account_popup.placeholder'),
            value: password,
          }}
          size="M"
          type="password"
        />
      </Modal>
    </>
  );
};

export const getViewModel = createSelector([getUser], ({ userProfile }) => ({
  isSSO: !hasOwnPassword(userProfile),
}));

export const Settings = connect(getViewModel, {
  resetUserSettings: userActionCreators.resetUserSettingsRequest,
  removeUserAccount: userActionCreators.removeUserAccountRequest,
})(SettingsComponent);
