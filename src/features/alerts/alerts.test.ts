/*
 * Runs the alerts slice inside the app's store against a replaced network, and checks both the
 * calls sent and the state left behind. The helper start seeds the slice and picks each answer by
 * a short request name; a test then dispatches requests and moves the fake clock with settle.
 * Delays on the answers decide which of two overlapping calls ends first. The cases go from naming
 * the alerts, through changes that fail or cross a load, to the polling of the inbox.
 */
import '../../core/texts';
import { initialRootState } from '../../app/rootReducer';
import { signedIn, startApp } from '../../app/testing/testApp';
import {
  AlertDataType,
  type AlertDevice,
  type AlertRecord,
  AlertType,
  type NotificationRecord,
  Platform,
} from '../../core/model/alerts';
import type { StoreAction } from '../../core/store/createAction';
import { rootActionCreators } from '../../core/store/rootState';
import { initServices } from '../../services';
import { type Answer, replaceNetwork, type SentRequest } from '../../services/testing/testNetwork';
import { alertsActionCreators as actions, type AlertsState } from './alertsSlice';
import { getAreSwitchesBusy } from './getAreSwitchesBusy';

const S1: AlertRecord = {
  id: 'S1',
  type: AlertType.SECURITY_DATA,
  entityId: 'eq-nobuys',
  enabled: true,
};
const W1: AlertRecord = {
  id: 'W1',
  type: AlertType.WATCHLIST_NEWS,
  entityId: 'list',
  enabled: true,
};
/**
 * Its security is absent from NBUY, so a lookup that knows S1 leaves this alert without a match.
 */
const S2: AlertRecord = { ...S1, id: 'S2', entityId: 'eq-zzzzzz' };

/**
 * Keyed by entityId. After the lookup, t becomes the alert's entityName, t_n the name and
 * f_curr_code the currency in its entityData.
 */
const NBUY = { 'eq-nobuys': { t: 'NBUY', t_n: 'Calton', f_curr_code: 'USD' } };

/**
 * Holds seven securities in groups of three and four, which gives the tickerCount of 7 expected
 * below.
 */
const watchlist = (title: string): Answer => {
  const groups = [
    ['a', 'b', 'c'],
    ['d', 'e', 'f', 'g'],
  ];
  const tickersListGroups = groups.map((ULXsOrder, id) => ({ id: `${id}`, ULXsOrder }));
  return { data: { data: { id: 'list', title, ULXs: groups.flat(), tickersListGroups } } };
};

/**
 * The async variant also lets promises run between timers, which chains of several calls need. Ten
 * milliseconds do for answers without a delay.
 */
const settle = (ms = 10) => jest.advanceTimersByTimeAsync(ms);

/**
 * The delay runs from the moment this is called, not from the request. Requests that share a name
 * also share the one promise, and so its answer.
 */
const after = (ms: number, answer: Answer) =>
  new Promise<Answer>(resolve => setTimeout(() => resolve(answer), ms));

/**
 * A DELETE whose path ends in /S2 becomes "DELETE S2".
 */
const nameOf = ({ method, url }: SentRequest) => `${method} ${url.split('/').pop()}`;

/** `answers` go by the method and the path's last part, such as "GET alerts". */
const start = (
  slice: Partial<AlertsState>,
  answers: Record<string, Answer | Promise<Answer>> = {},
) => {
  // By default the service agrees with the seed: GET alerts returns the seeded alerts, so reading
  // them again before a change brings no surprise.
  const usual: typeof answers = {
    'GET list': watchlist('Tech'),
    'POST keys': { data: { ULX: NBUY } },
    'GET notifications': { data: [] },
    'GET alerts': { data: slice.alerts ?? [] },
  };
  // The test's own answer goes before the usual one, and any other request succeeds with an empty
  // object. The lookup happens at each request, so a test can alter its answers while the app
  // runs.
  const requests = replaceNetwork(
    request => answers[nameOf(request)] ?? usual[nameOf(request)] ?? { data: {} },
  );
  // Comes after the network has been replaced, so that whatever the services and the app send from
  // here on is recorded.
  initServices();
  const app = startApp({ ...signedIn, alerts: { ...initialRootState.alerts, ...slice } });
  const calls = () => requests.map(nameOf);
  return {
    ...app,
    requests,
    calls,
    dispatch: app.store.dispatch,
    // Reads the store at each call, since a reducer returns a new object and a slice kept from
    // before would be out of date.
    slice: () => app.store.getState().alerts,
    deletions: () => calls().filter(call => call.startsWith('DELETE')),
  };
};

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

