export const resetPassword = {
  title: 'Reset your password',
  email_info: 'Enter your email below and we will send a code to reset your password.',
  email: {
    label: 'Email',
    placeholder: 'Email',
  },
  btn_continue: 'Continue',
  pop_up_title: 'Reset code was sent.',
  code_info: 'Please enter the code we sent to {{email}}',
  code: {
    label: 'Code',
    placeholder: 'Enter your code',
  },
  resend_code: 'Resend code',
  password: {
    label: 'New password',
    placeholder: 'Enter new password',
  },
  btn_submit_new_password: 'Reset password',
  subtitle_verify_code: 'Input the code sent to your email.',
};
