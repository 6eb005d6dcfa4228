import type { UlmDataRow } from '../../data/engine/dataItems';

export interface SecurityAnalysisState {
  quoteboxData: UlmDataRow[];
  overviewData: UlmDataRow[];
  isLoadingQD: boolean;
  isLoadingOD: boolean;
  isFavoriteLoading: boolean;
}

export const initialState: SecurityAnalysisState = {
  quoteboxData: [],
  overviewData: [],
  isLoadingQD: false,
  isLoadingOD: false,
  isFavoriteLoading: false,
};

export const securityAnalysisReducer = (state = initialState): SecurityAnalysisState => state;
