import { StateObservable } from 'redux-observable';
import { merge, type Observable, share, Subject } from 'rxjs';
import type { AnyEpic } from '../app/epics/rootEpic';
import {
  appActionCreators,
  appReducer,
  initialState as initialAppState,
  setTokenFailure,
} from '../core/store/appSlice';
import type { StoreAction } from '../core/store/createAction';
import { rootActionCreators, type RootState } from '../core/store/rootState';
import { initServices } from '../services';
import { type Answer, replaceNetwork, type SentRequest } from '../services/testing/testNetwork';
import { authEpics } from './authEpics';
import { authActionCreators } from './authSlice';
import { userEpics } from './userEpics';
import { initialState, userActionCreators, userReducer } from './userSlice';

jest.useFakeTimers();

const credentials = { email: 'a@b.c', password: 'abcde1', sessionSource: 'MOBILE' } as const;
const settle = () => jest.runAllTimersAsync();

/** Runs the epics as the store does: the reducer first, answers after the action at hand. */
const run = (answer: (request: SentRequest) => Answer | Promise<Answer>, isTokenStored = true) => {
  const requests = replaceNetwork(answer);
  initServices();
  let user = initialState;
  let app = initialAppState;
  const action$ = new Subject<StoreAction>();
  const states$ = new Subject<RootState>();
  const state$ = new StateObservable(states$, { user, app } as RootState);
  const log: StoreAction[] = [];
  const queue: StoreAction[] = [];
  const dispatch = (action: StoreAction) => {
    queue.push(action);
    if (queue.length > 1) return;
    while (queue.length) {
      const [next] = queue;
      log.push(next);
      user = userReducer(user, next as never);
      app = appReducer(app, next as never);
      states$.next({ user, app } as RootState);
      action$.next(next);
      if (next.type === 'SET_TOKEN') {
        queue.push(isTokenStored ? appActionCreators.setTokenSuccess() : setTokenFailure());
      }
      queue.shift();
    }
  };
  const epics = [...authEpics, ...userEpics] as unknown as AnyEpic[];
  // A stream for each epic: all that one epic waits for gets an action before the next epic does.
  const getActions = () => action$.pipe(share()) as Observable<unknown> as Observable<never>;
  merge(...epics.map(epic => epic(getActions(), state$))).subscribe(dispatch);
  const getTypes = () => log.map(({ type }) => type);
  return { dispatch, getTypes, log, requests, getProfile: () => user.userProfile };
};

it('a log-in saves its tokens before it succeeds', async () => {
  const { dispatch, getTypes, log, requests } = run(() => ({
    data: { jwt: 'j', refreshToken: 'r' },
  }));
  dispatch(authActionCreators.signInOnNewPasswordRequest(credentials));
  await settle();
  expect(requests).toMatchObject([{ body: credentials }]);
  expect(log[1].payload).toBe('SIGN_IN_REQUEST');
  expect(log[2].payload).toEqual({ token: 'j', refresh: 'r' });
  expect(getTypes()).toEqual([
    'SIGN_IN_on_new_password_REQUEST',
    'SEND_REPORT_LOG_REQUEST',
    'SET_TOKEN',
    'SET_TOKEN_SUCCESS',
    'SIGN_IN_SUCCESS',
    'SIGN_UP_SUCCESS',
  ]);
});

const signIn = authActionCreators.signInRequest(credentials);
const signUp = authActionCreators.signUpRequest({ ...credentials } as never);
const pair = { jwt: 'j', refreshToken: 'r' };

it.each([
  ['refused log-in', true, { status: 400 }, signIn, 'SIGN_IN'],
  ['log-in without tokens', true, { data: { jwt: 'j' } }, signIn, 'SIGN_IN'],
  ['log-in without storage', false, { data: pair }, signIn, 'SIGN_IN'],
  ['sign-up without tokens', true, { data: null }, signUp, 'SIGN_UP'],
  ['sign-up without storage', false, { data: pair }, signUp, 'SIGN_UP'],
])('a %s ends, so that the button works again', async (_, isStored, answer, request, kind) => {
  const { dispatch, getTypes } = run(() => answer, isStored);
  dispatch(request);
  await settle();
  expect(getTypes()).toContain(`${kind}_FAILURE`);
  expect(getTypes()).not.toContain('SIGN_UP_SUCCESS');
});

it('the workplace is laid over the profile that is there by then', async () => {
  const { dispatch, getProfile } = run(() => ({}));
  const info = { firstName: 'Robin', workPlace: 'vc' };
  dispatch(authActionCreators.signUpUserInfoRequest(info));
  dispatch(userActionCreators.getUserProfileSuccess({ id: '1', lastName: ' ' }));
  await settle();
  expect(getProfile()).toEqual({ id: '1', lastName: ' ', ...info });
});