describe('the hydration', () => {
  it('follows a load, puts watchlists first and deletes the alert of a vanished security', async () => {
    const app = start({}, { 'GET alerts': { data: [S1, W1, S2] } });
    app.dispatch(actions.getAlertsRequest());
    await settle();
    expect(app.slice().hydratingAlerts).toBe(false);
    // W1 moves to the front although it was answered second. S2 stays in the list without a name:
    // its deletion goes to the service, while the slice keeps the record.
    expect(app.slice().alerts).toEqual([
      { ...W1, entityName: 'Tech', entityData: { tickerCount: 7 } },
      { ...S1, entityName: 'NBUY', entityData: { name: 'Calton', currency: 'USD' } },
      S2,
    ]);
    expect(app.calls()).toEqual(['GET alerts', 'GET list', 'POST keys', 'DELETE S2']);
  });

  // An alert is deleted only on a clear sign: a 404 or a successful answer without the watchlist.
  // For securities, one must be missing from a map that does name others. With NBUY alone, as in
  // the test above, S2 goes; an empty map proves nothing about either, and an entry without a
  // ticker still counts as known.
  it.each<[string, AlertRecord[], Answer, string[]]>([
    ['an empty map', [S1, S2], { data: { ULX: {} } }, []],
    ['no map', [S1, S2], { data: {} }, []],
    ['a map of nothing but null', [S1, S2], { data: { ULX: { 'eq-nobuys': null } } }, []],
    ['a record without a ticker', [S1, S2], { data: { ULX: { ...NBUY, 'eq-zzzzzz': {} } } }, []],
    ['a watchlist that is not found', [W1], { status: 404 }, ['DELETE W1']],
    ['an answer without a watchlist', [W1], { data: {} }, ['DELETE W1']],
    ['a watchlist with an empty title', [W1], watchlist(''), []],
    ['a refused lookup', [W1], { status: 403 }, []],
    ['a broken server', [W1], { status: 500 }, []],
    ['a lost connection', [W1], { failure: 'Network Error' }, []],
  ])('deletes only what is surely gone: %s', async (_, alerts, answer, deletions) => {
    const app = start({ alerts }, { 'GET list': answer, 'POST keys': answer });
    // One answer is set for both lookups; the row's alerts decide which matters. S1 and S2 are
    // looked up by POST keys, W1 by GET list.
    app.dispatch(actions.hydrateAlertsRequest());
    await settle();
    expect(app.deletions()).toEqual(deletions);
    // The records stay as seeded even where a DELETE went out, and a failed lookup in these rows
    // still ends the hydration quietly.
    expect(app.slice()).toMatchObject({ alerts, hydratingAlerts: false });
    expect(app.getToast()).toBeFalsy();
  });

  it('keeps the placeholders until the names come', async () => {
    const answers: Record<string, Answer> = { 'POST keys': { status: 500 } };
    const app = start({ alerts: [S1] }, answers);
    app.dispatch(actions.hydrateAlertsRequest());
    await settle();
    expect(app.slice()).toMatchObject({ alerts: [S1], hydratingAlerts: true });
    expect(app.getToast()).toBe('Something went wrong');
    // With the failure removed, the next request falls back to the usual answer, which names S1.
    delete answers['POST keys'];
    // Nothing is dispatched here: the hydration tries again by itself, and within these four
    // seconds the name has come.
    await settle(4000);
    expect(app.slice()).toMatchObject({ alerts: [{ entityName: 'NBUY' }], hydratingAlerts: false });
    expect(app.deletions()).toEqual([]);
  });

  it('undoes neither a switch nor a deletion made meanwhile', async () => {
    const app = start({ alerts: [S1, W1] });
    // Starts first, so that its lookups are still open when the switch and the deletion are made.
    // Its result must add names to the current records, not put back those it started with.
    app.dispatch(actions.hydrateAlertsRequest());
    app.dispatch(actions.toggleAlertRequest(S1));
    app.dispatch(actions.deleteAlertRequest(W1));
    await settle();
    expect(app.slice().alerts).toMatchObject([{ id: 'S1', enabled: false, entityName: 'NBUY' }]);
  });

  it('deletes nothing after a sign-out', async () => {
    // The lookup ends at 100 ms, well after the sign-out at 10 ms. Had the user stayed, this 404
    // would lead to "DELETE W1", as in the table above.
    const app = start({ alerts: [S1, W1] }, { 'GET list': after(100, { status: 404 }) });
    app.dispatch(actions.hydrateAlertsRequest());
    await settle();
    app.dispatch(rootActionCreators.clearAppState());
    await settle(200);
    expect(app.deletions()).toEqual([]);
    expect(app.types).not.toContain('HYDRATE_ALERTS_SUCCESS');
  });
});

