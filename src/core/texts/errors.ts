import { PassMaxLength, PassMinLength } from '../model/credentials';

export const errors = {
  unexpected_error: 'Unexpected error',
  something_went_wrong: 'Something went wrong',
  authorization_error: 'This session has been closed\nYou’ve exceeded the active session limit',
  reporting_attributes_error: 'Error sending attributes error',
  not_available: 'This is not available.',
  no_watchlist_data: 'No watchlist data',
  cannot_open_link: { title: 'ERROR', text: "Can't open url: {{reason}}" },
  field_empty: "Field can't be empty",
  email_incorrect: 'Please enter a valid email',
  password_incorrect_length: `Password must be ${PassMinLength}-${PassMaxLength} characters long`,
  password_incorrect_length_and_type: `Your password must be ${PassMinLength}-${PassMaxLength} characters and contain at least 1 {{type}}`,
  password_incorrect_character: 'Password must contains at least 1 letter',
  password_incorrect_number: 'Password must contains at least 1 number',
  password_did_not_match: "Passwords don't match",
  reset_code_incorrect_length: 'The code must be 6 symbols',
  authorization_expired: 'Authorization expired',
  reporting_report_error: 'Error sending report error',
};
