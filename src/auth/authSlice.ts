import type { SignInPayload, SignUpPayload, SignUpUserInfoPayload } from '../core/model/account';
import { type ActionOf, createAction } from '../core/store/createAction';

export interface AuthState {
  /** A saved token pair has marked the user as signed in. The only field that survives a restart. */
  isLogged: boolean;
  isLoading: boolean;
  /** After a password reset. `isLoading` stays as it is then. */
  isLoggingInWithNewPassword?: boolean;
  /** Absent until the first saved token pair or failed sign-up. */
  isUserCreated?: boolean | null;
}

export const AuthActionType = {
  SIGN_IN_REQUEST: 'SIGN_IN_REQUEST',
  SIGN_IN_SUCCESS: 'SIGN_IN_SUCCESS',
  SIGN_IN_FAILURE: 'SIGN_IN_FAILURE',
  SIGN_IN_on_new_password_REQUEST: 'SIGN_IN_on_new_password_REQUEST',
  SIGN_UP_REQUEST: 'SIGN_UP_REQUEST',
  SIGN_UP_SUCCESS: 'SIGN_UP_SUCCESS',
  SIGN_UP_FAILURE: 'SIGN_UP_FAILURE',
  SIGN_OUT_REQUEST: 'SIGN_OUT_REQUEST',
  SIGN_OUT_on_token_expired_REQUEST: 'SIGN_OUT_on_token_expired_REQUEST',
  SIGN_OUT_SUCCESS: 'SIGN_OUT_SUCCESS',
  FORGOT_PASS_GET_CODE_REQUEST: 'FORGOT_PASS_GET_CODE_REQUEST',
  FORGOT_PASS_VERIFY_CODE_REQUEST: 'FORGOT_PASS_VERIFY_CODE_REQUEST',
  FORGOT_PASS_CHANGE_REQUEST: 'FORGOT_PASS_CHANGE_REQUEST',
  SIGN_UP_USER_INFO_REQUEST: 'SIGN_UP_USER_INFO_REQUEST',
  SIGN_UP_USER_INFO_SUCCESS: 'SIGN_UP_USER_INFO_SUCCESS',
  SIGN_UP_USER_INFO_FAILURE: 'SIGN_UP_USER_INFO_FAILURE',
} as const;

export const authActionCreators = {
  signInRequest: (credentials: SignInPayload) =>
    createAction(AuthActionType.SIGN_IN_REQUEST, credentials),
  signInSuccess: () => createAction(AuthActionType.SIGN_IN_SUCCESS),
  signInFailure: () => createAction(AuthActionType.SIGN_IN_FAILURE),
  signInOnNewPasswordRequest: (credentials: SignInPayload) =>
    createAction(AuthActionType.SIGN_IN_on_new_password_REQUEST, credentials),
  signUpRequest: (registration: SignUpPayload) =>
    createAction(AuthActionType.SIGN_UP_REQUEST, registration),
  signUpSuccess: () => createAction(AuthActionType.SIGN_UP_SUCCESS),
  signUpFailure: () => createAction(AuthActionType.SIGN_UP_FAILURE),
  signOutRequest: () => createAction(AuthActionType.SIGN_OUT_REQUEST),
  signOutOnTokenExpireRequest: () => createAction(AuthActionType.SIGN_OUT_on_token_expired_REQUEST),
  signOutSuccess: () => createAction(AuthActionType.SIGN_OUT_SUCCESS),
  forgotPassGetCodeRequest: () => createAction(AuthActionType.FORGOT_PASS_GET_CODE_REQUEST),
  forgotPassVerifyCodeRequest: () => createAction(AuthActionType.FORGOT_PASS_VERIFY_CODE_REQUEST),
  forgotPassChangeRequest: () => createAction(AuthActionType.FORGOT_PASS_CHANGE_REQUEST),
  signUpUserInfoRequest: (info: SignUpUserInfoPayload) =>
    createAction(AuthActionType.SIGN_UP_USER_INFO_REQUEST, info),
  signUpUserInfoSuccess: () => createAction(AuthActionType.SIGN_UP_USER_INFO_SUCCESS),
  signUpUserInfoFailure: () => createAction(AuthActionType.SIGN_UP_USER_INFO_FAILURE),
};

export type AuthAction = ActionOf<typeof authActionCreators>;

export const initialState: AuthState = { isLogged: false, isLoading: false, isUserCreated: null };

export const authReducer = (state = initialState, action: AuthAction): AuthState => {
  switch (action.type) {
    case AuthActionType.SIGN_IN_REQUEST:
    case AuthActionType.SIGN_UP_REQUEST:
    case AuthActionType.SIGN_UP_USER_INFO_REQUEST:
      return { ...state, isLoading: true };
    case AuthActionType.SIGN_IN_on_new_password_REQUEST:
      return { ...state, isLoggingInWithNewPassword: true };
    case AuthActionType.SIGN_IN_SUCCESS:
    case AuthActionType.SIGN_IN_FAILURE:
      return { ...state, isLoading: false, isLoggingInWithNewPassword: false };
    case AuthActionType.SIGN_UP_USER_INFO_SUCCESS:
    case AuthActionType.SIGN_UP_USER_INFO_FAILURE:
      return { ...state, isLoading: false };
    case AuthActionType.SIGN_UP_SUCCESS:
      return { ...state, isLogged: true, isLoading: false, isUserCreated: true };
    case AuthActionType.SIGN_UP_FAILURE:
      return { ...state, isLoading: false, isUserCreated: false };
    default:
      return state;
  }
};
