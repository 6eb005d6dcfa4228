import { createSelector } from 'reselect';
import { getApp, type RootState } from '../../core/store/rootState';
import { defaultNewsGroup } from './newsCatalogue';

export const getViewModel = createSelector(
  [(state: RootState) => getApp(state).newsActiveItem],
  newsActiveItem => ({ activeItem: newsActiveItem ?? defaultNewsGroup }),
);

export type NewsViewModel = ReturnType<typeof getViewModel>;
