/*
 * Walks a user through three steps on one screen: the email address, the code from the mail, the
 * new password. ResetPasswordComponent keeps the form and the step, calls AuthService itself, and
 * moves on only when a call has succeeded; ResetPasswordContent draws the field of the current
 * step and reports back. The calls build on each other: the address goes into the later two, and
 * the code is sent twice, first to be verified and then with the new password. The last step ends
 * in a log-in through the store, whose progress comes back as isLoggingIn.
 */
import { useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Keyboard } from 'react-native';
import { connect } from 'react-redux';
import type { SignInPayload } from '../../core/model/account';
import type { ValueOf } from '../../core/model/types';
import { animateLayout } from '../../core/platform/animateLayout';
import { appActionCreators } from '../../core/store/appSlice';
import { getAuth, type RootState } from '../../core/store/rootState';
import i18n from '../../core/texts';
import { useScreenHeader } from '../../design/header/ScreenHeader';
import { FormInput } from '../../design/input/FormInput';
import { Flex } from '../../design/layout/Flex';
import { TextLabel } from '../../design/text/TextLabel';
import { TextLink } from '../../design/text/TextLink';
import { AuthService } from '../../services';
import { authActionCreators } from '../authSlice';
import { FadeIn } from '../forms/FadeIn';
import { codeField, emailField, FormButton, FormTitle, newPasswordField } from '../forms/FormParts';
import { FormScreen } from '../forms/FormScreen';
import { PasswordPolicy } from '../forms/PasswordPolicy';
import { validateEmail, validatePassword } from '../forms/validators';
import type { PublicStackParams } from '../PublicStackParams';

/** Each value is also the name of the form field that the step fills. */
export const ResetPasswordFlowStep = {
  Email: 'email',
  VerificationEmailCode: 'verificationEmailCode',
  NewPassword: 'newPassword',
} as const;
export type ResetPasswordFlowStep = ValueOf<typeof ResetPasswordFlowStep>;

/**
 * Checked against the steps, so a step added without a label does not compile.
 */
const BUTTON_LABELS = {
  email: 'resetPassword:btn_continue',
  verificationEmailCode: 'resetPassword:btn_continue',
  newPassword: 'resetPassword:btn_submit_new_password',
} as const satisfies Record<ResetPasswordFlowStep, string>;
export const getButtonLabel = (step: ResetPasswordFlowStep) => i18n.t(BUTTON_LABELS[step]);

interface ResetPasswordContentProps {
  step: ResetPasswordFlowStep;
  email: string;
  code: string;
  password: string;
  errorEmail?: string;
  /**
   * An empty string leaves the field neutral, a text shows as an error, and undefined lets a good
   * password get its check.
   */
  errorPassword?: string;
  onEmailChange: (email: string) => void;
  onCodeChange: (code: string) => void;
  onPasswordChange: (password: string) => void;
  /**
   * Serves the submit key of the email field as well as the "Resend code" link of the next step.
   */
  onSendMail: () => void;
  onSendCode: () => void;
  onSendNewPassword: () => void;
}

