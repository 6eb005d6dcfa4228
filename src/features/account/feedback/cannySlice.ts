// No screen uses this yet.
import { type ActionOf, createAction } from '../../../core/store/createAction';

/** A board of the feedback service, kept whole. The app reads none of its fields. */
export type FeedbackBoard = Record<string, unknown>;

export interface FeedbackEntry {
  boardId: string;
  title: string;
  description: string;
  /** Files on the phone. */
  photos?: { uri: string; name: string }[];
}

export interface CannyState {
  boards: FeedbackBoard[];
}

export const CannyActionType = {
  GET_BOARDS_REQUEST: 'GET_BOARDS_REQUEST',
  GET_BOARDS_SUCCESS: 'GET_BOARDS_SUCCESS',
  CREATE_FEEDBACK_REQUEST: 'CREATE_FEEDBACK_REQUEST',
  CREATE_FEEDBACK_SUCCESS: 'CREATE_FEEDBACK_SUCCESS',
} as const;

export const cannyActionCreators = {
  getBoardsRequest: () => createAction(CannyActionType.GET_BOARDS_REQUEST),
  getBoardsSuccess: (boards: FeedbackBoard[]) =>
    createAction(CannyActionType.GET_BOARDS_SUCCESS, boards),
  createFeedbackRequest: (entry: FeedbackEntry) =>
    createAction(CannyActionType.CREATE_FEEDBACK_REQUEST, entry),
  createFeedbackSuccess: () => createAction(CannyActionType.CREATE_FEEDBACK_SUCCESS),
};

export type CannyAction = ActionOf<typeof cannyActionCreators>;

export const initialState: CannyState = { boards: [] };

export const cannyReducer = (state = initialState, action: CannyAction): CannyState =>
  action.type === CannyActionType.GET_BOARDS_SUCCESS ? { ...state, boards: action.payload } : state;
