/*
 * Builds the data that an environment starts with: a demo account full of examples and a single
 * sign-on account with empty lists. Watchlists are cut from fixed ranges of the equities, so the
 * order of that list decides their contents, and times are counted back from the given moment.
 * Sections go into groups and groups into containers, whose owner is filled in last. Alerts and
 * notifications point at the first watchlist and the first few equities, so these must exist.
 */
import type { NotificationRecord } from '../src/core/alerts';
import type { EnvironmentName } from './context';
import { demoHeadlines } from './news';
import { hashPasswordSync } from './passwords';
import type { EnvironmentData } from './store';
import type { Account, WatchlistContainer } from './types';

export interface DemoCredentials {
  email: string;
  password: string;
}

export interface Security {
  ULX: string;
  ticker: string;
  name: string;
  /** The currency in which it is traded. */
  unit: string | null;
}

export interface SeedOptions {
  demo: DemoCredentials;
  /** The equities of the market, the best known ones first. */
  equities: readonly Security[];
  /**
   * In milliseconds since 1970. The creation, alert and notification times are all worked out from
   * it.
   */
  now: number;
}

const HOUR = 60 * 60 * 1000;

/**
 * The end is exclusive: 4 to 9 gives five ids. A range that runs past the list gives fewer ids, or
 * none, without an error.
 */
const ulxs = (equities: readonly Security[], from: number, to: number) =>
  equities.slice(from, to).map(({ ULX }) => ULX);

const section = (key: string, title: string, ULXs: string[], collapsed = false) => ({
  key,
  title,
  ULXs,
  collapsed,
});

/**
 * The order of the securities and the order of the sections are kept apart from the sections
 * themselves. Without a given section order the list is empty, which leaves the sections array as
 * the only order.
 */
const tickersGroup = (
  title: string,
  ULXsOrder: string[],
  sections: ReturnType<typeof section>[],
  sectionsOrder: string[] = [],
) => ({
  key: 'custom',
  type: 'tickersList',
  columnKey: '',
  title,
  sections,
  ULXsOrder,
  sectionsOrder,
});

/**
 * The owner stays empty here because the builders of single watchlists do not know the account;
 * withOwner sets it later.
 */
const container = (
  id: string,
  title: string,
  ULXs: string[],
  groups: ReturnType<typeof tickersGroup>[],
): WatchlistContainer => ({
  data: { id, title, ULXs, tickersListGroups: groups, columnGroups: [], ownerId: '' },
  ownershipType: 'owner',
  restrictionType: 'none',
});

/**
 * Returns a copy with its own data object, so the given watchlist keeps its owner. The id lists
 * and groups inside are still shared between the two.
 */
const withOwner = (watchlist: WatchlistContainer, ownerId: string): WatchlistContainer => ({
  ...watchlist,
  data: { ...watchlist.data, ownerId },
});

/** One watchlist with all its securities in one section. */
const plain = (id: string, title: string, ULXs: string[]) => {
  // The same array serves as the order of the group, the contents of the section and the ids of
  // the watchlist, so changing it in place would change all three.
  const group = tickersGroup(title, ULXs, [section('unclassified', 'Unclassified', ULXs)]);
  return container(id, title, ULXs, [group]);
};

const byGroup = (equities: readonly Security[]) => {
  // Four, five and three equities, from positions 0 to 3, 4 to 8 and 9 to 11 of the list.
  const [growth, value, rest] = [ulxs(equities, 0, 4), ulxs(equities, 4, 9), ulxs(equities, 9, 12)];
  const all = [...growth, ...value, ...rest];
  const sections = [
    section('unclassified', 'Unclassified', rest),
    section('growth', 'Growth', growth),
    section('value', 'Value', value, true),
  ];
  // The section order is the reverse of the sections array, so the two give different results for
  // whoever reads the wrong one.
  const group = tickersGroup('By group', all, sections, ['value', 'growth', 'unclassified']);
  return container('watchlist-by-group', 'By group', all, [group]);
};

