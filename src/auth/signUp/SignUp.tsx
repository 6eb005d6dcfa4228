/*
 * Registers a new account with an email address and a password. SignUpComponent holds both values
 * with their errors, validates them on a press and sends the request through the store;
 * SignUpContent draws the fields. An error has three kinds of value that must be kept apart: an
 * empty string is neutral, undefined means the value passed, and a text or true marks a refusal.
 * The refusal of an address also blocks further presses until the address is edited.
 */
import { StackActions, useNavigation } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Keyboard, View } from 'react-native';
import { connect } from 'react-redux';
import { createSelector } from 'reselect';
import type { SignUpPayload } from '../../core/model/account';
import { SignUpFlowStep } from '../../core/model/appTypes';
import { PublicStackRoutes } from '../../core/navigation/routes';
import { animateLayout } from '../../core/platform/animateLayout';
import { getAuth } from '../../core/store/rootState';
import { useKeyboard } from '../../design/hooks/useKeyboard';
import { FormInput } from '../../design/input/FormInput';
import type { TextInputHandle } from '../../design/input/TextInput';
import { AnalyticsService } from '../../services/trackers/AnalyticsService';
import { Event, EventAction, EventActionOrigin } from '../../services/trackers/events';
import { authActionCreators } from '../authSlice';
import {
  emailField,
  FormButton,
  FormTitle,
  LinkPrompt,
  newPasswordField,
} from '../forms/FormParts';
import { FormScreen } from '../forms/FormScreen';
import { PasswordPolicy } from '../forms/PasswordPolicy';
import { validateEmail, validatePassword } from '../forms/validators';
import { PolicyContent } from './PolicyContent';
import { SignUpProgress } from './SignUpProgress';
import { useSignUpOutcome } from './useSignUpOutcome';

export const SIGN_UP_SOURCE = 'ulmara-mobile-app-client';
/* The service wants names. The onboarding asks for the real one. */
const firstName = ' ';
const lastName = ' ';

/** true: an error without a text of its own. */
type FieldError = string | true | undefined;

const fieldGap = { height: 12 };

interface SignUpContentProps {
  email: string;
  password: string;
  errorEmail: FieldError;
  errorPassword: FieldError;
  onEmailChange: (email: string) => void;
  onPasswordChange: (password: string) => void;
  onNextPress: () => void;
}

export const SignUpContent = ({
  email,
  password,
  errorEmail,
  errorPassword,
  onEmailChange,
  onPasswordChange,
  onNextPress,
}: SignUpContentProps) => {
  const { t } = useTranslation();
  // The link to the log-in replaces this screen instead of opening on top of it, so going back
  // from there does not return to the sign-up.
  const navigation = useNavigation();
  const passwordRef = useRef<TextInputHandle>(null);
  const [isPasswordFocused, setPasswordFocused] = useState(false);
  // Decides whether the password policy shows: only while the field has the focus, and not next to
  // an error, which takes its place.
  const setFocused = (isFocused: boolean) => {
    animateLayout();
    setPasswordFocused(isFocused);
  };
  return (
    <>
      <FormTitle>{t('signUp:title_create_acc')}</FormTitle>
      <FormInput
        error={errorEmail}
        inputProps={{
          ...emailField,
          autoFocus: true,
          onChangeText: onEmailChange,
          // Moves on to the password instead of sending. The ref is null until that field is
          // mounted, hence the optional call.
          onSubmitEditing: () => passwordRef.current?.focus(),
          placeholder: t('signUp:email.placeholder'),
          // The keyboard stays up on the way to the next field.
          submitBehavior: 'submit',
          value: email,
        }}
        label={t('signUp:email.label')}
      />
      <View style={fieldGap} />
      <FormInput
        error={errorPassword}
        inputProps={{
          ...newPasswordField,
          onBlur: () => setFocused(false),
          onChangeText: onPasswordChange,
          onFocus: () => setFocused(true),
          onSubmitEditing: onNextPress,
          placeholder: t('signUp:password.placeholder'),
          textContentType: 'password',
          value: password,
        }}
        label={t('signUp:password.label')}
        ref={passwordRef}
        showSuccessState
        type="password"
      />
      {isPasswordFocused && !errorPassword && <PasswordPolicy />}
      <LinkPrompt
        link={t('signUp:log_in')}
        onPress={() => navigation.dispatch(StackActions.replace(PublicStackRoutes.LogInEmail))}
        text={t('signUp:already_have_account')}
      />
    </>
  );
};

