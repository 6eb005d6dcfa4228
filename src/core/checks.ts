import type { ULX } from './model/types';

/** Whether a value from outside has fields: no list, and not null. */
export const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** Whether an answer is a record, or says that there is none. */
export const isRecordOrNone = (value: unknown) => value == null || isRecord(value);

export const isRecordList = (value: unknown): value is Record<string, unknown>[] =>
  Array.isArray(value) && value.every(isRecord);

/** Makes a check for records that hold a list of records in the field. */
export const hasRecordList = (field: string) => (value: unknown) =>
  isRecord(value) && isRecordList(value[field]);

/** Whether a text from outside can be an instrument's identifier. */
export const isULX = (text?: string): text is ULX => /^[a-z]{2}-[a-z0-9]{6}$/i.test(text ?? '');

/** Whether a text from outside is a page of the web, and no other kind of link. */
export const isWebAddress = (address: string) => /^https?:\/\/[^/\s]/i.test(address);

/** Whether a link opens the mail program or the phone's own. */
export const isContactAddress = (address: string) => /^(mailto|tel):/i.test(address);
