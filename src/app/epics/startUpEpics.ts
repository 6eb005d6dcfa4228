import { ofType, type StateObservable } from 'redux-observable';
import {
  catchError,
  EMPTY,
  filter,
  from,
  ignoreElements,
  map,
  merge,
  mergeMap,
  type Observable,
  of,
  switchMap,
  takeWhile,
  timer,
} from 'rxjs';
import type { UserAction } from '../../auth/userSlice';
import { APIEnvironment } from '../../core/model/apiEnvironment';
import { getAppVersion, isUpdateRequired } from '../../core/platform/device';
import { type AppAction, appActionCreators, AppActionType } from '../../core/store/appSlice';
import type { RootState } from '../../core/store/rootState';
import type { AlertsAction } from '../../features/alerts/alertsSlice';
import {
  type WatchlistsAction,
  watchlistsActionCreators,
} from '../../features/watchlists/watchlistsSlice';
import { DataService, initServices } from '../../services';
import { getAPIEnvironment, setAPIEnvironment } from '../../services/environment';
import { AsyncStorageAPI } from '../../services/storage/AsyncStorageAPI';
import { clearToken, loadTokenData } from '../../services/tokens';
import { loadUserRecords } from './loadUserRecords';
import { whenWorthRepeating } from './whenWorthRepeating';

/** How long the splash screen stays for a user who is not signed in. */
const SPLASH_TIME = 1500;

type StartUpAction = AppAction | UserAction | WatchlistsAction | AlertsAction;

/**
 * One start-up run. Each step is started by the action that ends the one before:
 * environment, allow-list, app version and remembered items, authorization.
 */
const runFirstActions$ = (
  action$: Observable<AppAction>,
  state$: StateObservable<RootState>,
): Observable<AppAction> =>
  merge(
    action$.pipe(
      ofType(AppActionType.SET_API_ENVIRONMENT),
      map(() => appActionCreators.checkVersionAllowlist()),
    ),
    action$.pipe(
      ofType(AppActionType.SET_VERSION_ALLOWLIST),
      map(() => isUpdateRequired(state$.value.app.versionAllowlist)),
      // A build that may not run any more gets no further than the update screen.
      takeWhile(isRequired => !isRequired, true),
      switchMap(isRequired =>
        isRequired
          ? of(appActionCreators.appStarted())
          : merge(
              action$.pipe(
                ofType(AppActionType.CHECK_APP_VERSION_FINISHED),
                map(() => appActionCreators.checkAuthorization()),
              ),
              of(
                appActionCreators.checkAppVersion(),
                appActionCreators.loadMoversActiveItem(),
                appActionCreators.loadWatchlistsActiveItem(),
              ),
            ),
      ),
    ),
    of(appActionCreators.getAPIEnvironment()),
  );

export const startAppEpic = (
  action$: Observable<AppAction>,
  state$: StateObservable<RootState>,
): Observable<AppAction> =>
  action$.pipe(
    ofType(AppActionType.APP_START),
    mergeMap(() => runFirstActions$(action$, state$)),
  );

export const getAPIEnvironmentEpic = (action$: Observable<AppAction>): Observable<AppAction> =>
  action$.pipe(
    ofType(AppActionType.GET_API_ENVIRONMENT),
    switchMap(() =>
      from(AsyncStorageAPI.getAPIEnvironment()).pipe(
        map(stored => {
          const environment =
            Object.values(APIEnvironment).find(known => known === stored) ?? getAPIEnvironment();
          setAPIEnvironment(environment);
          initServices();
          return appActionCreators.setAPIEnvironment(environment);
        }),
        catchError(error => of(appActionCreators.catchApiError(error))),
      ),
    ),
  );

export const setAPIEnvironmentEpic = (action$: Observable<AppAction>): Observable<AppAction> =>
  action$.pipe(
    ofType(AppActionType.SET_API_ENVIRONMENT),
    switchMap(({ payload: environment }) =>
      from(AsyncStorageAPI.setAPIEnvironment(environment)).pipe(
        catchError(() => of(undefined)),
        map(() => appActionCreators.ignoreError()),
      ),
    ),
  );

