import { ofType, type StateObservable } from 'redux-observable';
import {
  catchError,
  concat,
  defer,
  filter,
  map,
  merge,
  mergeMap,
  type Observable,
  of,
  switchMap,
  take,
} from 'rxjs';
import {
  type AppAction,
  appActionCreators,
  AppActionType,
  SET_TOKEN_FAILURE,
  type setTokenFailure,
} from '../core/store/appSlice';
import { type ReportingAction, reportingActionCreators } from '../core/store/reportingSlice';
import { getUserProfile, type RootState } from '../core/store/rootState';
import { untilSignedOut } from '../core/store/untilSignedOut';
import i18n from '../core/texts';
import { AuthService } from '../services';
import type { TokenPair } from '../services/tokens';
import { UserIdentityService } from '../services/trackers/UserIdentityService';
import { type AuthAction, authActionCreators, AuthActionType } from './authSlice';
import { type UserAction, userActionCreators } from './userSlice';

/*
 * Signing out, and what follows a sign-in in the features, is up to the app: its epics set work
 * going there.
 */

type Action = AuthAction | AppAction | ReturnType<typeof setTokenFailure>;
type Result = Observable<Action | ReportingAction>;

const leaveBreadcrumb = (type: string) => of(reportingActionCreators.sendReportLogRequest(type));

/** Saves the pair and gives the one answer: whether the device has stored it. */
const storeTokens = (
  action$: Observable<Action>,
  pair: Partial<TokenPair> | null,
  answer: (isStored: boolean) => AuthAction | undefined,
): Result => {
  const { jwt, refreshToken } = pair ?? {};
  // Without tokens the user would get in, and be thrown out by the first call.
  if (!jwt || !refreshToken) throw new Error(i18n.t('errors:something_went_wrong'));
  return merge(
    action$.pipe(
      ofType(AppActionType.SET_TOKEN_SUCCESS, SET_TOKEN_FAILURE),
      take(1),
      map(({ type }) => answer(type === AppActionType.SET_TOKEN_SUCCESS)),
      filter(action => action !== undefined),
    ),
    of(appActionCreators.setToken(jwt, refreshToken)),
  );
};

/** Runs on through a sign-out: a 401 to the log-in clears the store first, and its end must still come. */
export const signInEpic = (action$: Observable<Action>): Result =>
  action$.pipe(
    ofType(AuthActionType.SIGN_IN_REQUEST, AuthActionType.SIGN_IN_on_new_password_REQUEST),
    switchMap(({ payload }) =>
      concat(
        leaveBreadcrumb(AuthActionType.SIGN_IN_REQUEST),
        defer(() => AuthService.signIn(payload)).pipe(
          mergeMap(({ data }) =>
            storeTokens(action$, data, isStored =>
              isStored ? authActionCreators.signInSuccess() : authActionCreators.signInFailure(),
            ),
          ),
          catchError(error =>
            of(appActionCreators.catchApiError(error), authActionCreators.signInFailure()),
          ),
        ),
      ),
    ),
  );

export const signUpEpic = (action$: Observable<Action>): Result =>
  action$.pipe(
    ofType(AuthActionType.SIGN_UP_REQUEST),
    switchMap(({ payload }) =>
      concat(
        leaveBreadcrumb(AuthActionType.SIGN_UP_REQUEST),
        defer(() => AuthService.signUp(payload)).pipe(
          mergeMap(({ data }) =>
            // The epic below tells of the success.
            storeTokens(action$, data, isStored =>
              isStored ? undefined : authActionCreators.signUpFailure(),
            ),
          ),
          catchError(error =>
            of(appActionCreators.catchApiError(error), authActionCreators.signUpFailure()),
          ),
        ),
      ),
    ),
  );

/** A stored pair signs the user in, whichever road brought it. */
export const signUpOnSetTokenSuccessEpic = (action$: Observable<Action>): Result =>
  action$.pipe(
    ofType(AppActionType.SET_TOKEN_SUCCESS),
    map(() => authActionCreators.signUpSuccess()),
  );

export const forgotPassGetCodeEpic = (action$: Observable<Action>): Result =>
  action$.pipe(
    ofType(AuthActionType.FORGOT_PASS_GET_CODE_REQUEST),
    switchMap(({ type }) =>
      concat(
        leaveBreadcrumb(type),
        of(appActionCreators.showSuccessMessage(i18n.t('resetPassword:pop_up_title'))),
      ),
    ),
  );

export const forgotPassVerifyCodeEpic = (action$: Observable<Action>): Result =>
  action$.pipe(
    ofType(AuthActionType.FORGOT_PASS_VERIFY_CODE_REQUEST),
    mergeMap(({ type }) => leaveBreadcrumb(type)),
  );

export const forgotPassChangeEpic = (action$: Observable<Action>): Result =>
  action$.pipe(
    ofType(AuthActionType.FORGOT_PASS_CHANGE_REQUEST),
    mergeMap(({ type }) => leaveBreadcrumb(type)),
  );

export const addUserSignUpInfoEpic = (
  action$: Observable<Action>,
  state$: StateObservable<RootState>,
): Observable<Action | UserAction> =>
  action$.pipe(
    ofType(AuthActionType.SIGN_UP_USER_INFO_REQUEST),
    switchMap(({ payload }) =>
      defer(() => AuthService.updateUserProfile(payload)).pipe(
        mergeMap(() => {
          const profile = { ...getUserProfile(state$.value), ...payload };
          void UserIdentityService.identifyUser(profile);
          return of(
            userActionCreators.updateUserProfileSuccess(profile),
            authActionCreators.signUpUserInfoSuccess(),
          );
        }),
        catchError(error =>
          of(
            appActionCreators.catchApiSecureError(error),
            authActionCreators.signUpUserInfoFailure(),
          ),
        ),
        untilSignedOut(action$),
      ),
    ),
  );

export const authEpics = [
  signInEpic,
  signUpEpic,
  signUpOnSetTokenSuccessEpic,
  forgotPassGetCodeEpic,
  forgotPassVerifyCodeEpic,
  forgotPassChangeEpic,
  addUserSignUpInfoEpic,
];
