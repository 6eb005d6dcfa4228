import type {
  RemoveAccountPayload,
  UpdateEmailPayload,
  UpdatePasswordPayload,
  UpdateProfilePayload,
  UserProfile,
} from '../core/model/account';
import { type ActionOf, createAction } from '../core/store/createAction';

export interface UserState {
  isPasswordUpdated: boolean;
  /** Absent until the first profile has been stored. */
  userProfile?: UserProfile;
}

export const UserActionType = {
  GET_USER_PROFILE_REQUEST: 'GET_USER_PROFILE_REQUEST',
  GET_USER_PROFILE_SUCCESS: 'GET_USER_PROFILE_SUCCESS',
  UPDATE_USER_PROFILE_REQUEST: 'UPDATE_USER_PROFILE_REQUEST',
  UPDATE_USER_PROFILE_SUCCESS: 'UPDATE_USER_PROFILE_SUCCESS',
  UPDATE_USER_EMAIL_REQUEST: 'UPDATE_USER_EMAIL_REQUEST',
  UPDATE_USER_EMAIL_SUCCESS: 'UPDATE_USER_EMAIL_SUCCESS',
  UPDATE_USER_PASSWORD_REQUEST: 'UPDATE_USER_PASSWORD_REQUEST',
  UPDATE_USER_PASSWORD_SUCCESS: 'UPDATE_USER_PASSWORD_SUCCESS',
  UPDATE_USER_PASSWORD_FAILED: 'UPDATE_USER_PASSWORD_FAILED',
  REMOVE_USER_ACCOUNT_REQUEST: 'REMOVE_USER_ACCOUNT_REQUEST',
  REMOVE_USER_ACCOUNT_SUCCESS: 'REMOVE_USER_ACCOUNT_SUCCESS',
  RESET_USER_SETTINGS_REQUEST: 'RESET_USER_SETTINGS_REQUEST',
  RESET_USER_SETTINGS_SUCCESS: 'RESET_USER_SETTINGS_SUCCESS',
  LOAD_USER_DATA: 'LOAD_USER_DATA',
  LOAD_USER_DATA_SUCCESS: 'LOAD_USER_DATA_SUCCESS',
} as const;

export const userActionCreators = {
  getUserProfileRequest: () => createAction(UserActionType.GET_USER_PROFILE_REQUEST),
  getUserProfileSuccess: (profile: UserProfile) =>
    createAction(UserActionType.GET_USER_PROFILE_SUCCESS, profile),
  updateUserProfileRequest: (changes: Partial<UpdateProfilePayload>) =>
    createAction(UserActionType.UPDATE_USER_PROFILE_REQUEST, changes),
  updateUserProfileSuccess: (profile: UserProfile) =>
    createAction(UserActionType.UPDATE_USER_PROFILE_SUCCESS, profile),
  updateUserEmailRequest: (change: UpdateEmailPayload) =>
    createAction(UserActionType.UPDATE_USER_EMAIL_REQUEST, change),
  updateUserEmailSuccess: () => createAction(UserActionType.UPDATE_USER_EMAIL_SUCCESS),
  updateUserPasswordRequest: (change: UpdatePasswordPayload) =>
    createAction(UserActionType.UPDATE_USER_PASSWORD_REQUEST, change),
  updateUserPasswordSuccess: () => createAction(UserActionType.UPDATE_USER_PASSWORD_SUCCESS),
  updateUserPasswordFailed: () => createAction(UserActionType.UPDATE_USER_PASSWORD_FAILED),
  removeUserAccountRequest: (confirmation: RemoveAccountPayload) =>
    createAction(UserActionType.REMOVE_USER_ACCOUNT_REQUEST, confirmation),
  removeUserAccountSuccess: () => createAction(UserActionType.REMOVE_USER_ACCOUNT_SUCCESS),
  resetUserSettingsRequest: () => createAction(UserActionType.RESET_USER_SETTINGS_REQUEST),
  resetUserSettingsSuccess: () => createAction(UserActionType.RESET_USER_SETTINGS_SUCCESS),
  loadUserData: () => createAction(UserActionType.LOAD_USER_DATA),
  loadUserDataSuccess: () => createAction(UserActionType.LOAD_USER_DATA_SUCCESS),
};

export type UserAction = ActionOf<typeof userActionCreators>;

export const initialState: UserState = { isPasswordUpdated: false };

export const userReducer = (state = initialState, action: UserAction): UserState => {
  switch (action.type) {
    case UserActionType.GET_USER_PROFILE_SUCCESS:
    case UserActionType.UPDATE_USER_PROFILE_SUCCESS:
      return { ...state, userProfile: action.payload };
    case UserActionType.UPDATE_USER_PASSWORD_REQUEST:
    case UserActionType.UPDATE_USER_PASSWORD_FAILED:
      return { ...state, isPasswordUpdated: false };
    case UserActionType.UPDATE_USER_PASSWORD_SUCCESS:
      return { ...state, isPasswordUpdated: true };
    default:
      return state;
  }
};
