import { useEffect, useRef } from 'react';
import { useTranslation } from 'react-i18next';
import { Keyboard } from 'react-native';
import { connect } from 'react-redux';
import { newPasswordField, passwordField } from '../../../auth/forms/FormParts';
import {
  checkPasswordRequirements,
  validateEmpty,
  validatePassword,
} from '../../../auth/forms/validators';
import { userActionCreators } from '../../../auth/userSlice';
import type { UpdatePasswordPayload } from '../../../core/model/account';
import { appActionCreators } from '../../../core/store/appSlice';
import { TextInputType } from '../../../design/input/inputStyles';
import type { TextInputHandle } from '../../../design/input/TextInput';
import { SettingsSection } from '../../../design/settings/SettingsSection';
import { TextInputSettingsRow } from '../../../design/settings/TextInputSettingsRow';
import { AccountScreen } from '../AccountScreen';
import { getViewModel, type ProfileViewModel } from './getViewModel';
import { PasswordRequirementsList } from './PasswordRequirementsList';
import { SSONotice } from './SSONotice';
import { useForm } from './useForm';

interface EditPasswordProps extends Pick<ProfileViewModel, 'canEdit' | 'isPasswordUpdated'> {
  updateUserPassword: (change: UpdatePasswordPayload) => void;
  showErrorMessage: (message: string) => void;
}

const EMPTY = { currentPass: '', newPass: '', confirmPass: '' };

export const EditPasswordComponent = ({
  canEdit,
  isPasswordUpdated,
  updateUserPassword,
  showErrorMessage,
}: EditPasswordProps) => {
  const { t } = useTranslation();
  const { values, hasErrors, getState, edit, markProblems, reset } = useForm(EMPTY);
  const newInput = useRef<TextInputHandle>(null);
  const confirmInput = useRef<TextInputHandle>(null);
  const { currentPass, newPass, confirmPass } = values;
  const requirements = checkPasswordRequirements(newPass, confirmPass);
  const isSavePossible = !hasErrors && Object.values(requirements).every(Boolean);

  useEffect(() => {
    if (isPasswordUpdated) reset();
  }, [isPasswordUpdated, reset]);

  const save = () => {
    if (!isSavePossible) return;
    const problems = markProblems({
      currentPass: validateEmpty(currentPass),
      newPass: validatePassword(newPass),
      confirmPass: validatePassword(confirmPass, newPass),
    });
    if (problems.length > 0) {
      showErrorMessage(problems.join('\n'));
      return;
    }
    Keyboard.dismiss();
    updateUserPassword({ password: currentPass, newPassword: newPass });
  };

  const field = (
    key: keyof typeof EMPTY,
    textKey: 'current_pass' | 'new_pass' | 'confirm_pass',
  ) => ({
    fixedWidth: true,
    inputState: getState(key),
    inputType: TextInputType.Password,
    label: t(`editPassword:${textKey}_input_label`),
    onChangeText: (text: string) => edit(key, text),
    placeholder: t(`editPassword:${textKey}_input_placeholder`),
    value: values[key],
  });

  const title = t('editPassword:header_title');
  if (!canEdit) {
    return (
      <AccountScreen title={title}>
        <SSONotice>{t('editPassword:sso_disclaimer')}</SSONotice>
      </AccountScreen>
    );
  }
  return (
    <AccountScreen isSavePossible={isSavePossible} onSave={save} title={title}>
      <SettingsSection>
        <TextInputSettingsRow
          {...passwordField}
          {...field('currentPass', 'current_pass')}
          nextInput={newInput}
        />
      </SettingsSection>
      <SettingsSection>
        <TextInputSettingsRow
          {...newPasswordField}
          {...field('newPass', 'new_pass')}
          ref={newInput}
          nextInput={confirmInput}
        />
        <TextInputSettingsRow
          {...newPasswordField}
          {...field('confirmPass', 'confirm_pass')}
          ref={confirmInput}
        />
      </SettingsSection>
      <PasswordRequirementsList values={requirements} />
    </AccountScreen>
  );
};

export const EditPassword = connect(getViewModel, {
  updateUserPassword: userActionCreators.updateUserPasswordRequest,
  showErrorMessage: appActionCreators.showErrorMessage,
})(EditPasswordComponent);
