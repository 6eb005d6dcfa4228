import { useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Keyboard } from 'react-native';
import { connect } from 'react-redux';
import { emailField } from '../../../auth/forms/FormParts';
import { validateEmail, validateEmpty } from '../../../auth/forms/validators';
import { WORK_PLACES } from '../../../auth/onboarding/workPlaces';
import { userActionCreators } from '../../../auth/userSlice';
import type { UpdateEmailPayload, UpdateProfilePayload } from '../../../core/model/account';
import { appActionCreators } from '../../../core/store/appSlice';
import { RadioListModal } from '../../../design/choices/RadioList';
import type { TextInputHandle } from '../../../design/input/TextInput';
import { SettingsSection } from '../../../design/settings/SettingsSection';
import { TextInputSettingsRow } from '../../../design/settings/TextInputSettingsRow';
import { TextSettingsRow } from '../../../design/settings/TextSettingsRow';
import { ElementState } from '../../../design/tokens/tokens';
import { AccountScreen } from '../AccountScreen';
import { getViewModel, type ProfileViewModel } from './getViewModel';
import { LeaveGuard } from './LeaveGuard';
import { SSONotice } from './SSONotice';
import { useForm } from './useForm';

interface EditProfileProps extends Omit<ProfileViewModel, 'isPasswordUpdated'> {
  updateUserProfile: (changes: Partial<UpdateProfilePayload>) => void;
  updateUserEmail: (change: UpdateEmailPayload) => void;
  showErrorMessage: (message: string) => void;
}

export const EditProfileComponent = ({
  canEdit,
  isSaving,
  updateUserProfile,
  updateUserEmail,
  showErrorMessage,
  ...profile
}: EditProfileProps) => {
  const { t } = useTranslation();
  const stored = {
    firstName: profile.firstName ?? '',
    lastName: profile.lastName ?? '',
    email: profile.email ?? '',
    workplace: profile.workplace,
  };
  const { values, changes, hasErrors, getState, edit, markProblems } = useForm(stored);
  const [sent, setSent] = useState<typeof values>();
  const [isListOpen, setListOpen] = useState(false);
  const lastNameInput = useRef<TextInputHandle>(null);
  const emailInput = useRef<TextInputHandle>(null);

  const { firstName, lastName, workplace } = values;
  const { email: _, workplace: picked, ...names } = changes;
  // Keyboards add a blank, and the log-in could never send such an address.
  const email = values.email.trim();
  const isEmailChanged = email !== stored.email.trim();
  const isChanged = isEmailChanged || !!picked || Object.keys(names).length > 0;
  const isSavePossible = isChanged && !hasErrors;
  const keys = Object.keys(changes) as (keyof typeof changes)[];
  // Should it fail, the toast says so, wherever the user is by then.
  const isOnItsWay = isSaving && keys.every(key => changes[key] === sent?.[key]);

  const save = () => {
    Keyboard.dismiss();
    if (!isSavePossible) return;
    const problems = markProblems({
      firstName: validateEmpty(firstName),
      lastName: validateEmpty(lastName),
      email: validateEmail(email),
    });
    if (problems.length > 0) {
      showErrorMessage([...new Set(problems)].join('\n'));
      return;
    }
    edit('email', email);
    setSent({ ...values, email });
    if (picked || Object.keys(names).length > 0) {
      updateUserProfile({ ...names, ...(picked && { workPlace: picked.value }) });
    }
    // The service takes the new address in both fields.
    if (isEmailChanged) updateUserEmail({ email, newEmail: email });
  };

  const openList = () => {
    Keyboard.dismiss();
    setListOpen(true);
  };
  const closeList = () => setListOpen(false);
  const pickWorkplace = (chosen: string) => {
    edit(
      'workplace',
      WORK_PLACES.find(({ value }) => value === chosen),
    );
    closeList();
  };

  const field = (
    key: 'firstName' | 'lastName' | 'email',
    textKey: 'first_name' | 'last_name' | 'email',
  ) => ({
    fixedWidth: true,
    inputState: canEdit ? getState(key) : ElementState.Disabled,
    label: t(`editProfile:${textKey}_input_label`),
    onChangeText: (text: string) => edit(key, text),
    placeholder: t(`editProfile:${textKey}_input_placeholder`),
    value: values[key],
  });

  return (
    <>
      <AccountScreen
        isSavePossible={isSavePossible}
        onSave={canEdit ? save : undefined}
        title={t('editProfile:header_title')}
      >
        <SettingsSection>
          <TextInputSettingsRow {...field('firstName', 'first_name')} nextInput={lastNameInput} />
          <TextInputSettingsRow
            {...field('lastName', 'last_name')}
            ref={lastNameInput}
            nextInput={emailInput}
          />
          <TextInputSettingsRow {...emailField} {...field('email', 'email')} ref={emailInput} />
          <TextSettingsRow
            fixedWidth
            fullWidth
            label={t('editProfile:workplace_picker_label')}
            onPress={canEdit ? openList : undefined}
            rightLabel={workplace?.label ?? t('editProfile:workplace_picker_placeholder')}
            textTheme={canEdit ? 'Primary' : 'Dim'}
          />
        </SettingsSection>
        {!canEdit && <SSONotice>{t('editProfile:sso_disclaimer')}</SSONotice>}
      </AccountScreen>
      <RadioListModal
        data={WORK_PLACES}
        isVisible={isListOpen}
        onCancel={closeList}
        onSelect={pickWorkplace}
        selected={workplace?.value}
        title={t('editProfile:workplace_picker_label')}
      />
      <LeaveGuard isChanged={isChanged && !isOnItsWay} onAsk={closeList} />
    </>
  );
};

export const EditProfile = connect(getViewModel, {
  updateUserProfile: userActionCreators.updateUserProfileRequest,
  updateUserEmail: userActionCreators.updateUserEmailRequest,
  showErrorMessage: appActionCreators.showErrorMessage,
})(EditProfileComponent);
