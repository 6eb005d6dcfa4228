import { makeToken } from '../testing/testNetwork';
import type { TrackerLogEntry } from './recorder';
import { withoutTokens } from './withoutTokens';

/** The trackers as another build would have them. */
const load = (settings: Record<string, string> = {}) => {
  const before = process.env;
  process.env = { ...before, ...settings };
  let modules!: {
    log: TrackerLogEntry[] | undefined;
    tokens: typeof import('../tokens').tokens;
    AnalyticsService: typeof import('./AnalyticsService').AnalyticsService;
    CrashReportService: typeof import('./CrashReportService').CrashReportService;
    MonitoringService: typeof import('./MonitoringService').MonitoringService;
    UserIdentityService: typeof import('./UserIdentityService').UserIdentityService;
  };
  delete (globalThis as Partial<{ trackerLog: unknown }>).trackerLog;
  jest.isolateModules(() => {
    modules = {
      ...require('./AnalyticsService'),
      ...require('./CrashReportService'),
      ...require('./MonitoringService'),
      ...require('./UserIdentityService'),
      tokens: require('../tokens').tokens,
      log: (globalThis as unknown as { trackerLog?: TrackerLogEntry[] }).trackerLog,
    };
  });
  process.env = before;
  return modules;
};

const getUser = (log: TrackerLogEntry[] = [], tracker: string) =>
  log.filter(entry => entry.tracker === tracker && /set(User|Profile)/.test(entry.call)).pop()
    ?.values[0];

afterEach(() => jest.restoreAllMocks());

it('every tracker learns who is signed in, and forgets it after the sign-out', async () => {
  const { log, tokens, ...services } = load();
  services.CrashReportService.init();
  await services.MonitoringService.init();
  tokens.accessToken = makeToken({ sub: 'u1', email: 'robin@example.com' });
  const profile = { firstName: 'Robin', createdAt: '2024-03-15T10:00:00Z' };
  await services.UserIdentityService.identifyUser(profile);

  const registered = '2024-03-15T10:00:00.000Z';
  expect(getUser(log, 'analytics')).toMatchObject({
    $email: 'robin@example.com',
    $name: 'Robin ',
    Env: 'development',
    Registered: registered,
  });
  expect(getUser(log, 'crashReport')).toMatchObject({ id: 'u1', registered, work_place: null });
  expect(getUser(log, 'monitoring')).toMatchObject({ id: 'u1', Registered: registered });
  expect(getUser(log, 'userProperties')).toMatchObject({ emailDomain: 'example.com', registered });

  // The token decides, whatever profile comes along.
  tokens.accessToken = '';
  await services.UserIdentityService.identifyUser(profile);
  for (const tracker of ['analytics', 'crashReport', 'monitoring', 'userProperties']) {
    const user = JSON.stringify(getUser(log, tracker));
    expect(user).toContain('anonymous');
    expect(user).not.toMatch(/robin|u1|2024-03/i);
  }
});

it('the second analytics service is told with one call, and after a sign-out of nobody', async () => {
  const send = jest.spyOn(globalThis, 'fetch').mockResolvedValue(new Response());
  const { tokens, UserIdentityService } = load({ EXPO_PUBLIC_USER_PROPERTIES_URL: 'https://x.y' });
  for (const sub of ['u1', '']) {
    tokens.accessToken = sub && makeToken({ sub, email: 'robin@example.com' });
    await UserIdentityService.identifyUser();
  }
  const [user, nobody] = send.mock.calls.map(([, init]) => JSON.parse(String(init?.body)));
  expect(user).toMatchObject({ userId: 'u1', properties: { email: 'robin@example.com' } });
  expect(nobody).toMatchObject({ userId: null, properties: { email: 'anonymous' } });
});

it('the monitor follows the navigator once, however often the root renders', async () => {
  const { log, MonitoringService } = load();
  const navigator = {
    isReady: () => true,
    getCurrentRoute: () => undefined,
    addListener: () => () => undefined,
  };
  MonitoringService.viewNavigationTracking(navigator);
  await MonitoringService.init();
  MonitoringService.viewNavigationTracking(navigator);
  MonitoringService.viewNavigationTracking(navigator);
  expect(log?.filter(({ call }) => call === 'trackViews')).toHaveLength(1);
});

it('events and views carry where they come from', () => {
  const { log, AnalyticsService } = load();
  AnalyticsService.trackEvent('User Actions', 'create', 'menu', { assetType: 'watchlist' });
  AnalyticsService.trackScreenView('', 'MARKETS');
  AnalyticsService.trackTabView('NEWS', 'Latest');
  expect(log?.map(({ values }) => values)).toEqual([
    ['User Actions', { action: 'create', actionOrigin: 'mobile menu', assetType: 'watchlist' }],
    ['Screen View', { from: '', to: 'MARKETS', tab: 'NONE' }],
    ['Screen View', { from: 'NEWS', to: 'NEWS', tab: 'Latest' }],
  ]);
});

it('a production build without keys tracks nothing and keeps nothing', async () => {
  const { log, ...services } = load({ EXPO_PUBLIC_BUILD_MODE: 'app' });
  const Root = () => null;
  expect(services.CrashReportService.init()(Root)).toBe(Root);
  await services.AnalyticsService.init();
  services.AnalyticsService.trackScreenView('', 'MARKETS');
  await services.UserIdentityService.identifyUser();
  expect(log).toBeUndefined();
});

it('no address with tokens reaches a tracker', () => {
  const query = 'jwt=a.b.c&path=%2Fx';
  expect(withoutTokens(`GET https://x.com/prod/authentication/autologin?${query} failed`)).toBe(
    'GET https://x.com/prod/authentication/autologin failed',
  );
  expect(withoutTokens(`{"url":"ulmara://sso?jwt=a&refreshToken=b","q":"a?b"}`)).toBe(
    '{"url":"ulmara://sso","q":"a?b"}',
  );
  expect(withoutTokens('https://x.com/news?id=1')).toBe('https://x.com/news?id=1');
});
