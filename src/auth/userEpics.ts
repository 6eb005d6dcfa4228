import { ofType, type StateObservable } from 'redux-observable';
import {
  catchError,
  concat,
  defer,
  exhaustMap,
  first,
  from,
  map,
  merge,
  mergeMap,
  type Observable,
  type ObservableInput,
  of,
  startWith,
  switchMap,
  take,
} from 'rxjs';
import type { UpdateProfilePayload } from '../core/model/account';
import { type AppAction, appActionCreators } from '../core/store/appSlice';
import type { FailedLoadsAction } from '../core/store/failedLoads';
import { reportFailure } from '../core/store/reportFailure';
import {
  getApp,
  getUserProfile,
  type RootAction,
  rootActionCreators,
  type RootState,
} from '../core/store/rootState';
import { untilSignedOut } from '../core/store/untilSignedOut';
import { RENEW_USER_RECORDS, type RenewAction } from '../core/store/userRecords';
import i18n from '../core/texts';
import type { actions } from '../core/texts/actions';
import { loadPastChanges } from '../fetching/loadPastChanges';
import { AuthService, UDMService } from '../services';
import { UserIdentityService } from '../services/trackers/UserIdentityService';
import { type UserAction, userActionCreators, UserActionType } from './userSlice';

type Action = UserAction | AppAction | RootAction;

/** Asks for the profile and gives the answer once the new one is in the store. */
const loadProfile = (action$: Observable<Action>, answer: () => Action): Observable<Action> =>
  merge(
    action$.pipe(ofType(UserActionType.GET_USER_PROFILE_SUCCESS), take(1), map(answer)),
    of(userActionCreators.getUserProfileRequest()),
  );

/** A change of the account, with the mark that it is running. */
const change = <Result>(
  call: () => ObservableInput<Result>,
  succeed: (result: Result) => Observable<Action>,
  fail: (error: unknown) => Observable<Action> = reportFailure,
): Observable<Action> =>
  concat(
    of(appActionCreators.dataLoadingStart()),
    defer(call).pipe(mergeMap(succeed), catchError(fail)),
  );

const stopWithToast = (text: keyof typeof actions): Action[] => [
  appActionCreators.dataLoadingStop(),
  appActionCreators.showSuccessMessage(i18n.t(`actions:${text}`)),
];

export const getUserProfileEpic = (
  action$: Observable<Action | RenewAction>,
  state$: StateObservable<RootState>,
): Observable<Action | FailedLoadsAction> =>
  action$.pipe(
    ofType(UserActionType.GET_USER_PROFILE_REQUEST, RENEW_USER_RECORDS),
    switchMap(request =>
      loadPastChanges('profile', action$, {
        request,
        call: () => AuthService.getUserProfile(),
        changes: [UserActionType.UPDATE_USER_PROFILE_SUCCESS],
        keepChanged: profile => {
          // After the onboarding the store has no last name.
          const { firstName, lastName, workPlace } = {
            ...profile,
            ...getUserProfile(state$.value),
          };
          return { ...profile, firstName, lastName, workPlace };
        },
        succeed: profile => {
          void UserIdentityService.identifyUser(profile);
          return [userActionCreators.getUserProfileSuccess(profile)];
        },
      }),
    ),
  );

export const requestLoadUserDataEpic = (action$: Observable<Action>): Observable<Action> =>
  action$.pipe(
    ofType(UserActionType.LOAD_USER_DATA),
    mergeMap(() =>
      loadProfile(action$, userActionCreators.loadUserDataSuccess).pipe(untilSignedOut(action$)),
    ),
  );

/** Another device may have changed the fields that the user has left as they were. */
const saveProfile = (changes: Partial<UpdateProfilePayload>) =>
  defer(() => AuthService.getUserProfile()).pipe(
    switchMap(({ data }) => {
      const { firstName, lastName, workPlace } = { ...data, ...changes };
      const fields = {
        firstName: firstName ?? '',
        lastName: lastName ?? '',
        workPlace: workPlace ?? '',
      };
      return from(AuthService.updateUserProfile(fields)).pipe(
        map(() => ({ record: data, fields })),
      );
    }),
  );

