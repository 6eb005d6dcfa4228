import isEqual from 'fast-deep-equal';
import type { Reducer, Store } from 'redux';
import { isRecord } from '../core/checks';
import { sleep } from '../core/sleep';
import { createAction, type StoreAction } from '../core/store/createAction';
import type { RootState } from '../core/store/rootState';
import { layChanges } from './layChanges';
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

type PersistedState = Pick<RootState, PersistedSlice>;
type Fields = Record<string, unknown>;

const mapSlices = (getSlice: (slice: PersistedSlice) => Fields) =>
  Object.fromEntries(
    persistedSlices.map(slice => [slice, getSlice(slice)]),
  ) as unknown as PersistedState;

const pickFields = (slice: PersistedSlice, record: Fields): Fields => {
  const fields: readonly string[] | true = PERSISTED[slice];
  return fields === true
    ? record
    : Object.fromEntries(
        fields.filter(field => record[field] != null).map(field => [field, record[field]]),
      );
};

const pickPersisted = (state: PersistedState) =>
  mapSlices(slice => pickFields(slice, state[slice] as unknown as Fields));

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

const parse = (text: string | null): unknown => {
  try {
    return JSON.parse(text ?? '');
  } catch {
    return null;
  }
};

/** The stored slices. What cannot be read is as in a new app. */
const deserialize = (text: string | null) => {
  const stored = parse(text);
  return mapSlices(slice => {
    const record = isRecord(stored) ? stored[slice] : null;
    const initial = initialRootState[slice] as unknown as Fields;
    return isRecord(record) ? layOver(initial, pickFields(slice, record)) : initial;
  });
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
  /** The state that was looked at last, and what of it the device knows. */
  let seen = initialRootState;
  let saved = pickPersisted(seen);
  let isWriting = false;

  // By identity first: this runs at every action, live quotes included.
  const hasChanged = () => persistedSlices.some(slice => store.getState()[slice] !== seen[slice]);

  /** Other tabs of a browser write there too, and know nothing of what is done in this one. */
  const save = async () => {
    const stored = await storage.getItem(PERSIST_KEY).then(deserialize, () => saved);
    // Read as late as can be: an earlier copy would bring a signed-out user back.
    seen = store.getState();
    const current = pickPersisted(seen);
    const hasSignedOut = saved.auth.isLogged && !current.auth.isLogged;
    const merged = layChanges(saved, current, pickPersisted(stored));
    // After a start that was too slow for it, the device still tells of a session that is over.
    const text = JSON.stringify(hasSignedOut ? current : { ...merged, auth: current.auth });
    await storage.setItem(PERSIST_KEY, text);
    saved = current;
  };

  const write = async () => {
    if (isWriting) return;
    isWriting = true;
    await sleep(WRITE_DELAY);
    while (hasChanged()) {
      seen = store.getState();
      // What fails is written with the next change.
      if (!isEqual(pickPersisted(seen), saved)) await save().catch(() => undefined);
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
    const isLogged = await isSignedIn(state.auth.isLogged).catch(() => false);
    clearTimeout(timeout);
    if (!restored) {
      store.dispatch(restoreState({ ...state, auth: { ...state.auth, isLogged } }));
      seen = store.getState();
      saved = pickPersisted(seen);
      startWriting();
      finishRestoring();
      return;
    }
    // Too late for the rest: the app runs. But nothing else keeps the columns that the user chose.
    const { watchlistsColumnsConfig } = state;
    if (store.getState().watchlistsColumnsConfig === initialRootState.watchlistsColumnsConfig) {
      store.dispatch(restoreState({ watchlistsColumnsConfig }));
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
