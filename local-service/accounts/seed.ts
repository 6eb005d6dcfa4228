/*
 * Builds the accounts an environment starts with: a demo user with watchlists, alerts and an
 * inbox, and a user with single sign-on. createSeed calls createDemoAccount, which picks the
 * watchlists for the environment and ties alerts and notifications to the first of them.
 * Securities are taken by their place in the list of equities, so its order decides what stands
 * where. Times are counted back from the given now, which makes them repeatable under a set clock.
 */
import type { AlertOperator, NotificationRecord } from '../../src/core/model/alerts';
import { type Message, priceMessage, publicationMessage } from '../alerts';
import type { EnvironmentName } from '../context';
import { epochOf, HOUR, localTime } from '../market/calendar';
import { demoHeadlines } from '../news';
import { hashPasswordSync } from './passwords';
import type { EnvironmentData } from './store';
import type { Account, WatchlistContainer } from './types';

export interface DemoCredentials {
  email: string;
  password: string;
}

interface Security {
  ULX: string;
  ticker: string;
  name: string;
  /** The currency in which it is traded. */
  unit: string | null;
}

/**
 * At least three equities are needed, as alerts and notifications take the first ones by place.
 * The large watchlist reaches for 300.
 */
export interface SeedOptions {
  demo: DemoCredentials;
  /** The equities of the market, the best known ones first. */
  equities: readonly Security[];
  now: number;
}

/**
 * Shared by the price alert and the message it is shown to have sent, so that the two agree.
 */
const DEMO_TARGET = 150;

/**
 * The end is left out: 0 to 4 gives four securities. A range beyond the end of the list gives
 * fewer, without an error.
 */
const ulxs = (equities: readonly Security[], from: number, to: number) =>
  equities.slice(from, to).map(({ ULX }) => ULX);

const section = (key: string, title: string, ULXs: string[], collapsed = false) => ({
  key,
  title,
  ULXs,
  collapsed,
});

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
 * The owner is filled in later by withOwner, since only createDemoAccount knows the id of the
 * account.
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

const withOwner = (watchlist: WatchlistContainer, ownerId: string): WatchlistContainer => ({
  ...watchlist,
  data: { ...watchlist.data, ownerId },
});

/** One watchlist with all its securities in one section. */
const plain = (id: string, title: string, ULXs: string[]) => {
  // The same array serves as flat list, order and section. Changing it in place would change all
  // three at once.
  const group = tickersGroup(title, ULXs, [section('unclassified', 'Unclassified', ULXs)]);
  return container(id, title, ULXs, [group]);
};

const byGroup = (equities: readonly Security[]) => {
  // Gives 4, 5 and 3 securities, 12 in all. With Value collapsed, 7 of them show at first.
  const [growth, value, rest] = [ulxs(equities, 0, 4), ulxs(equities, 4, 9), ulxs(equities, 9, 12)];
  const all = [...growth, ...value, ...rest];
  const sections = [
    section('unclassified', 'Unclassified', rest),
    section('growth', 'Growth', growth),
    section('value', 'Value', value, true),
  ];
  // Names another order than the one in which the sections are stored, so a screen that ignored
  // sectionsOrder would be noticed.
  const group = tickersGroup('By group', all, sections, ['value', 'growth', 'unclassified']);
  return container('watchlist-by-group', 'By group', all, [group]);
};

/** As older versions of the app left them: repeated securities, a differently written default key. */
const untidy = (equities: readonly Security[]) => {
  // The flat list has five entries for three securities, and c stands in no section at all. A
  // reader has to cope with both.
  const [a, b, c] = ulxs(equities, 12, 15);
  const sections = [section('Unclassified', 'unclassified', [a, a]), section('b', 'Banks', [b, b])];
  const group = tickersGroup('Untidy', [b, b, a, c], sections);
  return container('watchlist-untidy', 'Untidy', [a, b, a, c, b], [group]);
};

const large = (equities: readonly Security[]) => {
  // Three sections of a hundred each; the browser test counts on a 300th security.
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
  // Adds the first equity traded in euros, or none if the market has none.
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
 * The messages are made by the same functions as those of real alerts, so their wording cannot
 * drift apart from them.
 */
const notifications = (
  watchlistId: string,
  [first, second, third]: readonly Security[],
  now: number,
): NotificationRecord[] => {
  const ago = (hours: number) => new Date(now - hours * HOUR).toISOString();
  const headlines = demoHeadlines([first, second, third]);
  const price = (security: Security, operator: AlertOperator, targetValue: number) =>
    priceMessage(
      { type: 'security_data', entityId: security.ULX, operator, targetValue },
      security,
    );
  const release = (id: keyof typeof headlines, security: Security) =>
    publicationMessage(
      { type: 'security_press_releases', entityId: security.ULX },
      { id, title: headlines[id] },
      [security],
    );
  const listRelease = (id: keyof typeof headlines, securities: Security[]) =>
    publicationMessage(
      { type: 'watchlist_press_releases', entityId: watchlistId },
      { id, title: headlines[id] },
      securities,
    );
  // Newest first, in hours before now. An entry ending in 30, 24 was sent 30 hours ago and read 24
  // hours ago; without the last number it is unread.
  const inbox: [message: Message, hoursAgo: number, readHoursAgo?: number][] = [
    [price(first, 'gt', DEMO_TARGET), 1],
    [release('press-release-1', second), 5],
    [listRelease('press-release-2', [first, third]), 20],
    [release('press-release-3', third), 30, 24],
    [price(second, 'lt', 100), 75, 70],
  ];
  // Numbers count down along the list: of five messages the newest becomes notification-5 and the
  // oldest notification-1.
  return inbox.map(([message, sent, read], place) => ({
    id: `notification-${inbox.length - place}`,
    ...message,
    readAt: read ? ago(read) : null,
    sentAt: ago(sent),
  }));
};

const demoWatchlists = (environment: EnvironmentName, equities: readonly Security[]) => {
  // Production gets a single watchlist under a name of its own, so the two environments can be
  // told apart.
  if (environment === 'PROD') {
    return [plain('watchlist-production', 'Production', ulxs(equities, 5, 15))];
  }
  const followed = plain('watchlist-followed', 'Followed', ulxs(equities, 15, 23));
  // The first entry matters: its id goes into the watchlist alert and the inbox. The followed one
  // belongs to another user and is marked as such here.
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
 * The price alert counts as matched an hour before now, but no earlier than today's midnight: at
 * 00:30 that gives 00:00 and not 23:30 of the day before.
 */
export const createDemoAccount = (
  environment: EnvironmentName,
  { demo, equities, now }: SeedOptions,
  id = 'user-demo',
): Account => {
  // Only owned watchlists get this account's id; the followed one keeps its foreign owner.
  const watchlists = demoWatchlists(environment, equities).map(watchlist =>
    watchlist.ownershipType === 'owner' ? withOwner(watchlist, id) : watchlist,
  );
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
        targetValue: DEMO_TARGET,
        frequency: 'every_day',
        enabled: true,
        // Never before midnight, or it would fire again at once.
        matchedAt: new Date(Math.max(now - HOUR, epochOf(localTime(now).day, 0))).toISOString(),
      },
    ],
    notifications: notifications(watchlistId, equities, now),
  };
};

/**
 * Has no password hash, so logging in with a password fails, and its type makes a request for a
 * password reset fail as well.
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
