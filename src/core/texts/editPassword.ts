import { PassMaxLength, PassMinLength } from '../model/credentials';

export const editPassword = {
  header_title: 'Change Password',
  current_pass_input_label: 'Current',
  current_pass_input_placeholder: 'enter current password',
  new_pass_input_label: 'New',
  new_pass_input_placeholder: 'enter new password',
  confirm_pass_input_label: 'Verify',
  confirm_pass_input_placeholder: 're-enter new password',
  sso_disclaimer:
    'You are logged in with an SSO provider.\nAsk your administrator to change your password.',
  password_requirements: {
    LENGTH: `Your password must be ${PassMinLength}-${PassMaxLength} characters`,
    LETTER: 'Must contain at least 1 letter',
    NUMBER: 'Must contain at least 1 number',
    MATCH: 'New password matches verify password',
  },
  fields: {
    currentPass: 'Current Password',
    newPass: 'New Password',
    confirmPass: 'Verify Password',
  },
};
