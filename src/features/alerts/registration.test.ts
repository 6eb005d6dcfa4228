import { getDevicePushTokenAsync } from 'expo-notifications';
import { merge, type Observable, Subject } from 'rxjs';
import { type AlertDevice, Platform } from '../../core/model/alerts';
import * as alerts from '../../core/platform/showAlert';
import type { StoreAction } from '../../core/store/createAction';
import { AlertsService } from '../../services';
import { type Answer, replaceNetwork } from '../../services/testing/testNetwork';
import {
  type AlertsAction,
  alertsActionCreators,
  alertsReducer,
  initialState,
} from './alertsSlice';
import { registerCurrentDeviceEpic, toggleDeviceEpic } from './devicesEpics';

jest.useFakeTimers();

const mockPermission = { granted: true, canAskAgain: true };
jest.mock('expo-notifications', () => ({
  IosAuthorizationStatus: { PROVISIONAL: 3, EPHEMERAL: 4 },
  getPermissionsAsync: async () => mockPermission,
  requestPermissionsAsync: async () => mockPermission,
  getDevicePushTokenAsync: jest.fn(async () => ({ data: 'push-token' })),
}));

const device: AlertDevice = {
  id: 'd1',
  name: 'Phone',
  token: 'push-token',
  platform: Platform.ios,
  enabled: false,
};

const run = async (request: AlertsAction, answer: Answer = {}) => {
  const requests = replaceNetwork(() => answer);
  AlertsService.init();
  const action$ = new Subject<StoreAction>();
  let state = alertsReducer(initialState, request);
  const types: string[] = [];
  merge(
    ...[registerCurrentDeviceEpic, toggleDeviceEpic].map(epic =>
      epic(action$.asObservable() as Observable<never>),
    ),
  ).subscribe(action => {
    types.push(action.type);
    state = alertsReducer(state, action as AlertsAction);
  });
  action$.next(request);
  await jest.runAllTimersAsync();
  return { requests, state, types };
};

const { registerCurrentDeviceRequest, toggleDeviceRequest } = alertsActionCreators;

beforeEach(() => Object.assign(mockPermission, { granted: true, canAskAgain: true }));

it('registers this phone with its push token', async () => {
  const { requests, state } = await run(registerCurrentDeviceRequest(), { data: device });
  expect(requests[0].body).toMatchObject({ token: 'push-token', platform: 'ios' });
  expect(state).toMatchObject({ loading: false, devices: [{ id: 'd1', current: true }] });
});

it.each([
  ['the service refuses a device', registerCurrentDeviceRequest(), true, 'CATCH_API_SECURE_ERROR'],
  ['the service refuses a switch', toggleDeviceRequest(device), true, 'CATCH_API_SECURE_ERROR'],
  ['the user allows no notifications', registerCurrentDeviceRequest(), false, 'IGNORE_ERROR'],
])('ends the loading when %s', async (_, request, granted, answer) => {
  Object.assign(mockPermission, { granted });
  const { state, types } = await run(request, { status: 500 });
  expect(state.loading).toBe(false);
  const isSwitch = request.type === 'TOGGLE_DEVICE_REQUEST';
  expect(types).toEqual([isSwitch ? 'TOGGLE_DEVICE_FAILURE' : 'CREATE_DEVICE_FAILURE', answer]);
});

it('ends the loading when the phone never gives its push token', async () => {
  jest.mocked(getDevicePushTokenAsync).mockReturnValueOnce(new Promise(() => undefined));
  const { requests, state } = await run(registerCurrentDeviceRequest());
  expect(requests).toEqual([]);
  expect(state.loading).toBe(false);
});

it("leads to the system's settings when notifications are blocked there", async () => {
  const showAlert = jest.spyOn(alerts, 'showAlert').mockImplementation(() => undefined);
  Object.assign(mockPermission, { granted: false, canAskAgain: false });
  const { state, requests } = await run(registerCurrentDeviceRequest());
  expect(showAlert).toHaveBeenCalledTimes(1);
  expect(state.loading).toBe(false);
  expect(requests).toHaveLength(0);
});
