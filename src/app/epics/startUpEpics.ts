import { ofType, type StateObservable } from 'redux-observable';
import {
  catchError,
  defer,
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
import { APIEnvironment } from '../../core/model/apiEnvironment';
import { getAppVersion, isUpdateRequired } from '../../core/platform/device';
import { type AppAction, appActionCreators, AppActionType } from '../../core/store/appSlice';
import { type FailedLoadsAction, FailedLoadsActionType } from '../../core/store/failedLoads';
import type { RootState } from '../../core/store/rootState';
import { keepTrying } from '../../fetching/keepTrying';
import { DataService, initServices } from '../../services';
import { getAPIEnvironment, setAPIEnvironment } from '../../services/environment';
import { AsyncStorageAPI } from '../../services/storage/AsyncStorageAPI';
import { clearToken, loadTokenData } from '../../services/tokens';
import { beforeLong } from './beforeLong';

/** How long the splash screen stays for a user who is not signed in. */
const SPLASH_TIME = 1500;

type Action = AppAction | FailedLoadsAction;

const isVersionCheckEnd = (action: Action) =>
  action.type === AppActionType.SET_VERSION_ALLOWLIST ||
  (action.type === FailedLoadsActionType.LOAD_FAILED && action.payload.load === 'versionAllowlist');

/**
 * One start-up run. Each step is started by the action that ends the one before:
 * environment, allow-list, app version and remembered items, authorization.
 */
const runFirstActions$ = (
  action$: Observable<Action>,
  state$: StateObservable<RootState>,
): Observable<Action> =>
  merge(
    action$.pipe(
      ofType(AppActionType.SET_API_ENVIRONMENT),
      map(() => appActionCreators.checkVersionAllowlist()),
    ),
    action$.pipe(
      ofType(AppActionType.CHECK_VERSION_ALLOWLIST),
      // A list that comes later closes the open app, if it has to.
      switchMap(() => beforeLong(action$.pipe(filter(isVersionCheckEnd)))),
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
  action$: Observable<Action>,
  state$: StateObservable<RootState>,
): Observable<Action> =>
  action$.pipe(
    ofType(AppActionType.APP_START),
    // Android begins anew in the running scripts when the size of its texts or its language changes.
    switchMap(() => runFirstActions$(action$, state$)),
  );

export const getAPIEnvironmentEpic = (action$: Observable<Action>): Observable<Action> =>
  action$.pipe(
    ofType(AppActionType.GET_API_ENVIRONMENT),
    switchMap(() =>
      defer(AsyncStorageAPI.getAPIEnvironment).pipe(
        map(stored => {
          const environment =
            Object.values(APIEnvironment).find(known => known === stored) ?? getAPIEnvironment();
          setAPIEnvironment(environment);
          initServices();
          return appActionCreators.setAPIEnvironment(environment);
        }),
        keepTrying('device', { action$ }),
      ),
    ),
  );

export const setAPIEnvironmentEpic = (action$: Observable<Action>): Observable<Action> =>
  action$.pipe(
    ofType(AppActionType.SET_API_ENVIRONMENT),
    switchMap(({ payload: environment }) =>
      from(AsyncStorageAPI.setAPIEnvironment(environment)).pipe(
        catchError(() => of(undefined)),
        map(() => appActionCreators.ignoreError()),
      ),
    ),
  );

export const checkVersionAllowlistEpic = (action$: Observable<Action>): Observable<Action> =>
  action$.pipe(
    ofType(AppActionType.CHECK_VERSION_ALLOWLIST),
    switchMap(() =>
      defer(() => DataService.getConfig('app-version-allowlist')).pipe(
        map(({ data }) =>
          appActionCreators.setVersionAllowlist(Array.isArray(data) ? data : undefined),
        ),
        // Nobody misses it.
        keepTrying('versionAllowlist', { action$, isQuiet: () => true }),
      ),
    ),
  );

export const checkAppVersionEpic = (
  action$: Observable<Action>,
  state$: StateObservable<RootState>,
): Observable<Action> =>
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
  action$: Observable<Action>,
  state$: StateObservable<RootState>,
): Observable<Action> =>
  action$.pipe(
    ofType(AppActionType.CHECK_AUTHORIZATION),
    switchMap(() =>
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

export const loadTokenEpic = (action$: Observable<Action>): Observable<Action> =>
  action$.pipe(
    ofType(AppActionType.LOAD_TOKEN),
    mergeMap(() =>
      defer(loadTokenData).pipe(
        map(() => appActionCreators.loadTokenSuccess()),
        keepTrying('device', { action$ }),
      ),
    ),
  );