// Each row holds a request, what the service has by now, the call to look for and its body. In the
// first, the app sends just a frequency, yet operator "lt" and target 9 from the fresh GET go
// along with it.
it.each<[string, StoreAction, Record<string, Answer>, string, unknown]>([
  [
    'a frequency goes out with the new target',
    actions.updateAlertRequest({ id: 'S1', frequency: 'once' }),
    { 'GET alerts': { data: [{ ...S1, operator: 'lt', targetValue: 9, frequency: 'every_day' }] } },
    'PATCH S1',
    { id: 'S1', operator: 'lt', targetValue: 9, frequency: 'once' },
  ],
  [
    'a switch finds the alert that was created there',
    actions.createAlertRequest({ type: W1.type, entityId: W1.entityId }),
    { 'GET alerts': { data: [W1] } },
    'PATCH W1',
    { enabled: true },
  ],
  [
    'e-mails go to the new address',
    actions.createDeviceRequest({ name: 'Email', platform: Platform.email, token: 'old@b.c' }),
    { 'GET profile': { data: { email: 'new@b.c' } } },
    'POST devices',
    { name: 'Email', platform: 'email', token: 'new@b.c' },
  ],
])('after a change on another device, %s', async (_, request, answers, call, body) => {
  const app = start({ alerts: [S1] }, answers);
  app.dispatch(request);
  await settle();
  // If the call was not sent, find gives undefined and the comparison fails, so this checks the
  // sending too.
  expect(app.requests.find(sent => nameOf(sent) === call)?.body).toEqual(body);
  // Matters for the second row: creating there would leave two alerts for one watchlist.
  expect(app.calls()).not.toContain('POST alerts');
});