/** As older versions of the app left them: repeated securities, a differently written default key. */
const untidy = (equities: readonly Security[]) => {
  // Positions 12 to 14. The third security belongs to the watchlist and to the group's order but
  // to no section, while the other two are repeated in each of these places.
  const [a, b, c] = ulxs(equities, 12, 15);
  const sections = [section('Unclassified', 'unclassified', [a, a]), section('b', 'Banks', [b, b])];
  const group = tickersGroup('Untidy', [b, b, a, c], sections);
  return container('watchlist-untidy', 'Untidy', [a, b, a, c, b], [group]);
};

const large = (equities: readonly Security[]) => {
  // At most 300 ids, cut into hundreds: 250 equities would leave 50 for the third section, and 100
  // or fewer would leave the last two empty.
  const all = ulxs(equities, 0, 300);
  const sections = [
    section('unclassified', 'Unclassified', all.slice(0, 100)),
    section('second', 'Second hundred', all.slice(100, 200)),
    section('third', 'Third hundred', all.slice(200)),
  ];
  return container('watchlist-large', 'Large', all, [tickersGroup('Large', all, sections)]);
};

/** Every kind of security, and a section without any. */
const mixed = (equities: readonly Security[]) => {
  // Only the first equity traded in euros is taken. If there is none, the spread adds nothing and
  // the list has nine ids instead of ten.
  const inEuros = equities.filter(({ unit }) => unit === 'EUR');
  const all = [
    'eq-usfull',
    ...ulxs(inEuros, 0, 1),
    'et-n5kqqt',
    'id-5rg2y9',
    'fx-os2dsy',
    'fx-yom8ay',
    'bn-dm6gok',
    'ft-gt3aj0',
    'mf-equity',
    'ec-spread',
  ];
  const sections = [section('unclassified', 'Unclassified', all), section('ideas', 'Ideas', [])];
  return container('watchlist-mixed', 'Mixed', all, [tickersGroup('Mixed', all, sections)]);
};

/**
 * Needs three equities, since their names and tickers are read without a check. The result runs
 * from the newest, sent one hour ago, to the oldest, sent 75 hours ago; the first three are
 * unread.
 */
const notifications = (
  watchlistId: string,
  [first, second, third]: readonly Security[],
  now: number,
): NotificationRecord[] => {
  // Turns hours before now into an ISO time. It also serves for the time of reading, which needs
  // the smaller number: sent 30 hours ago and read 24 hours ago means read six hours after
  // sending.
  const sent = (hours: number) => new Date(now - hours * HOUR).toISOString();
  const headlines = demoHeadlines([first, second, third]);
  const release = (id: string, security: Security) => ({
    type: 'security_press_releases',
    entityId: security.ULX,
    id,
    sourceType: 'pressRelease',
    ticker: security.ticker,
    tickers: JSON.stringify([security.ticker]),
  });
  // The entity is the watchlist, not a security. The first security gives the single ticker, and
  // all of them go into tickers, which is a JSON text and not an array.
  const listRelease = (id: string, securities: Security[]) => ({
    type: 'watchlist_press_releases',
    entityId: watchlistId,
    id,
    sourceType: 'pressRelease',
    ticker: securities[0].ticker,
    tickers: JSON.stringify(securities.map(({ ticker }) => ticker)),
  });
  // A price alert has no press release behind it, so its id and source type are empty strings.
  const price = (security: Security) => ({
    type: 'security_data',
    entityId: security.ULX,
    id: '',
    sourceType: '',
    ticker: security.ticker,
    tickers: JSON.stringify([security.ticker]),
  });
  return [
    {
      id: 'notification-5',
      title: `${first.ticker} price alert`,
      body: `${first.name} has risen above your target price.`,
      data: price(first),
      readAt: null,
      sentAt: sent(1),
    },
    {
      id: 'notification-4',
      title: second.name,
      body: headlines['press-release-1'],
      data: release('press-release-1', second),
      readAt: null,
      sentAt: sent(5),
    },
    {
      id: 'notification-3',
      title: 'Press release in your watchlist',
      body: headlines['press-release-2'],
      data: listRelease('press-release-2', [first, third]),
      readAt: null,
      sentAt: sent(20),
    },
    {
      id: 'notification-2',
      title: third.name,
      body: headlines['press-release-3'],
      data: release('press-release-3', third),
      readAt: sent(24),
      sentAt: sent(30),
    },
    {
      id: 'notification-1',
      title: `${second.ticker} price alert`,
      body: `${second.name} has fallen below your target price.`,
      data: price(second),
      readAt: sent(70),
      sentAt: sent(75),
    },
  ];
};