export const updateUserProfileEpic = (
  action$: Observable<Action>,
  state$: StateObservable<RootState>,
): Observable<Action> =>
  action$.pipe(
    ofType(UserActionType.UPDATE_USER_PROFILE_REQUEST),
    switchMap(({ payload }) => {
      const before = getUserProfile(state$.value);
      return change(
        () => saveProfile(payload),
        ({ record, fields }) => {
          // A new address may have been saved and loaded beside this.
          const current = getUserProfile(state$.value);
          const profile = { ...(current === before ? record : current), ...fields };
          void UserIdentityService.identifyUser(profile);
          return of(
            userActionCreators.updateUserProfileSuccess(profile),
            ...stopWithToast('profile_updated'),
          );
        },
      ).pipe(untilSignedOut(action$));
    }),
  );

/**
 * After what is being saved, such as the names beside it: their success would take the place of a
 * refused address.
 */
export const updateUserEmailEpic = (
  action$: Observable<Action>,
  state$: StateObservable<RootState>,
): Observable<Action> =>
  action$.pipe(
    ofType(UserActionType.UPDATE_USER_EMAIL_REQUEST),
    switchMap(({ payload }) =>
      action$.pipe(
        startWith(null),
        first(() => !getApp(state$.value).isDataLoading),
        map(() => payload),
        untilSignedOut(action$),
      ),
    ),
    // The next one waits for the end of this.
    mergeMap(payload =>
      change(
        () => AuthService.updateUserEmail(payload),
        () => loadProfile(action$, userActionCreators.updateUserEmailSuccess),
      ).pipe(untilSignedOut(action$)),
    ),
  );

export const updateUserEmailSuccessEpic = (action$: Observable<Action>): Observable<Action> =>
  action$.pipe(
    ofType(UserActionType.UPDATE_USER_EMAIL_SUCCESS),
    switchMap(() => of(...stopWithToast('email_updated'))),
  );

/** Finishes the first of two requests: the second would carry a password that is no longer valid. */
export const updateUserPasswordEpic = (action$: Observable<Action>): Observable<Action> =>
  action$.pipe(
    ofType(UserActionType.UPDATE_USER_PASSWORD_REQUEST),
    exhaustMap(({ payload }) =>
      change(
        () => AuthService.updateUserPassword(payload),
        () =>
          of(userActionCreators.updateUserPasswordSuccess(), ...stopWithToast('password_updated')),
        error =>
          of(
            appActionCreators.catchApiSecureError(error),
            userActionCreators.updateUserPasswordFailed(),
          ),
      ).pipe(untilSignedOut(action$)),
    ),
  );

export const resetUserSettingsEpic = (action$: Observable<Action>): Observable<Action> =>
  action$.pipe(
    ofType(UserActionType.RESET_USER_SETTINGS_REQUEST),
    switchMap(() =>
      change(
        () => UDMService.resetUserSetting(),
        () => of(userActionCreators.resetUserSettingsSuccess(), ...stopWithToast('reset_settings')),
      ).pipe(untilSignedOut(action$)),
    ),
  );

/** The account is gone, and with it everything that a sign-out would have to tell the service. */
export const removeUserAccountEpic = (action$: Observable<Action>): Observable<Action> =>
  action$.pipe(
    ofType(UserActionType.REMOVE_USER_ACCOUNT_REQUEST),
    switchMap(({ payload }) =>
      change(
        () => AuthService.removeUserAccount(payload),
        () =>
          of(
            userActionCreators.removeUserAccountSuccess(),
            appActionCreators.dataLoadingStop(),
            rootActionCreators.clearAppState(),
          ),
      ).pipe(untilSignedOut(action$)),
    ),
  );

export const userEpics = [
  getUserProfileEpic,
  requestLoadUserDataEpic,
  updateUserProfileEpic,
  updateUserEmailEpic,
  updateUserEmailSuccessEpic,
  updateUserPasswordEpic,
  resetUserSettingsEpic,
  removeUserAccountEpic,
];
