import { createAction } from './createAction';

/** What belongs to the signed-in user. It is loaded at the start and after each log-in. */
export type UserRecords = 'profile' | 'watchlists' | 'alerts';

export type RecordsLoad = 'loading' | 'failed' | 'loaded';

/** Nothing is known of records that nobody has asked for. */
export type UserRecordsState = Partial<Record<UserRecords, RecordsLoad>>;

/** A screen by itself, as in its test, may have a part of the store alone. */
interface StateWithRecords {
  userRecords?: UserRecordsState;
}

export const getRecordsLoad = (state: StateWithRecords, records: UserRecords) =>
  state.userRecords?.[records];

/** Until its records are there, a list that is empty does not mean that the user has none. */
export const areRecordsMissing = (state: StateWithRecords, records: readonly UserRecords[]) =>
  records.some(kind => {
    const load = getRecordsLoad(state, kind);
    return load === 'loading' || load === 'failed';
  });

/** The user wants those loads repeated that have failed at the start or after the log-in. */
export const REPEAT_FAILED_LOADS = 'REPEAT_FAILED_LOADS';
export const repeatFailedLoads = () => createAction(REPEAT_FAILED_LOADS);