interface SignUpProps {
  isLoading: boolean;
  signUp: (registration: SignUpPayload) => void;
}

export const SignUpComponent = ({ isLoading, signUp }: SignUpProps) => {
  const { t } = useTranslation();
  const { isKeyboardVisible } = useKeyboard();
  const [email, setEmail] = useState('');
  const [emailErr, setEmailErr] = useState<FieldError>('');
  const [password, setPassword] = useState('');
  const [passwordErr, setPasswordErr] = useState<FieldError>('');
  // The callback marks the address as refused without a text. The mark is the same emailErr that
  // onSignUpPress checks, so the same address is not sent twice.
  const startWatching = useSignUpOutcome(() => setEmailErr(true));

  // No dependencies: the start is tracked once for each time the screen is mounted, not on every
  // render.
  useEffect(() => {
    AnalyticsService.trackEvent(
      Event.USER_ACTIONS,
      EventAction.SIGN_UP_START,
      EventActionOrigin.SIGN_UP,
    );
  }, []);

  const onSignUpPress = () => {
    Keyboard.dismiss();
    // The submit key works while the button does not.
    if (isLoading) return;
    animateLayout();
    // Checked before the address can end the press, so a bad password shows its error even next to
    // a refused address.
    const passwordRefusal = validatePassword(password);
    setPasswordErr(passwordRefusal);
    // A refused address is not sent again until it is edited.
    if (emailErr) return;
    const emailRefusal = validateEmail(email);
    // Both results are shown together. With a good address and a bad password, emailErr becomes
    // undefined, which does not block: the next press needs only a better password. With a bad
    // address it becomes the refusal, and the next press stops above until onEmailChange clears
    // it.
    if (emailRefusal || passwordRefusal) {
      setEmailErr(emailRefusal);
      return;
    }
    setEmailErr(undefined);
    // Comes before the request, so that the watch is already on when the outcome arrives.
    startWatching();
    signUp({
      isTermsAccepted: true,
      source: SIGN_UP_SOURCE,
      // The log-in trims, and could never reach an account with blanks around its address.
      email: email.trim(),
      lastName,
      firstName,
      password,
      sessionSource: 'MOBILE',
    });
  };

  return (
    <>
      <SignUpProgress step={SignUpFlowStep.SignUp} />
      <FormScreen
        footer={
          <>
            {!isKeyboardVisible && <PolicyContent />}
            <FormButton disabled={!email || !password} loading={isLoading} onPress={onSignUpPress}>
              {t('signUp:btn_label_sign_up')}
            </FormButton>
          </>
        }
      >
        <SignUpContent
          email={email}
          errorEmail={emailErr}
          errorPassword={passwordErr}
          onEmailChange={text => {
            // An animation is needed only when an error or a check is about to go. While the field
            // is neutral, typing changes nothing but the text.
            if (emailErr !== '') animateLayout();
            setEmail(text);
            // Any edit makes the field neutral again and lifts the block in onSignUpPress.
            setEmailErr('');
          }}
          onNextPress={onSignUpPress}
          onPasswordChange={text => {
            // Runs on each edit, since any of them can bring or remove the check, or end an error
            // from the last press.
            animateLayout();
            setPassword(text);
            // No error while typing: a good password gets its check, any other stays neutral.
            setPasswordErr(validatePassword(text) && '');
          }}
          password={password}
        />
      </FormScreen>
    </>
  );
};

/**
 * Hands out the same object until the auth state changes, so connect has nothing new to compare
 * after other updates.
 */
const getViewModel = createSelector([getAuth], ({ isLoading }) => ({ isLoading }));

/**
 * The bound action returns nothing that is used here: progress comes back through isLoading, and a
 * refusal through useSignUpOutcome.
 */
export const SignUp = connect(getViewModel, { signUp: authActionCreators.signUpRequest })(
  SignUpComponent,
);
