import { type NavigationProp, useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Keyboard } from 'react-native';
import { connect } from 'react-redux';
import { createSelector } from 'reselect';
import type { SignInPayload } from '../../core/model/account';
import { PublicStackRoutes } from '../../core/navigation/routes';
import { animateLayout } from '../../core/platform/animateLayout';
import { getAuth } from '../../core/store/rootState';
import { useScreenHeader } from '../../design/header/ScreenHeader';
import { FormInput } from '../../design/input/FormInput';
import { authActionCreators } from '../authSlice';
import { FormButton, FormTitle, LinkPrompt, passwordField } from '../forms/FormParts';
import { FormScreen } from '../forms/FormScreen';
import { validatePassword } from '../forms/validators';
import type { PublicStackParams } from '../PublicStackParams';

interface LogInPasswordContentProps {
  value: string;
  error?: string;
  email: string;
  setPassword: (password: string) => void;
  onNextPress: () => void;
}

export const LogInPasswordContent = ({
  value,
  error,
  email,
  setPassword,
  onNextPress,
}: LogInPasswordContentProps) => {
  const { t } = useTranslation();
  const navigation = useNavigation<NavigationProp<PublicStackParams>>();
  return (
    <>
      <FormTitle>{t('logInPassword:password_title')}</FormTitle>
      <FormInput
        error={error}
        inputProps={{
          ...passwordField,
          autoFocus: true,
          onChangeText: setPassword,
          onSubmitEditing: onNextPress,
          placeholder: t('logInPassword:password_input_placeholder'),
          value,
        }}
        label={t('logInPassword:password_input_label')}
        type="password"
      />
      <LinkPrompt
        link={t('logInPassword:reset_it')}
        onPress={() => navigation.navigate(PublicStackRoutes.ResetPassword, { email })}
        text={t('logInPassword:forgot_password')}
      />
    </>
  );
};

interface LogInPasswordProps {
  route: { params: PublicStackParams['LOG_IN_PASSWORD'] };
  isLoadingLogIn: boolean;
  logIn: (credentials: SignInPayload) => void;
}

export const LogInPasswordComponent = ({ route, isLoadingLogIn, logIn }: LogInPasswordProps) => {
  const { email } = route.params;
  const { t } = useTranslation();
  useScreenHeader({ theme: 'Primary' });
  const [password, setPassword] = useState('');
  const [passwordErr, setPasswordErr] = useState<string | undefined>('');

  const showError = (error?: string) => {
    animateLayout();
    setPasswordErr(error);
  };

  const onLoginPress = () => {
    Keyboard.dismiss();
    // The submit key works while the button does not.
    if (isLoadingLogIn) return;
    const error = validatePassword(password);
    showError(error);
    if (!error) logIn({ email, password, sessionSource: 'MOBILE' });
  };

  return (
    <FormScreen
      footer={
        <FormButton disabled={!password} loading={isLoadingLogIn} onPress={onLoginPress}>
          {t('logInPassword:btn_log_in')}
        </FormButton>
      }
    >
      <LogInPasswordContent
        email={email}
        error={passwordErr}
        onNextPress={onLoginPress}
        setPassword={text => {
          if (passwordErr !== '') showError('');
          setPassword(text);
        }}
        value={password}
      />
    </FormScreen>
  );
};

const getViewModel = createSelector([getAuth], ({ isLoading }) => ({ isLoadingLogIn: isLoading }));

export const LogInPassword = connect(getViewModel, { logIn: authActionCreators.signInRequest })(
  LogInPasswordComponent,
);