describe('a change of an alert', () => {
  const newAlert = { type: S1.type, entityId: S1.entityId, dataType: AlertDataType.PRICE };
  // The target 0.125 has three decimals, so rounding on the way out would show in the body.
  const update = { id: 'S1', operator: 'lt', targetValue: 0.125, frequency: 'once' } as const;

  it('is sent as it is, stored as answered, and named', async () => {
    const app = start(
      {},
      { 'POST alerts': { data: S1 }, 'PATCH S1': { data: { ...S1, ...update } } },
    );
    app.dispatch(actions.createAlertRequest(newAlert));
    await settle();
    app.dispatch(actions.updateAlertRequest(update));
    await settle();
    // A new alert is stored and then named by a lookup. An update first reads the alerts again,
    // then sends the change, and needs another lookup because the service answers without the
    // name.
    expect(app.calls()).toEqual([
      'POST alerts',
      'POST keys',
      'GET alerts',
      'PATCH S1',
      'POST keys',
    ]);
    // Places 0 and 3 of the calls above are the POST and the PATCH.
    expect([app.requests[0].body, app.requests[3].body]).toEqual([newAlert, update]);
    expect(app.slice()).toMatchObject({
      loading: false,
      alerts: [{ ...update, entityName: 'NBUY' }],
    });
  });

  it.each([
    actions.createAlertRequest(newAlert),
    actions.updateAlertRequest(update),
    actions.toggleAlertRequest(S1),
    actions.createDeviceRequest({ name: 'Email', platform: Platform.email, token: '' }),
  ])('leaves all as it was when $type fails', async request => {
    const failure = { status: 500 };
    const app = start(
      { alerts: [S1] },
      { 'POST alerts': failure, 'PATCH S1': failure, 'POST devices': failure },
    );
    const before = app.slice();
    app.dispatch(request);
    // Checked before the clock moves: the flag is set by the request itself, not by an answer.
    expect(app.slice().loading).toBe(true);
    await settle();
    // Compares the whole slice, so a loading flag left on or a switch not put back would both
    // fail.
    expect(app.slice()).toEqual(before);
    expect(app.getToast()).toBe('Something went wrong');
  });

  it.each([
    [actions.updateAlertRequest(update), 'Request failed with status code 404'],
    [actions.deleteAlertRequest(S1), undefined],
  ])('lets go of an alert that another device has deleted: $type', async (request, toast) => {
    const gone = { status: 404 };
    const app = start(
      { alerts: [S1] },
      { 'GET alerts': { data: [] }, 'PATCH S1': gone, 'DELETE S1': gone },
    );
    app.dispatch(request);
    await settle();
    // A deletion has reached its goal when the alert is already gone, hence no toast; an update
    // has not, and reports the 404.
    expect([app.slice().alerts, app.getToast()]).toEqual([[], toast]);
  });

  it('keeps the switches busy until the alert is created, though the registration ends first', async () => {
    const app = start({}, { 'POST alerts': after(100, { data: S1 }) });
    app.dispatch(actions.createAlertRequest(newAlert));
    // Reports the registration as done while the POST still has about 100 ms to run. The switches
    // must wait for both.
    app.dispatch(actions.registerCurrentDeviceSuccess({ id: 'phone' } as AlertDevice));
    await settle();
    expect(getAreSwitchesBusy(app.store.getState())).toBe(true);
    // Brings the clock to 110 ms, past the answer to the POST.
    await settle(100);
    expect(getAreSwitchesBusy(app.store.getState())).toBe(false);
  });
});

