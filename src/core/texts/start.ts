export const start = {
  title: 'The global market in your pocket.',
  sign_in_btn: 'Log in',
  sign_up_btn: 'Sign up for free',
};
