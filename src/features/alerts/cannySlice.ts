/** The boards of the feedback service. */
export interface CannyState {
  boards: { id: string; name: string }[];
}

export const initialState: CannyState = { boards: [] };

export const cannyReducer = (state = initialState): CannyState => state;