export const checkVersionAllowlistEpic = (action$: Observable<AppAction>): Observable<AppAction> =>
  action$.pipe(
    ofType(AppActionType.CHECK_VERSION_ALLOWLIST),
    switchMap(() =>
      from(DataService.getConfig('app-version-allowlist')).pipe(
        map(({ data }) =>
          appActionCreators.setVersionAllowlist(Array.isArray(data) ? data : undefined),
        ),
        catchError(error => of(appActionCreators.catchApiError(error))),
      ),
    ),
  );

export const checkAppVersionEpic = (
  action$: Observable<AppAction>,
  state$: StateObservable<RootState>,
): Observable<AppAction> =>
  action$.pipe(
    ofType(AppActionType.CHECK_APP_VERSION),
    mergeMap(() => {
      const running = getAppVersion();
      const finished = appActionCreators.checkAppVersionFinished();
      return state$.value.app.appVersion === running
        ? of(finished)
        : of(appActionCreators.setAppVersion(running), finished);
    }),
  );

export const checkAuthorizationEpic = (
  action$: Observable<AppAction>,
  state$: StateObservable<RootState>,
): Observable<AppAction> =>
  action$.pipe(
    ofType(AppActionType.CHECK_AUTHORIZATION),
    mergeMap(() =>
      state$.value.auth.isLogged
        ? merge(
            action$.pipe(
              ofType(AppActionType.LOAD_TOKEN_SUCCESS),
              map(() => appActionCreators.loadAuthorizedData()),
            ),
            of(appActionCreators.loadToken()),
          )
        : merge(
            // The sign-out before may have failed to delete them.
            from(clearToken()).pipe(
              catchError(() => EMPTY),
              ignoreElements(),
            ),
            timer(SPLASH_TIME).pipe(map(() => appActionCreators.appStarted())),
          ),
    ),
  );

export const loadTokenEpic = (action$: Observable<AppAction>): Observable<AppAction> =>
  action$.pipe(
    ofType(AppActionType.LOAD_TOKEN),
    mergeMap(() =>
      from(loadTokenData()).pipe(
        map(() => appActionCreators.loadTokenSuccess()),
        catchError(error => of(appActionCreators.catchApiError(error))),
      ),
    ),
  );

export const loadAuthorizedDataEpic = (
  action$: Observable<StartUpAction>,
): Observable<StartUpAction> =>
  action$.pipe(
    ofType(AppActionType.LOAD_AUTHORIZED_DATA, AppActionType.LOAD_AUTHORIZED_DATA_on_token_update),
    switchMap(() =>
      loadUserRecords(
        action$,
        watchlistsActionCreators.getWatchListsStructureRequestFromAppStart(),
        appActionCreators.appStarted(),
      ),
    ),
  );

const REPEATABLE_STEPS: readonly string[] = [
  AppActionType.GET_API_ENVIRONMENT,
  AppActionType.CHECK_VERSION_ALLOWLIST,
  AppActionType.LOAD_TOKEN,
];

/**
 * A start-up step that failed leaves the user on the splash screen, and is tried again. The last
 * step, which loads the user's records, sees to that itself.
 */
export const repeatFailedStartUpEpic = (
  action$: Observable<AppAction>,
  state$: StateObservable<RootState>,
): Observable<AppAction> =>
  action$.pipe(
    filter(
      ({ type }) =>
        REPEATABLE_STEPS.includes(type) ||
        type === AppActionType.SET_VERSION_ALLOWLIST ||
        type === AppActionType.LOAD_TOKEN_SUCCESS,
    ),
    switchMap(step => {
      if (!REPEATABLE_STEPS.includes(step.type) || state$.value.app.isAppLoaded) return EMPTY;
      return whenWorthRepeating(action$, AppActionType.CATCH_API_ERROR).pipe(
        filter(() => !state$.value.app.isAppLoaded),
        map(() => step),
      );
    }),
  );
