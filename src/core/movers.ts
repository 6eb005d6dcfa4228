import type { UlmDataRow } from '../data/engine/dataItems';
import { CommonDataKey } from '../data/keys/CommonDataKey';

const getChange = (row: UlmDataRow) => Number(row[CommonDataKey.TODAY_CHANGE_PCT]?.value ?? 0);
const getRelativeVolume = (row: UlmDataRow) =>
  Number(row[CommonDataKey.RELATIVE_VOLUME]?.value) || 0;

/** The day's gainers, the strongest first. */
export const topMovers = (rows: readonly UlmDataRow[]) =>
  rows.filter(row => getChange(row) > 0).sort((a, b) => getChange(b) - getChange(a));

/** The day's losers, the weakest first. */
export const bottomMovers = (rows: readonly UlmDataRow[]) =>
  rows.filter(row => getChange(row) < 0).sort((a, b) => getChange(a) - getChange(b));

/** All rows, the one that trades most above its habit first. */
export const activeMovers = (rows: readonly UlmDataRow[]) =>
  [...rows].sort((a, b) => getRelativeVolume(b) - getRelativeVolume(a));
