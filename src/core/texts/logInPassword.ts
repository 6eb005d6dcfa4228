export const logInPassword = {
  password_title: 'Enter your password',
  password_input_label: 'Password',
  password_input_placeholder: 'Password',
  btn_log_in: 'Log in',
  forgot_password: 'Forgot your password?',
  reset_it: 'Reset it',
  forgot_btn: 'Forgot password?',
  password_error: 'Your password doesn’t match our records',
};
