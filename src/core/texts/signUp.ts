import { PassMaxLength, PassMinLength } from '../model/credentials';

export const signUp = {
  title_create_acc: 'Create account',
  email: {
    label: 'Email',
    placeholder: 'Email',
  },
  password: {
    label: 'Password',
    placeholder: 'Password',
  },
  password_policy: `Your password must be ${PassMinLength}-${PassMaxLength} characters, contain at least 1 letter and at least 1 number.`,
  policy: {
    part1: 'By registering you agree to our ',
    part2: 'Terms of Service ',
    part3: 'and ',
    part4: 'Privacy Policy',
  },
  btn_label_sign_up: 'Sign up',
  already_have_account: 'Already have an account?',
  log_in: 'Log in',
  title_what_name: 'What is your name?',
  first_name: {
    label: 'First name',
    placeholder: 'First name',
  },
  btn_label_next: 'Next',
  title_what_work: 'Where do you work?',
  btn_label_finish: 'Finish',
};
