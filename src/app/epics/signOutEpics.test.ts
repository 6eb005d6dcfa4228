import '../../core/texts';
import { unregisterForNotificationsAsync } from 'expo-notifications';
import { AppState } from 'react-native';
import { authActionCreators } from '../../auth/authSlice';
import { userActionCreators } from '../../auth/userSlice';
import { Platform } from '../../core/model/alerts';
import { appActionCreators } from '../../core/store/appSlice';
import type { RootState } from '../../core/store/rootState';
import type { StoreAction } from '../../core/store/createAction';
import { alertsActionCreators } from '../../features/alerts/alertsSlice';
import { initServices } from '../../services';
import { type Answer, makeToken, replaceNetwork } from '../../services/testing/testNetwork';
import { tokens } from '../../services/tokens';
import type { TrackerLogEntry } from '../../services/trackers/recorder';
import { initialRootState } from '../rootReducer';
import { signedIn, startApp } from '../testing/testApp';

jest.useFakeTimers();

jest.mock('expo-notifications', () => ({
  addPushTokenListener: () => ({ remove() {} }),
  getPermissionsAsync: async () => ({ granted: false, canAskAgain: true }),
  requestPermissionsAsync: async () => ({ granted: false }),
  dismissAllNotificationsAsync: async () => {},
  unregisterForNotificationsAsync: jest.fn(async () => {}),
}));
const deletePushToken = jest.mocked(unregisterForNotificationsAsync);

beforeEach(() => deletePushToken.mockClear());

const device = {
  id: 'd1',
  name: 'Phone',
  token: 'push',
  platform: Platform.ios,
  enabled: true,
  current: true,
};
/** Not all timers: a signed-in user's inbox is polled for ever. */
const settle = () => jest.advanceTimersByTimeAsync(1000);

/** The app of a signed-in user, and what the service answers to the removal of a device. */
const start = (
  devices: RootState['alerts']['devices'],
  answer?: Parameters<typeof replaceNetwork>[0],
) => {
  const requests = replaceNetwork(answer);
  initServices();
  const app = startApp({ ...signedIn, alerts: { ...initialRootState.alerts, devices } });
  return {
    ...app,
    requests,
    dispatch: async (action: StoreAction) => {
      app.store.dispatch(action);
      await settle();
    },
  };
};

const LOCAL = ['SEND_REPORT_LOG_REQUEST', 'CLEAR_APP_STATE', 'SIGN_OUT_SUCCESS'];
const CLOSED = expect.stringContaining('This session has been closed');
const { signOutRequest, signOutOnTokenExpireRequest } = authActionCreators;

it('asks nobody when this phone gets no push messages', async () => {
  const { dispatch, requests, types } = start([{ ...device, current: false }]);
  await dispatch(signOutRequest());
  expect(types.slice(0, 4)).toEqual(['SIGN_OUT_REQUEST', ...LOCAL]);
  expect(requests).toEqual([]);
});

it('tells the trackers that nobody is signed in', async () => {
  const { trackerLog } = globalThis as unknown as { trackerLog: TrackerLogEntry[] };
  const getUser = () => trackerLog.filter(({ call }) => call === 'setUserProperties').at(-1);
  tokens.accessToken = makeToken({ sub: 'u1', email: 'robin@example.com' });
  const { dispatch } = start([], () => ({ data: {} }));
  await dispatch(userActionCreators.getUserProfileRequest());
  expect(getUser()?.values).toMatchObject([{ email: 'robin@example.com' }]);
  await dispatch(signOutRequest());
  expect(getUser()?.values).toMatchObject([{ email: 'anonymous' }]);
});

it('removes the push registration first, and then keeps the push token', async () => {
  const { dispatch, requests, types } = start([device]);
  await dispatch(signOutRequest());
  expect(requests).toMatchObject([{ method: 'DELETE' }]);
  expect(types.slice(0, 8)).toEqual([
    'SIGN_OUT_REQUEST',
    'DELETE_DEVICE_on_sign_out_REQUEST',
    'DELETE_DEVICE_on_sign_out_SUCCESS',
    'DELETE_DEVICE_SUCCESS',
    'SIGN_OUT_REQUEST',
    ...LOCAL,
  ]);
  expect(deletePushToken).not.toHaveBeenCalled();
});

it('stays signed in when that fails, and goes without it at the next press', async () => {
  const { dispatch, getToast, isLogged, requests } = start([device], () => ({ status: 500 }));
  await dispatch(signOutRequest());
  expect([isLogged(), getToast()]).toEqual([true, 'Something went wrong']);
  await dispatch(signOutRequest());
  expect(isLogged()).toBe(false);
  expect(requests).toHaveLength(1);
  expect(deletePushToken).toHaveBeenCalledTimes(1);
});

it.each([401, 500])('ends a dead session when the removal is answered %s', async status => {
  const { dispatch, getToast, isLogged, requests } = start([device], () => ({ status }));
  void dispatch(signOutOnTokenExpireRequest());
  await dispatch(appActionCreators.showErrorMessage('This session has been closed'));
  expect([isLogged(), getToast()]).toEqual([false, CLOSED]);
  expect(requests).toHaveLength(1);
});

it('a late removal leaves the next user signed in', async () => {
  let remove = (_answer: Answer) => {};
  const { dispatch, isLogged } = start([device], ({ method }) =>
    method === 'DELETE' ? new Promise(resolve => (remove = resolve)) : {},
  );
  await dispatch(signOutRequest());
  expect(isLogged()).toBe(true);
  await dispatch(signOutRequest());
  expect(isLogged()).toBe(false);
  await dispatch(authActionCreators.signUpSuccess());
  remove({});
  await settle();
  expect(isLogged()).toBe(true);
});

it('deletes the push token again at each return to the app, until a registration begins', async () => {
  const listeners = new Set<(state: never) => void>();
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_, listener) => {
    listeners.add(listener);
    return { remove: () => listeners.delete(listener) };
  });
  const leaveAndReturn = async () => {
    for (const state of ['background', 'active']) {
      [...listeners].forEach(listener => listener(state as never));
      await settle();
    }
  };
  deletePushToken.mockRejectedValue(new Error('offline'));
  const { dispatch } = start([]);
  await dispatch(signOutRequest());
  await leaveAndReturn();
  expect(deletePushToken).toHaveBeenCalledTimes(2);
  await dispatch(alertsActionCreators.registerCurrentDeviceRequest());
  await leaveAndReturn();
  expect(deletePushToken).toHaveBeenCalledTimes(2);
});
