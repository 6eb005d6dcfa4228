/* What an account needs. The app checks it while the user types, the service before it stores it. */

export const isEmailAddress = (text: string) => /^[^\s@]+@[^\s@]+\.[^\s@]+$/.test(text);

export const PassMinLength = 6;
export const PassMaxLength = 40;

/** Letters of any script. */
export const hasLetter = (text: string) => /\p{L}/u.test(text);
export const hasNumber = (text: string) => /\d/.test(text);
export const hasGoodLength = ({ length }: string) =>
  length >= PassMinLength && length <= PassMaxLength;
