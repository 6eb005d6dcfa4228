import { Subject } from 'rxjs';
import type { NotificationRecord } from '../../core/model/alerts';
import type { StoreAction } from '../../core/store/createAction';
import { RootActionType } from '../../core/store/rootState';
import { AlertsService } from '../../services';
import { replaceNetwork } from '../../services/testing/testNetwork';
import { alertsActionCreators, alertsReducer, initialState } from './alertsSlice';
import { markNotificationsAsReadEpic } from './inboxEpics';

const now = '2026-03-10T15:00:00.000Z';
jest.useFakeTimers({ now: new Date(now) });

const request = alertsActionCreators.markNotificationsAsReadRequest(['a', 'b', 'unknown']);

it('marks the named notifications at the request, also one that was read before', () => {
  const notifications = [
    { id: 'a', readAt: null },
    { id: 'b', readAt: '2020-01-01T00:00:00.000Z' },
    { id: 'c', readAt: null },
  ] as NotificationRecord[];
  const state = alertsReducer({ ...initialState, notifications }, request);
  expect(state.notifications.map(({ readAt }) => readAt)).toEqual([now, now, null]);
});

it.each([
  ['reports success', 204, [], ['MARK_NOTIFICATIONS_AS_READ_SUCCESS']],
  ['reports a failure', 500, [], ['CATCH_API_SECURE_ERROR']],
  ['says nothing after a sign-out', 500, [{ type: RootActionType.CLEAR_APP_STATE }], []],
])('tells the service and %s', async (_, status, meanwhile, answers) => {
  const requests = replaceNetwork(() => ({ status }));
  AlertsService.init();
  const action$ = new Subject<StoreAction>();
  const types: string[] = [];
  markNotificationsAsReadEpic(action$ as never).subscribe(({ type }) => types.push(type));
  [request, ...meanwhile].forEach(action => action$.next(action));
  await jest.runAllTimersAsync();
  expect(requests.map(({ body }) => body)).toEqual([{ notifications: ['a', 'b', 'unknown'] }]);
  expect(types).toEqual(answers);
});
