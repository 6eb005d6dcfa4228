export const menu = {
  header_title: 'Account Settings',
  profile: 'Profile',
  change_password: 'Change Password',
  settings: 'Settings',
  notifications: 'Notifications',
  about: 'About',
  log_out: 'Log out',
  log_out_confirm_title: 'Logout',
  log_out_confirm_text: 'Are you sure you want to log out?',
  version: 'Version {{version}}',
  build: 'Build {{build}}',
  env: 'Environment $t(envs.{{env}})',
  envs: {
    QA: 'DEV',
    PROD: 'PROD',
  },
  component_catalogue: 'Component Catalogue',
};