/**
 * The first entry matters: createDemoAccount takes its id for the watchlist alert and the
 * watchlist notification. Production gets a single watchlist, of the ten equities at positions 5
 * to 14.
 */
const demoWatchlists = (environment: EnvironmentName, equities: readonly Security[]) => {
  if (environment === 'PROD') {
    return [plain('watchlist-production', 'Production', ulxs(equities, 5, 15))];
  }
  // Belongs to another user and is only followed by the demo account, so its owner is set here and
  // is not replaced later.
  const followed = plain('watchlist-followed', 'Followed', ulxs(equities, 15, 23));
  return [
    plain('watchlist-tech', 'Tech', ulxs(equities, 0, 10)),
    byGroup(equities),
    plain('watchlist-empty', 'Empty', []),
    { ...withOwner(followed, 'user-other'), ownershipType: 'follower' as const },
    untidy(equities),
    large(equities),
    mixed(equities),
  ];
};

/**
 * Another id can be given for a further account with the same contents; the watchlists it owns
 * then carry that id.
 */
export const createDemoAccount = (
  environment: EnvironmentName,
  { demo, equities, now }: SeedOptions,
  id = 'user-demo',
): Account => {
  // Only owned watchlists get the account's id. The followed one keeps its own owner.
  const watchlists = demoWatchlists(environment, equities).map(watchlist =>
    watchlist.ownershipType === 'owner' ? withOwner(watchlist, id) : watchlist,
  );
  // This is the tech watchlist, or the production one in PROD.
  const watchlistId = watchlists[0].data.id;
  const [first, second] = equities;
  return {
    id,
    email: demo.email,
    firstName: 'Demo',
    lastName: 'User',
    workPlace: null,
    authenticationType: 'email_password',
    createdAt: new Date(now).toISOString(),
    passwordHash: hashPasswordSync(demo.password),
    watchlists,
    alertsEnabled: true,
    devices: [
      { id: 'device-email', name: 'Email', token: demo.email, platform: 'email', enabled: true },
    ],
    alerts: [
      {
        id: 'alert-security',
        type: 'security_press_releases',
        entityId: second.ULX,
        enabled: true,
      },
      {
        id: 'alert-watchlist',
        type: 'watchlist_press_releases',
        entityId: watchlistId,
        enabled: true,
      },
      {
        id: 'alert-price',
        type: 'security_data',
        entityId: first.ULX,
        dataType: 'price',
        operator: 'gt',
        targetValue: 150,
        frequency: 'every_day',
        enabled: true,
        matchedAt: new Date(now - HOUR).toISOString(),
      },
    ],
    notifications: notifications(watchlistId, equities, now),
  };
};

/**
 * Has no password hash, unlike the demo account, and no devices, alerts or watchlists, so it also
 * shows the app with nothing in it.
 */
const ssoAccount = (now: number): Account => ({
  id: 'user-sso',
  email: 'sso@ulmara.example',
  firstName: 'Sam',
  lastName: 'Single',
  workPlace: null,
  authenticationType: 'okta',
  createdAt: new Date(now).toISOString(),
  watchlists: [],
  alertsEnabled: true,
  devices: [],
  alerts: [],
  notifications: [],
});

/** What an environment holds before anybody has changed anything. */
export const createSeed = (
  environment: EnvironmentName,
  options: SeedOptions,
): EnvironmentData => ({
  accounts: [createDemoAccount(environment, options), ssoAccount(options.now)],
});
