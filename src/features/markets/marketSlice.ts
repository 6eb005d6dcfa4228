import type { UlmDataRow } from '../../data/engine/dataItems';

export interface MarketState {
  major: UlmDataRow[];
  detailed: UlmDataRow[];
  isLoading: boolean;
}

export const initialState: MarketState = { major: [], detailed: [], isLoading: true };

export const marketReducer = (state = initialState): MarketState => state;
