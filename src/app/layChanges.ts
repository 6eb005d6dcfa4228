import isEqual from 'fast-deep-equal';
import { isRecord } from '../core/checks';

/** What can change on its own: fields, or in a list its texts and what belongs to watchlists. */
const getParts = (value: unknown): Map<unknown, unknown> | undefined => {
  if (!Array.isArray(value)) return isRecord(value) ? new Map(Object.entries(value)) : undefined;
  const parts = new Map(value.map(item => [isRecord(item) ? item.watchlistId : item, item]));
  return parts.has(undefined) ? undefined : parts;
};

/** Lays what has changed here, from `before` to `now`, over what others have stored meanwhile. */
export const layChanges = <T>(before: unknown, now: T, stored: unknown): T => {
  // A record that both have made began with the defaults, and the other may have changed it since.
  const isMadeByBoth = before === undefined && isRecord(stored);
  if (isMadeByBoth || isEqual(before, now)) return stored as T;
  const [partsBefore, partsNow, partsStored] = [before, now, stored].map(getParts);
  if (!partsBefore || !partsNow || !partsStored) return now;
  const parts = [...new Map([...partsNow, ...partsStored]).keys()]
    .map(key => [key, layChanges(partsBefore.get(key), partsNow.get(key), partsStored.get(key))])
    // Removed here or elsewhere.
    .filter(([, part]) => part !== undefined);
  return (Array.isArray(now) ? parts.map(([, part]) => part) : Object.fromEntries(parts)) as T;
};