export const ResetPasswordContent = ({
  step,
  email,
  code,
  password,
  errorEmail,
  errorPassword,
  onEmailChange,
  onCodeChange,
  onPasswordChange,
  onSendMail,
  onSendCode,
  onSendNewPassword,
}: ResetPasswordContentProps) => {
  const { t } = useTranslation();
  const [isFocused, setIsFocused] = useState(false);
  const setFocused = (isNowFocused: boolean) => {
    animateLayout();
    setIsFocused(isNowFocused);
  };
  // Spread after the presets of each field, so these handlers win over any of the same name there.
  // All three inputs report their focus, but it is read in the last step alone, to show the
  // password policy.
  const field = {
    onBlur: () => setFocused(false),
    onFocus: () => setFocused(true),
    returnKeyType: 'done',
  } as const;
  // Picks the text by step. The empty one for the new password makes the check on info below leave
  // out the whole block, padding included. The address is shown trimmed, as it was sent.
  const info = {
    email: t('resetPassword:email_info'),
    verificationEmailCode: t('resetPassword:code_info', { email: email.trim() }),
    newPassword: '',
  }[step];
  return (
    <>
      <FormTitle>{t('resetPassword:title')}</FormTitle>
      {!!info && (
        <Flex alignItems="flex-start" padding={[0, 0, 24, 0]} width="Fill">
          <TextLabel size="XL" textTheme="Secondary">
            {info}
          </TextLabel>
        </Flex>
      )}
      {step === ResetPasswordFlowStep.Email && (
        <FormInput
          error={errorEmail}
          inputProps={{
            ...emailField,
            ...field,
            autoFocus: true,
            onChangeText: onEmailChange,
            onSubmitEditing: onSendMail,
            placeholder: t('resetPassword:email.placeholder'),
            value: email,
          }}
          label={t('resetPassword:email.label')}
        />
      )}
      {step === ResetPasswordFlowStep.VerificationEmailCode && (
        <FadeIn key={step}>
          <FormInput
            error=""
            inputProps={{
              ...codeField,
              ...field,
              onChangeText: onCodeChange,
              onSubmitEditing: onSendCode,
              placeholder: t('resetPassword:code.placeholder'),
              value: code,
            }}
            label={t('resetPassword:code.label')}
          />
        </FadeIn>
      )}
      {step === ResetPasswordFlowStep.NewPassword && (
        <FadeIn key={step}>
          <FormInput
            error={errorPassword}
            inputProps={{
              ...newPasswordField,
              ...field,
              autoFocus: true,
              onChangeText: onPasswordChange,
              onSubmitEditing: onSendNewPassword,
              placeholder: t('resetPassword:password.placeholder'),
              value: password,
            }}
            label={t('resetPassword:password.label')}
            showSuccessState
            type="password"
          />
          {isFocused && !errorPassword && <PasswordPolicy />}
        </FadeIn>
      )}
      {step === ResetPasswordFlowStep.VerificationEmailCode && (
        <Flex alignSelf="flex-start" padding={[12, 0]}>
          <TextLink onPress={onSendMail}>{t('resetPassword:resend_code')}</TextLink>
        </Flex>
      )}
    </>
  );
};

interface ResetPasswordProps {
  isLoggingIn?: boolean;
  route: { params: PublicStackParams['RESET_PASSWORD'] };
  showError: (error: unknown) => void;
  logIn: (credentials: SignInPayload) => void;
  /**
   * Starts the log-in and returns nothing to wait for: its progress is seen through isLoggingIn
   * only.
   */
  forgotPassGetCode: () => void;
  forgotPassVerifyCode: () => void;
  forgotPassChange: () => void;
}