it('a changed name leaves the rest as another device has changed it', async () => {
  const changed = { id: '1', firstName: 'Marian', lastName: 'Other', workPlace: 'vc' };
  const { dispatch, getProfile, requests } = run(() => ({ data: changed }));
  dispatch(userActionCreators.getUserProfileSuccess({ id: '1', firstName: 'Robin' }));
  dispatch(userActionCreators.updateUserProfileRequest({ lastName: 'Hood' }));
  await settle();
  const { id, ...sent } = { ...changed, lastName: 'Hood' };
  expect(requests.at(-1)).toMatchObject({ method: 'PUT', body: sent });
  expect(getProfile()).toEqual({ id, ...sent });
});

it.each([
  ['a save', { email: 'old@b.c', firstName: 'Robin', lastName: 'Hood', workPlace: '' }],
  ['the onboarding', { firstName: 'Robin', workPlace: 'vc' }],
])('a load that %s overtakes brings all but the saved fields', async (_, saved) => {
  const answers: ((answer: Answer) => void)[] = [];
  const { dispatch, getProfile } = run(() => new Promise(resolve => answers.push(resolve)));
  const profile = { email: 'new@b.c', firstName: '', lastName: ' ', workPlace: '' };
  dispatch(userActionCreators.getUserProfileRequest());
  dispatch(userActionCreators.updateUserProfileSuccess(saved));
  await settle();
  answers[0]({ data: profile });
  await settle();
  expect(getProfile()).toEqual({ ...profile, ...saved, email: 'new@b.c' });
});

it('a changed address is told once the new profile is there', async () => {
  const { dispatch, getTypes, log } = run(() => ({ data: { email: 'new@b.c' } }));
  dispatch(userActionCreators.updateUserEmailRequest({ email: 'new@b.c', newEmail: 'new@b.c' }));
  await settle();
  expect(getTypes().slice(1)).toEqual([
    'DATA_LOADING_START',
    'GET_USER_PROFILE_REQUEST',
    'LOAD_BEGINS_ANEW',
    'GET_USER_PROFILE_SUCCESS',
    'UPDATE_USER_EMAIL_SUCCESS',
    'DATA_LOADING_STOP',
    'SHOW_TOAST_MESSAGE',
  ]);
  expect(log.at(-1)?.payload).toMatchObject({ message: 'Email was updated successfully' });
});

it('a refused address is the last that is heard of, also beside names that take longer', async () => {
  const { dispatch, getTypes, requests } = run(({ method, url }) =>
    url.endsWith('/update-email') ? { status: 409 } : { data: method === 'GET' ? {} : undefined },
  );
  dispatch(userActionCreators.updateUserProfileRequest({ firstName: 'Robin' }));
  dispatch(userActionCreators.updateUserEmailRequest({ email: 'a@b.c', newEmail: 'a@b.c' }));
  await settle();
  expect(requests).toHaveLength(3);
  expect(getTypes()).toContain('UPDATE_USER_PROFILE_SUCCESS');
  expect(getTypes().at(-1)).toBe('CATCH_API_SECURE_ERROR');
});

it('an address that is corrected during its save is saved after it', async () => {
  const { dispatch, requests } = run(() => ({ data: {} }));
  for (const email of ['rob@exampl', 'rob@example.com']) {
    dispatch(userActionCreators.updateUserEmailRequest({ email, newEmail: email }));
  }
  await settle();
  const saved = requests.filter(({ method }) => method === 'PUT').map(({ body }) => body);
  expect(saved).toMatchObject([{ email: 'rob@exampl' }, { email: 'rob@example.com' }]);
});

it('nothing of one user reaches the next', async () => {
  const answers: ((answer: Answer) => void)[] = [];
  const { dispatch, getTypes } = run(() => new Promise(resolve => answers.push(resolve)));
  dispatch(userActionCreators.updateUserEmailRequest({ email: 'a', newEmail: 'a' }));
  dispatch(userActionCreators.loadUserData());
  await settle();
  dispatch(rootActionCreators.clearAppState());
  answers.forEach(answer => answer({ data: { id: 'former' } }));
  await settle();
  dispatch(userActionCreators.getUserProfileSuccess({ id: 'next' }));
  await settle();
  expect(getTypes().slice(-2)).toEqual(['CLEAR_APP_STATE', 'GET_USER_PROFILE_SUCCESS']);
});

it('a removed account leaves by the clearing of the store', async () => {
  const { dispatch, getTypes, requests } = run(() => ({}));
  dispatch(userActionCreators.removeUserAccountRequest({ currentPassword: 'x' }));
  await settle();
  expect(requests).toMatchObject([{ method: 'DELETE', body: { currentPassword: 'x' } }]);
  expect(getTypes().slice(-3)).toEqual([
    'REMOVE_USER_ACCOUNT_SUCCESS',
    'DATA_LOADING_STOP',
    'CLEAR_APP_STATE',
  ]);
});

it('a second change of the password is dropped while the first runs', async () => {
  const { dispatch, getTypes, requests } = run(() => ({}));
  const request = userActionCreators.updateUserPasswordRequest({ password: 'a', newPassword: 'b' });
  dispatch(request);
  dispatch(request);
  await settle();
  expect(requests).toHaveLength(1);
  expect(getTypes()).toContain('UPDATE_USER_PASSWORD_SUCCESS');
});
