import { hasGoodLength, hasLetter, hasNumber, isEmailAddress } from '../../core/model/credentials';
import type { ValueOf } from '../../core/model/types';
import i18n from '../../core/texts';

/*
 * Each validator gives the text to show under the field. A pass is `undefined`: form fields take
 * only that as success, while the empty text is neutral.
 */

/** Refuses nothing but the empty text: accounts are registered with a blank as last name. */
export const validateEmpty = (text: string): string | undefined =>
  text === '' ? i18n.t('errors:field_empty') : undefined;

/** No stricter than it must be: the service decides which addresses exist. */
export const validateEmail = (email: string): string | undefined => {
  const address = email.trim();
  return (
    validateEmpty(address) ??
    (isEmailAddress(address) ? undefined : i18n.t('errors:email_incorrect'))
  );
};

/** With a second text, the two must be the same. */
export const validatePassword = (password: string, verify?: string): string | undefined => {
  if (!password) return i18n.t('errors:field_empty');
  const missing = [!hasLetter(password) && 'letter', !hasNumber(password) && 'number'].find(
    Boolean,
  );
  if (!hasGoodLength(password)) {
    return missing
      ? i18n.t('errors:password_incorrect_length_and_type', { type: missing })
      : i18n.t('errors:password_incorrect_length');
  }
  if (missing === 'letter') return i18n.t('errors:password_incorrect_character');
  if (missing === 'number') return i18n.t('errors:password_incorrect_number');
  if (verify !== undefined && verify !== password) return i18n.t('errors:password_did_not_match');
  return undefined;
};

/** The values are keys of the texts that name each requirement. */
export const PASSWORD_REQUIREMENTS = {
  LENGTH: 'LENGTH',
  LETTER: 'LETTER',
  NUMBER: 'NUMBER',
  MATCH: 'MATCH',
} as const;
export type PasswordRequirement = ValueOf<typeof PASSWORD_REQUIREMENTS>;

/** Which requirements the new password meets. null: not judged yet. */
export const checkPasswordRequirements = (
  password: string,
  verify: string,
): Record<PasswordRequirement, boolean | null> => ({
  LENGTH: password ? hasGoodLength(password) : null,
  LETTER: password ? hasLetter(password) : null,
  NUMBER: password ? hasNumber(password) : null,
  MATCH: password && verify ? password === verify : null,
});
