import { createAction } from './createAction';

/** What belongs to the signed-in user. It is loaded at the start and after each log-in. */
export type UserRecords = 'profile' | 'watchlists' | 'alerts';

/** Those that have come. */
export type UserRecordsState = Readonly<Partial<Record<UserRecords, true>>>;

/** A screen by itself, as in its test, may have a part of the store alone. */
interface StateWithRecords {
  userRecords?: UserRecordsState;
}

/** Until its records are there, a list that is empty does not mean that the user has none. */
export const areRecordsMissing = (
  { userRecords }: StateWithRecords,
  records: readonly UserRecords[],
) => !!userRecords && records.some(kind => !userRecords[kind]);

/** Another device may have changed them. They are loaded again, and no screen shows it. */
export const RENEW_USER_RECORDS = 'RENEW_USER_RECORDS';
export const renewUserRecords = () => createAction(RENEW_USER_RECORDS);
export type RenewAction = ReturnType<typeof renewUserRecords>;

/** The user wants those loads repeated that have failed. */
export const REPEAT_FAILED_LOADS = 'REPEAT_FAILED_LOADS';
export const repeatFailedLoads = () => createAction(REPEAT_FAILED_LOADS);
