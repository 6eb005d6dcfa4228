import { useSyncExternalStore } from 'react';

interface ActionEntry {
  id: number;
  name: string;
  /** The arguments of the call. */
  details: string;
}

const MAXIMUM = 100;

let entries: readonly ActionEntry[] = [];
let lastId = 0;
const listeners = new Set<() => void>();

const setEntries = (newEntries: readonly ActionEntry[]) => {
  entries = newEntries;
  listeners.forEach(listener => listener());
};

interface EventLike {
  type?: string;
  nativeEvent: { type?: string };
}
const isEvent = (value: unknown): value is EventLike =>
  typeof value === 'object' && value !== null && 'nativeEvent' in value;

const describe = (value: unknown): string => {
  // Press events refer to themselves.
  if (isEvent(value)) return `[${value.type ?? value.nativeEvent?.type ?? 'press'}]`;
  if (typeof value === 'function') return '[function]';
  return JSON.stringify(value) ?? String(value);
};

export const logAction = (name: string, ...details: unknown[]) => {
  lastId += 1;
  const entry = { id: lastId, name, details: details.map(describe).join(', ') };
  setEntries([entry, ...entries].slice(0, MAXIMUM));
};

/** A handler that logs each of its calls. */
export const action =
  (name: string) =>
  (...details: unknown[]) =>
    logAction(name, ...details);

export const clearActions = () => setEntries([]);

const subscribe = (listener: () => void) => {
  listeners.add(listener);
  return () => listeners.delete(listener);
};

/** The newest first. */
export const useActionLog = () => useSyncExternalStore(subscribe, () => entries);