// The load's answer is from before the change, and has news of another record.
describe.each([
  ['begins before it and ends after it', true, 100],
  ['begins and ends before it', true, 20],
  ['begins and ends after it', false, 100],
  ['begins after it and ends before it', false, 20],
])('a change outlasts a load that %s', (_, isLoadFirst, loadTime) => {
  const stopped = { ...W1, enabled: false };
  const update = { id: 'S1', operator: 'lt', targetValue: 0.125, frequency: 'once' } as const;
  const created = { ...S1, id: 'S3' };
  const phone = { id: 'phone', enabled: false, current: true } as AlertDevice;
  const mail = { id: 'mail', enabled: true, current: false } as AlertDevice;
  // Differs from the stored device only in its name, which shows that the load's news arrived
  // beside the change.
  const renamed = { ...mail, name: 'Post' };
  const unread = { id: 'n1', readAt: null } as NotificationRecord;
  const news = { id: 'n2', readAt: null } as NotificationRecord;

  // Expected lists must match in length and order as well. The user's flag is switched with false,
  // the position shown, and must end as true although the load answers false.
  it.each<{ change: StoreAction; expected: Partial<AlertsState> }>([
    {
      change: actions.toggleAlertRequest(S1),
      expected: { alerts: [stopped, { ...S1, enabled: false }] },
    },
    {
      change: actions.updateAlertRequest(update),
      expected: { alerts: [stopped, { ...S1, ...update }] },
    },
    {
      change: actions.createAlertRequest({ ...S1, dataType: 'price' }),
      expected: { alerts: [stopped, S1, created] },
    },
    { change: actions.deleteAlertRequest(S1), expected: { alerts: [stopped] } },
    { change: actions.toggleAlertUserRequest(false), expected: { enabled: true } },
    {
      change: actions.toggleDeviceRequest(phone),
      expected: { devices: [renamed, { ...phone, enabled: true }] },
    },
    {
      change: actions.createDeviceRequest({ name: 'New', token: '', platform: Platform.email }),
      expected: { devices: [renamed, phone, { ...mail, id: 'new' }] },
    },
    { change: actions.deleteDeviceRequest(phone), expected: { devices: [renamed] } },
    {
      change: actions.markNotificationsAsReadRequest(['n1']),
      expected: { notifications: [news, { ...unread, readAt: expect.any(String) }] },
    },
    { change: actions.deleteNotificationRequest(unread), expected: { notifications: [news] } },
  ])('$change.type', async ({ change, expected }) => {
    // All delays count from here. Answers to the changes are due at 50 ms, those of the loads at
    // 20 or 100 ms, and so before or after them.
    const app = start(
      { alerts: [W1, S1], devices: [mail, phone], notifications: [unread] },
      {
        'GET alerts': after(loadTime, { data: [stopped, S1] }),
        'GET me': after(loadTime, { data: { enabled: false } }),
        'GET devices': after(loadTime, { data: [renamed, phone] }),
        'GET notifications': after(loadTime, { data: [news, unread] }),
        'POST alerts': after(50, { data: created }),
        'POST devices': after(50, { data: { ...mail, id: 'new' } }),
        'PATCH S1': after(50, { data: { ...S1, ...update } }),
        ...Object.fromEntries(
          ['PATCH me', 'PATCH phone', 'POST read', 'DELETE S1', 'DELETE phone', 'DELETE n1'].map(
            call => [call, after(50, {})],
          ),
        ),
      },
    );
    // The clock stands still during these dispatches, so only their order decides which begins
    // first.
    if (!isLoadFirst) app.dispatch(change);
    app.dispatch(actions.getAlertUserRequest());
    app.dispatch(actions.getDevicesRequest());
    app.dispatch(actions.getAlertsRequest());
    app.dispatch(actions.getNotificationsRequest());
    if (isLoadFirst) app.dispatch(change);
    // Lies beyond the longest delay of 100 ms, so both the loads and the change have ended.
    await settle(200);
    expect(app.slice()).toMatchObject(expected);
  });
});

