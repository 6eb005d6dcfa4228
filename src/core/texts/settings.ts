export const settings = {
  header_title: 'Settings',
  color_theme: 'Color Theme',
  reset_settings: 'Reset Settings',
  reset_account_popup: {
    title: 'Reset Settings',
    text: 'This will reset all only your personal saved settings, returning them to Ulmara’s original settings. This applies to both desktop and mobile, please use with caution. Resetting to default settings will not delete any personal assets such as dashboards or watchlists.',
    cta: 'Are you sure you want to continue?',
  },
  delete_account: 'Delete Account',
  delete_account_popup: {
    title: 'Delete Account',
    text: 'Are you sure you want to delete your account?',
    placeholder: 'Enter your password',
  },
  cant_delete_account_sso_popup: {
    title: 'Delete Account',
    text: 'You are logged in with an SSO provider. Ask your system administrator to delete your account.',
  },
  notifications: 'Notifications',
};
