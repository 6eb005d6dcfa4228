export const about = {
  header_title: 'About',
  privacy_policy: 'Privacy Policy',
  terms_and_conditions: 'Terms & Conditions',
};