describe('a switch whose call fails', () => {
  // A function and not a constant, because the 50 ms start when the answer is made.
  const refused = () => after(50, { status: 500 });

  // Without an enabled device the switch shows off, whatever the user's flag is.
  it.each([
    { enabled: true, shown: true },
    { enabled: false, shown: false },
    { enabled: true, shown: false },
  ])("puts the user's flag back: %j", async ({ enabled, shown }) => {
    const app = start({ enabled }, { 'PATCH me': refused() });
    app.dispatch(actions.toggleAlertUserRequest(shown));
    // The flag takes the opposite of what was shown, at once. With enabled true and shown false it
    // stays true, and a failure must leave it true; simply inverting it again would give false.
    expect(app.slice().enabled).toBe(!shown);
    await settle(100);
    expect(app.slice().enabled).toBe(enabled);
    expect(app.getToast()).toBe('Something went wrong');
  });

  it('puts the device back', async () => {
    const device = { id: 'phone', enabled: false, current: true } as AlertDevice;
    const app = start({ devices: [device] }, { 'PATCH phone': refused() });
    app.dispatch(actions.toggleDeviceRequest(device));
    await settle(100);
    expect(app.slice()).toMatchObject({ devices: [device], loading: false });
    expect(app.getToast()).toBe('Something went wrong');
  });

  it('goes back although another alert was switched meanwhile', async () => {
    const app = start({ alerts: [W1, S1] }, { 'PATCH W1': refused() });
    app.dispatch(actions.toggleAlertRequest(W1));
    app.dispatch(actions.toggleAlertRequest(S1));
    await settle(100);
    // Only W1 goes back. Restoring the whole list as it was before the first press would also undo
    // the switch of S1.
    expect(app.slice().alerts).toEqual([W1, { ...S1, enabled: false }]);
    expect(app.getToast()).toBe('Something went wrong');
  });

  it.each([
    ['fails too', 500, true],
    ['succeeds', 200, false],
  ])('shows what the service has when the press before it %s', async (_, status, enabled) => {
    // Due at 80 ms. The second press is made at 10 ms and its refusal is due at 60 ms, so the
    // earlier press has the later answer.
    const first = after(80, { status, data: {} });
    const answers = { 'PATCH S1': first, 'PATCH me': first };
    const app = start({ enabled: true, alerts: [S1] }, answers);
    const press = () => {
      // Reads the current state, so the first press goes from true to false and the second from
      // false back to true.
      app.dispatch(actions.toggleAlertRequest(app.slice().alerts[0]));
      app.dispatch(actions.toggleAlertUserRequest(app.slice().enabled));
    };
    press();
    await settle();
    // Set after the first calls have gone out, so only the second press meets them.
    answers['PATCH S1'] = answers['PATCH me'] = refused();
    press();
    await settle(100);
    // If both presses fail, the service still has true. If the first succeeds, it has false, and
    // the refused second press must fall back to that.
    expect(app.slice()).toMatchObject({ enabled, alerts: [{ enabled }], loading: false });
  });
});

it('lists a device that the service knew already only once', () => {
  const known = { id: 'd1', enabled: false } as AlertDevice;
  const registered = { ...known, enabled: true, current: true };
  const app = start({ devices: [known] });
  app.dispatch(actions.registerCurrentDeviceSuccess(registered));
  // The registered record replaces the one with the same id, and its enabled flag and current mark
  // win. No time has to pass, as the reducer does this at once.
  expect(app.slice().devices).toEqual([registered]);
});

it('takes a deleted notification away at once, until a load brings it back', async () => {
  const notification = { id: 'n1' } as NotificationRecord;
  const app = start(
    { notifications: [notification] },
    { 'DELETE n1': { status: 500 }, 'GET notifications': { data: [notification] } },
  );
  app.dispatch(actions.deleteNotificationRequest(notification));
  await settle();
  // A refused deletion is not put back, unlike a refused switch; the toast tells of it, and the
  // next load restores the notification.
  expect(app.slice().notifications).toEqual([]);
  expect(app.getToast()).toBe('Something went wrong');
  app.dispatch(actions.getNotificationsRefreshRequest());
  await settle();
  expect(app.slice().notifications).toEqual([notification]);
});

it('polls the inbox once a minute from the last start, until the sign-out', async () => {
  const app = start({});
  app.dispatch(actions.getNotificationsOnStartUpRequest());
  await settle(30_000);
  // Restarts the minute at 30 s. The first start's poll, due at 60 s, must no longer come.
  app.dispatch(actions.getNotificationsOnStartUpRequest());
  await settle(59_000);
  // At 89 s just the two starts have called; the next poll is due at 90 s.
  expect(app.calls()).toHaveLength(2);
  // Moves on to 151 s, past the polls at 90 and 150 s, which makes four calls.
  await settle(62_000);
  expect(app.calls()).toEqual(Array(4).fill('GET notifications'));

  app.dispatch(rootActionCreators.clearAppState());
  await settle();
  // Taken once the sign-out has settled, so that its own actions do not count.
  const actionCount = app.types.length;
  // Three polling periods long, so a poll that had survived the sign-out would add actions.
  await settle(180_000);
  expect(app.types).toHaveLength(actionCount);
});
