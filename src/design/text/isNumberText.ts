import type { ReactNode } from 'react';

const DIGIT = /\d/;
/** More letters than a unit or a currency has, or a hyphen that is no minus. */
const WORD = /[a-z]{4}|[a-z]-[a-z]|\d-[a-z]|^[a-z]+-/i;

const toText = (content: ReactNode): string => {
  if (Array.isArray(content)) return content.map(toText).join('');
  return typeof content === 'string' || typeof content === 'number' ? String(content) : '';
};

/** Whether a text is a number, with or without its unit: "-1.25%", "3.1bp", "4:00pm". */
export const isNumberText = (content: ReactNode) => {
  const text = toText(content);
  return DIGIT.test(text) && !WORD.test(text);
};
