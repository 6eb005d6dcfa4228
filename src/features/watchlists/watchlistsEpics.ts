import { watchlistChangeEpics } from './watchlistChangeEpics';
import { watchlistListEpics } from './watchlistListEpics';
import { watchlistLoadEpics } from './watchlistLoadEpics';

export const watchlistsEpics = [
  ...watchlistListEpics,
  ...watchlistLoadEpics,
  ...watchlistChangeEpics,
];
