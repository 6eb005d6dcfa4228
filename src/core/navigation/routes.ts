import type { ValueOf } from '../model/types';

/*
 * Every route of the app. No name occurs twice, and screen views report them as they stand.
 */

export const RootStackRoutes = {
  Splash: 'SPLASH',
  Public: 'PUBLIC',
  Private: 'PRIVATE',
  Update: 'UPDATE',
} as const;

/** The signed-out tree. */
export const PublicStackRoutes = {
  Start: 'START',
  LogInEmail: 'LOG_IN_EMAIL',
  LogInPassword: 'LOG_IN_PASSWORD',
  SignUp: 'SIGN_UP',
  ResetPassword: 'RESET_PASSWORD',
} as const;

/** The signed-in tree, and the slide-up modals over it. */
export const PrivateStackRoutes = {
  HomeTabsStack: 'HOME_TABS_STACK',
  WatchlistsStructure: 'WATCHLISTS_STRUCTURE',
  EditWatchlist: 'EDIT_WATCHLIST',
  EditWatchlistGroup: 'EDIT_WATCHLIST_GROUP',
  WatchlistSettings: 'WATCHLIST_SETTINGS',
  WatchlistNotifications: 'WATCHLIST_NOTIFICATIONS',
  SecurityNotification: 'SECURITY_NOTIFICATION',
  SecurityNotificationMenu: 'SECURITY_NOTIFICATION_MENU',
} as const;

/** What covers the tab bar. */
export const HomeTabsStackRoutes = {
  Tabs: 'TABS',
  MarketsListDetailed: 'MARKETS_LIST_DETAILED',
  SecurityAnalysis: 'SECURITY_ANALYSIS',
  Article: 'ARTICLE',
  Menu: 'MENU',
  EditProfile: 'EDIT_PROFILE',
  EditPassword: 'EDIT_PASSWORD',
  Settings: 'SETTINGS',
  Notifications: 'NOTIFICATIONS',
  SecurityNotifications: 'SECURITY_NOTIFICATIONS',
  NotificationsSettings: 'NOTIFICATIONS_SETTINGS',
  About: 'ABOUT',
  ChangeTheme: 'CHANGE_THEME',
  ComponentCatalogue: 'COMPONENT_CATALOGUE',
  OnboardingName: 'ONBOARDING_NAME',
  OnboardingWorkplace: 'ONBOARDING_WORKPLACE',
} as const;

export const TabsStackRoutes = {
  MarketsStack: 'MARKETS_STACK',
  NewsStack: 'NEWS_STACK',
  SearchStack: 'SEARCH_STACK',
  MoversStack: 'MOVERS_STACK',
  WatchlistsStack: 'WATCHLISTS_STACK',
} as const;

export const MarketsStackRoutes = {
  Markets: 'MARKETS',
} as const;

export const NewsStackRoutes = {
  News: 'NEWS',
  SelectGroup: 'SELECT_GROUP',
} as const;

export const SearchStackRoutes = {
  Search: 'SEARCH',
} as const;

export const MoversStackRoutes = {
  Movers: 'MOVERS',
  SelectMover: 'SELECT_MOVER',
} as const;

export const WatchlistsStackRoutes = {
  Watchlists: 'WATCHLISTS',
  SelectWatchlist: 'SELECT_WATCHLIST',
  DetailView: 'DETAIL_VIEW',
  DetailViewSettings: 'DETAIL_VIEW_SETTINGS',
  DetailViewCurrentSelection: 'DETAIL_VIEW_CURRENT_SELECTION',
} as const;

const allRoutes = {
  ...RootStackRoutes,
  ...PublicStackRoutes,
  ...PrivateStackRoutes,
  ...HomeTabsStackRoutes,
  ...TabsStackRoutes,
  ...MarketsStackRoutes,
  ...NewsStackRoutes,
  ...SearchStackRoutes,
  ...MoversStackRoutes,
  ...WatchlistsStackRoutes,
};
export type RouteName = ValueOf<typeof allRoutes>;

const routeNames = new Set<unknown>(Object.values(allRoutes));
export const isRoute = (name: unknown): name is RouteName => routeNames.has(name);

const within = (parent: RouteName, routes: Record<string, RouteName>) =>
  Object.values(routes).map((route): [RouteName, RouteName] => [route, parent]);

/** The navigator that holds a route, for all routes below the signed-in stack. */
const parents = new Map<RouteName, RouteName>([
  ...within(PrivateStackRoutes.HomeTabsStack, HomeTabsStackRoutes),
  ...within(HomeTabsStackRoutes.Tabs, TabsStackRoutes),
  ...within(TabsStackRoutes.MarketsStack, MarketsStackRoutes),
  ...within(TabsStackRoutes.NewsStack, NewsStackRoutes),
  ...within(TabsStackRoutes.SearchStack, SearchStackRoutes),
  ...within(TabsStackRoutes.MoversStack, MoversStackRoutes),
  ...within(TabsStackRoutes.WatchlistsStack, WatchlistsStackRoutes),
]);

/** The routes that lead to this one, outermost first, itself at the end. */
export const getRoutePath = (route: RouteName): RouteName[] => {
  const parent = parents.get(route);
  return parent ? [...getRoutePath(parent), route] : [route];
};
