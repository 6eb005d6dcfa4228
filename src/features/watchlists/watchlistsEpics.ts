/*
 * Joins the epics for the lists, loads and edits into one flat array.
 */
import { watchlistEditEpics } from './watchlistEditEpics';
import { watchlistListEpics } from './watchlistListEpics';
import { watchlistLoadEpics } from './watchlistLoadEpics';

export const watchlistsEpics = [
  ...watchlistListEpics,
  ...watchlistLoadEpics,
  ...watchlistEditEpics,
];
