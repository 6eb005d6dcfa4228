import type { ULX } from './model/types';

/** Whether a text from outside can be an instrument's identifier. */
export const isULX = (text?: string): text is ULX => /^[a-z]{2}-[a-z0-9]{6}$/i.test(text ?? '');
