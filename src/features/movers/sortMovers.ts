import type { UlmDataRow } from '../../data/engine/dataItems';
import { CommonDataKey } from '../../data/keys/CommonDataKey';

// Read once: an index has thousands of rows, and each use of an import looks its module up.
const { TODAY_CHANGE_PCT, RELATIVE_VOLUME } = CommonDataKey;

const getChange = (row: UlmDataRow) => Number(row[TODAY_CHANGE_PCT]?.value ?? 0);
const getRelativeVolume = (row: UlmDataRow) => Number(row[RELATIVE_VOLUME]?.value) || 0;

export const isGainer = (row: UlmDataRow) => getChange(row) > 0;
export const isLoser = (row: UlmDataRow) => getChange(row) < 0;

/** Reads each row once, not at every comparison: an index has thousands. */
const sortFalling = (rows: readonly UlmDataRow[], getRank: (row: UlmDataRow) => number) =>
  rows
    .map(row => ({ row, rank: getRank(row) }))
    .sort((a, b) => b.rank - a.rank)
    .map(({ row }) => row);

/** The day's gainers, the strongest first. */
export const topMovers = (rows: readonly UlmDataRow[]) =>
  sortFalling(rows.filter(isGainer), getChange);

/** The day's losers, the weakest first. */
export const bottomMovers = (rows: readonly UlmDataRow[]) =>
  sortFalling(rows.filter(isLoser), row => -getChange(row));

/** All rows, the one that trades most above its habit first. */
export const activeMovers = (rows: readonly UlmDataRow[]) => sortFalling(rows, getRelativeVolume);
