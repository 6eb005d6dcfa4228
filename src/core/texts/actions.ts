export const actions = {
  profile_updated: 'Profile was updated successfully',
  email_updated: 'Email was updated successfully',
  password_updated: 'Password was updated successfully',
  reset_settings: 'Settings were reset to default',
  feedback_sent: 'Feedback sent successfully',
  account_removed: 'Account was removed',
};
