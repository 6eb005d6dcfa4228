import type { UlmDataRow } from '../../data/engine/dataItems';

export interface MoversState {
  data: UlmDataRow[];
  isLoading: boolean;
}

export const initialState: MoversState = { data: [], isLoading: true };

export const moversReducer = (state = initialState): MoversState => state;
