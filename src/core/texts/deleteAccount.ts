export const deleteAccount = {
  header_title: 'Delete Account',
  delete_btn: 'Delete account',
  current_pass_input_label: 'Current password',
  current_pass_input_placeholder: 'Enter current password',
};
