import type { Reducer, Store } from 'redux';
import { isRecord } from '../core/checks';
import { sleep } from '../core/sleep';
import { createAction, type StoreAction } from '../core/store/createAction';
import type { RootState } from '../core/store/rootState';
import { initialRootState } from './rootReducer';

export const PERSIST_KEY = 'persist:root';
/** After this time the app shows without what it remembered. */
export const RESTORE_TIMEOUT = 5000;
/** Changes within this time are written together. */
const WRITE_DELAY = 100;

const RESTORE = 'RESTORE_STATE';
const restoreState = (state: Partial<RootState>) => createAction(RESTORE, state);

/** What survives a restart. `true` stands for the whole slice. */
const PERSISTED = {
  app: [
    'appVersion',
    'closedWebBanner',
    'askedToEnableNotifications',
    'recentTickers',
    'askedToReviewAtRecentTickersLength',
  ],
  auth: ['isLogged'],
  watchlistsColumnsConfig: true,
} as const;
type PersistedSlice = keyof typeof PERSISTED;
const persistedSlices = Object.keys(PERSISTED) as PersistedSlice[];

type Fields = Record<string, unknown>;

const pickFields = (slice: PersistedSlice, record: Fields): Fields => {
  const fields: readonly string[] | true = PERSISTED[slice];
  return fields === true
    ? record
    : Object.fromEntries(
        fields.filter(field => record[field] != null).map(field => [field, record[field]]),
      );
};

const serialize = (state: RootState) =>
  JSON.stringify(
    Object.fromEntries(
      persistedSlices.map(slice => [slice, pickFields(slice, state[slice] as unknown as Fields)]),
    ),
  );

const isLike = (value: unknown, model: unknown) =>
  model === undefined ||
  (typeof value === typeof model && Array.isArray(value) === Array.isArray(model));

/** A stored record laid over the initial one, without the fields that are not what they should be. */
const layOver = (initial: Fields, stored: Fields): Fields => ({
  ...initial,
  ...Object.fromEntries(
    Object.entries(stored).filter(([field, value]) => isLike(value, initial[field])),
  ),
});

/** The stored slices. Whatever cannot be read is absent. */
const deserialize = (text: string | null): Partial<RootState> => {
  try {
    const stored: unknown = JSON.parse(text ?? '{}');
    if (!isRecord(stored)) return {};
    return Object.fromEntries(
      persistedSlices.flatMap(slice => {
        const record = stored[slice];
        return isRecord(record)
          ? [
              [
                slice,
                layOver(initialRootState[slice] as unknown as Fields, pickFields(slice, record)),
              ],
            ]
          : [];
      }),
    );
  } catch {
    return {};
  }
};

export const withPersistence =
  (reducer: Reducer<RootState, StoreAction>): Reducer<RootState, StoreAction> =>
  (state, action) =>
    action.type === RESTORE
      ? { ...(state ?? initialRootState), ...(action.payload as Partial<RootState>) }
      : reducer(state, action);

export interface PersistenceStorage {
  getItem: (key: string) => Promise<string | null>;
  setItem: (key: string, value: string) => Promise<void>;
}

export interface Persistor {
  /** Whether the stored state is in the store, or has been given up. */
  isRestored: () => boolean;
  subscribe: (listener: () => void) => () => void;
}

/**
 * Restores the store from the device and writes it back after changes. `isSignedIn` has the last
 * word on what the stored state says of the session.
 */
export const persistStore = (
  store: Store<RootState, StoreAction>,
  storage: PersistenceStorage,
  isSignedIn: (stored: boolean) => Promise<boolean> = async stored => stored,
): Persistor => {
  const listeners = new Set<() => void>();
  let restored = false;
  /** The state that was looked at last, and the text that is on the device. */
  let seen: RootState | undefined;
  let written: string | undefined;
  let isWriting = false;

  // By identity first: this runs at every action, live quotes included.
  const hasChanged = () => persistedSlices.some(slice => store.getState()[slice] !== seen?.[slice]);

  // The state is read when it is written: an earlier copy would bring a signed-out user back.
  const write = async () => {
    if (isWriting) return;
    isWriting = true;
    await sleep(WRITE_DELAY);
    while (hasChanged()) {
      seen = store.getState();
      const text = serialize(seen);
      if (text !== written) {
        written = text;
        await storage.setItem(PERSIST_KEY, text).catch(() => {
          written = undefined;
        });
      }
    }
    isWriting = false;
  };

  const startWriting = () => {
    store.subscribe(() => {
      if (hasChanged()) void write();
    });
    if (hasChanged()) void write();
  };

  const finishRestoring = () => {
    restored = true;
    listeners.forEach(listener => listener());
  };

  const restore = async () => {
    const timeout = setTimeout(finishRestoring, RESTORE_TIMEOUT);
    const state = deserialize(await storage.getItem(PERSIST_KEY).catch(() => null));
    const { auth = initialRootState.auth } = state;
    state.auth = { ...auth, isLogged: await isSignedIn(auth.isLogged).catch(() => false) };
    clearTimeout(timeout);
    if (!restored) {
      store.dispatch(restoreState(state));
      startWriting();
      finishRestoring();
      return;
    }
    // Too late for the rest: the app runs. But nothing else keeps the columns that the user chose.
    if (
      state.watchlistsColumnsConfig &&
      store.getState().watchlistsColumnsConfig === initialRootState.watchlistsColumnsConfig
    ) {
      store.dispatch(restoreState({ watchlistsColumnsConfig: state.watchlistsColumnsConfig }));
    }
    startWriting();
  };
  void restore();

  return {
    isRestored: () => restored,
    subscribe: listener => {
      listeners.add(listener);
      return () => listeners.delete(listener);
    },
  };
};
