import { StackActions, useNavigation } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Keyboard } from 'react-native';
import { PublicStackRoutes } from '../../core/navigation/routes';
import { animateLayout } from '../../core/platform/animateLayout';
import { useScreenHeader } from '../../design/header/ScreenHeader';
import { FormInput } from '../../design/input/FormInput';
import { emailField, FormButton, FormTitle, LinkPrompt } from '../forms/FormParts';
import { FormScreen } from '../forms/FormScreen';
import { validateEmail } from '../forms/validators';
import { useGetSSOLink } from './useGetSSOLink';
import { useLogInWithSSO } from './useLogInWithSSO';

interface LogInEmailContentProps {
  value: string;
  error?: string;
  setEmail: (email: string) => void;
  onNextPress: () => void;
}

export const LogInEmailContent = ({
  value,
  error,
  setEmail,
  onNextPress,
}: LogInEmailContentProps) => {
  const { t } = useTranslation();
  const navigation = useNavigation();
  return (
    <>
      <FormTitle>{t('logInEmail:email_title')}</FormTitle>
      <FormInput
        error={error}
        inputProps={{
          ...emailField,
          autoFocus: true,
          onChangeText: setEmail,
          onSubmitEditing: onNextPress,
          placeholder: t('logInEmail:email_input_placeholder'),
          value,
        }}
        label={t('logInEmail:email_input_label')}
      />
      <LinkPrompt
        link={t('logInEmail:sign_up')}
        // In place of this screen, so that back leads to the start from either.
        onPress={() => navigation.dispatch(StackActions.replace(PublicStackRoutes.SignUp))}
        text={t('logInEmail:new_to_ulmara')}
      />
    </>
  );
};

/** First step of the log-in: single sign-on, or on to the password. */
export const LogInEmail = () => {
  const { t } = useTranslation();
  useScreenHeader({ theme: 'Primary' });
  const [email, setEmail] = useState('');
  const [emailErr, setEmailErr] = useState<string | undefined>('');
  const [getSSOLink, isLoading] = useGetSSOLink(email);
  const [loginInWithSSO] = useLogInWithSSO();
  const isRunning = useRef(false);

  const showError = (error?: string) => {
    animateLayout();
    setEmailErr(error);
  };

  const onNextPress = async () => {
    Keyboard.dismiss();
    if (isRunning.current) return;
    const error = validateEmail(email);
    showError(error);
    if (error) return;
    isRunning.current = true;
    const address = await getSSOLink(email);
    if (address) await loginInWithSSO(address);
    isRunning.current = false;
  };

  return (
    <FormScreen
      footer={
        <FormButton disabled={!email} loading={isLoading} onPress={onNextPress}>
          {t('logInEmail:btn_next')}
        </FormButton>
      }
    >
      <LogInEmailContent
        error={emailErr}
        onNextPress={onNextPress}
        setEmail={text => {
          setEmail(text.trim());
          if (emailErr !== '') showError('');
        }}
        value={email}
      />
    </FormScreen>
  );
};