export const ResetPasswordComponent = ({
  route,
  isLoggingIn,
  showError,
  logIn,
  forgotPassGetCode,
  forgotPassVerifyCode,
  forgotPassChange,
}: ResetPasswordProps) => {
  useScreenHeader({ theme: 'Primary' });
  const [step, setStep] = useState<ResetPasswordFlowStep>(ResetPasswordFlowStep.Email);
  const [isLoading, setLoading] = useState(false);
  // A ref, because it changes at once. isLoading is seen only after the next render, so two quick
  // presses would both find it false and send two calls.
  const isRunning = useRef(false);
  // The three input fields carry the names of the steps, so that form[step] is the value of the
  // field on screen. The address starts with the one passed by the route.
  const [form, setForm] = useState<{
    email: string;
    emailErr?: string;
    verificationEmailCode: string;
    newPassword: string;
    newPasswordErr?: string;
  }>({
    email: route.params.email,
    emailErr: '',
    verificationEmailCode: '',
    newPassword: '',
    newPasswordErr: '',
  });
  /** The code is spent by the change: after it, only the log-in can be repeated. */
  const changedPassword = useRef<string>(undefined);

  // Merges into the current form, not the one of the render that made the handler: a call that
  // ends late changes its own fields and keeps what was typed meanwhile.
  const change = (fields: Partial<typeof form>) => {
    animateLayout();
    setForm(current => ({ ...current, ...fields }));
  };

  /** One call at a time: submit keys and "Resend code" work while the button does not. */
  const run = async (call: () => Promise<unknown>, onSuccess: () => void) => {
    // A call that comes while another runs is dropped, not queued.
    if (isRunning.current) return;
    isRunning.current = true;
    setLoading(true);
    try {
      await call();
      // Inside the try, so an error thrown here reaches showError like a failed call. After a
      // failed call it is skipped, and the step stays as it is.
      onSuccess();
    } catch (error) {
      showError(error);
    } finally {
      isRunning.current = false;
      setLoading(false);
    }
  };

  const email = form.email.trim();
  const { verificationEmailCode: verificationCode, newPassword } = form;

  const onSendMail = () => {
    Keyboard.dismiss();
    const emailErr = validateEmail(email);
    change({ emailErr });
    if (emailErr) return;
    void run(
      () => AuthService.forgotPasswordRequest({ email }),
      () => {
        forgotPassGetCode();
        // Where the code went, also when the field was edited meanwhile.
        change({ email });
        // "Resend code" asks too, and must not lead back.
        setStep(current =>
          current === ResetPasswordFlowStep.Email
            ? ResetPasswordFlowStep.VerificationEmailCode
            : current,
        );
      },
    );
  };

  const onSendCode = () => {
    Keyboard.dismiss();
    // The submit key gets here with an empty field too, although the button is disabled then.
    if (!verificationCode) return;
    void run(
      () => AuthService.forgotPasswordVerify({ email, verificationCode }),
      () => {
        forgotPassVerifyCode();
        setStep(ResetPasswordFlowStep.NewPassword);
      },
    );
  };

  const onSendNewPassword = () => {
    Keyboard.dismiss();
    const newPasswordErr = validatePassword(newPassword);
    change({ newPasswordErr });
    // A running log-in stops the press here, since run knows only of its own calls and would let
    // it through.
    if (newPasswordErr || isLoggingIn) return;
    // Uses the address and password of the render in which the press happened, so the log-in
    // matches what the change was called with, even if the field is edited while that call runs.
    const logInWithIt = () => {
      logIn({ email, password: newPassword, sessionSource: 'MOBILE' });
    };
    // Say the change to "X" succeeded but the log-in failed. The next press with "X" still in the
    // field finds it here and only logs in, without sending the used code again.
    if (changedPassword.current === newPassword) {
      logInWithIt();
      return;
    }
    void run(
      () => AuthService.forgotPasswordChange({ email, verificationCode, newPassword }),
      () => {
        // Noted before the log-in starts, so that it holds however that ends.
        changedPassword.current = newPassword;
        forgotPassChange();
        logInWithIt();
      },
    );
  };

  const onPress = {
    email: onSendMail,
    verificationEmailCode: onSendCode,
    newPassword: onSendNewPassword,
  }[step];

  // The button is disabled while the field of the current step is empty. Blanks count as filled
  // there, so an address of two blanks enables it, and validateEmail then gets an empty string.
  // The spinner covers both the calls of run and the log-in that follows them. The code is set
  // without an animation, as its field has no error to show or hide.
  return (
    <FormScreen
      footer={
        <FormButton disabled={!form[step]} loading={isLoading || isLoggingIn} onPress={onPress}>
          {getButtonLabel(step)}
        </FormButton>
      }
    >
      <ResetPasswordContent
        code={verificationCode}
        email={form.email}
        errorEmail={form.emailErr}
        errorPassword={form.newPasswordErr}
        onCodeChange={code => setForm(current => ({ ...current, verificationEmailCode: code }))}
        onEmailChange={text => change({ email: text, emailErr: '' })}
        onPasswordChange={text =>
          change({ newPassword: text, newPasswordErr: validatePassword(text) && '' })
        }
        onSendCode={onSendCode}
        onSendMail={onSendMail}
        onSendNewPassword={onSendNewPassword}
        password={newPassword}
        step={step}
      />
    </FormScreen>
  );
};

/**
 * A new object each time is fine here: connect compares its fields, and the only one is a flag.
 */
const getViewModel = (state: RootState) => ({
  isLoggingIn: getAuth(state).isLoggingInWithNewPassword,
});

export const ResetPassword = connect(getViewModel, {
  showError: appActionCreators.catchApiError,
  logIn: authActionCreators.signInOnNewPasswordRequest,
  forgotPassGetCode: authActionCreators.forgotPassGetCodeRequest,
  forgotPassVerifyCode: authActionCreators.forgotPassVerifyCodeRequest,
  forgotPassChange: authActionCreators.forgotPassChangeRequest,
})(ResetPasswordComponent);
