import AsyncStorage from '@react-native-async-storage/async-storage';
import * as Notifications from 'expo-notifications';
import { signedIn, startApp } from '../../app/testing/testApp';
import { authActionCreators } from '../../auth/authSlice';
import type { AlertDevice } from '../../core/model/alerts';
import type { StoreAction } from '../../core/store/createAction';
import { initServices } from '../../services';
import { type Answer, replaceNetwork } from '../../services/testing/testNetwork';
import { alertsActionCreators } from './alertsSlice';

jest.useFakeTimers();

/** The phone's side. Its listener is that of the app which was started last. */
const mockPhone = {
  token: 'old',
  isGranted: true,
  onToken: (_token: { data: string }) => {},
};
jest.mock('expo-notifications', () => ({
  IosAuthorizationStatus: { PROVISIONAL: 3, EPHEMERAL: 4 },
  getPermissionsAsync: async () => ({ granted: mockPhone.isGranted, canAskAgain: true }),
  requestPermissionsAsync: jest.fn(async () => ({ granted: false })),
  getDevicePushTokenAsync: async () => {
    mockPhone.onToken({ data: mockPhone.token });
    return { data: mockPhone.token };
  },
  addPushTokenListener: (listener: never) => (mockPhone.onToken = listener) && { remove() {} },
  unregisterForNotificationsAsync: async () => {},
  dismissAllNotificationsAsync: async () => {},
}));
const library = jest.mocked(Notifications);

const run = async (step: () => unknown) => {
  step();
  // Not all timers: a signed-in user's inbox is polled for ever.
  await jest.advanceTimersByTimeAsync(1000);
};

beforeEach(() => {
  jest.clearAllMocks();
  Object.assign(mockPhone, { token: 'old', isGranted: true });
});

const device: AlertDevice = {
  id: 'd1',
  name: 'Phone',
  token: 'old',
  platform: 'ios',
  enabled: true,
};

const start = async (answer: Answer = {}) => {
  await AsyncStorage.setItem('CURRENT_DEVICE_ID', device.id);
  const requests = replaceNetwork(({ method }) => (method === 'GET' ? { data: [device] } : answer));
  initServices();
  const { store } = startApp(signedIn);
  const dispatch = (action: StoreAction) => run(() => store.dispatch(action));
  const loadDevices = () => dispatch(alertsActionCreators.getDevicesRequest());
  await loadDevices();
  const getChanges = () =>
    requests.filter(({ method }) => method === 'PATCH').map(({ body }) => body);
  return { store, dispatch, loadDevices, getChanges };
};
const renew = (token: string) => run(() => mockPhone.onToken({ data: token }));

it('the push token is sent once for each renewal, and not for a former user', async () => {
  const { dispatch, getChanges } = await start();
  for (const token of ['new', 'new', 'old']) await renew(token);
  await dispatch(authActionCreators.signOutRequest());
  await renew('later');
  expect(getChanges()).toEqual([{ token: 'new' }, { token: 'old' }]);
});

it('the push token is sent when it has changed since the last run, after a failure with the next load', async () => {
  mockPhone.token = 'new';
  const { store, loadDevices, getChanges } = await start({ status: 500 });
  expect([getChanges(), store.getState().app.toast]).toEqual([[{ token: 'new' }], undefined]);
  await loadDevices();
  expect(getChanges()).toHaveLength(2);
});

it('the push token is not asked for without the permission', async () => {
  Object.assign(mockPhone, { token: 'new', isGranted: false });
  expect((await start()).getChanges()).toEqual([]);
  expect(library.requestPermissionsAsync).not.toHaveBeenCalled();
});
