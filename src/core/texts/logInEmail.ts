export const logInEmail = {
  email_title: 'Welcome back',
  email_input_label: 'Email',
  email_input_placeholder: 'Email',
  btn_next: 'Next',
  new_to_ulmara: 'New to Ulmara?',
  sign_up: 'Sign up',
  sso_error: 'SSO login failed. Please try again.',
  sign_in_btn: 'Sign In',
  email_error: 'Please enter a valid email address',
};
