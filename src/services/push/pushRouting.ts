import { isULX } from '../../core/checks';
import { AlertType, type PushMessageData } from '../../core/model/alerts';
import { NewsType } from '../../core/model/appTypes';
import { navigate, push, type SecurityAnalysisRouteParams } from '../../core/navigation/navigator';
import { HomeTabsStackRoutes, WatchlistsStackRoutes } from '../../core/navigation/routes';

/** Ids end up in request paths, where "." and ".." lead elsewhere however they are encoded. */
const isId = (id: unknown): id is string => typeof id === 'string' && !/^\.{0,2}$/.test(id);

const goToSecurityAnalysis = (id: string, params: Omit<SecurityAnalysisRouteParams, 'item'>) =>
  navigate(HomeTabsStackRoutes.SecurityAnalysis, { item: { id }, ...params });

const goToWatchlist = (watchlistId: string, initialTab: string) =>
  navigate(WatchlistsStackRoutes.Watchlists, { watchlistId, initialTab });

/**
 * From the inbox a double press opens one article. A pushed one goes on top of the page just opened,
 * which `navigate` would close on its way back to an older article.
 */
const goToArticle = (
  id: string,
  type: NewsType,
  notificationId: string | undefined,
  fromPush: boolean,
) => {
  const open = fromPush ? push : navigate;
  open(HomeTabsStackRoutes.Article, { newsItem: { id, type }, notificationId });
};

/** For each alert on publications: whose they are, and the tab that lists them. */
const PUBLICATION_ROUTES = new Map<unknown, { ofSecurity: boolean; tab: string; type?: NewsType }>([
  [AlertType.SECURITY_NEWS, { ofSecurity: true, tab: 'NEWS' }],
  [AlertType.WATCHLIST_NEWS, { ofSecurity: false, tab: 'NEWS' }],
  [
    AlertType.SECURITY_PRESS_RELEASES,
    { ofSecurity: true, tab: 'PRESS_RELEASES', type: NewsType.pressRelease },
  ],
  [
    AlertType.WATCHLIST_PRESS_RELEASES,
    { ofSecurity: false, tab: 'PRESS_RELEASES', type: NewsType.pressRelease },
  ],
]);

/**
 * Opens what a message is about, or nothing when it lacks something for that. A pushed one opens
 * its article above the tab that lists it; a row of the inbox opens the article alone.
 */
export const handleNavigation = (message?: PushMessageData | null, fromPush = true) => {
  const data = message ?? {};
  const { type, entityId, id, sourceType } = data;
  const notificationId = isId(data.notificationId) ? data.notificationId : undefined;
  const ULX = isId(entityId) && isULX(entityId) ? entityId : undefined;

  if (type === AlertType.SECURITY_DATA) {
    if (ULX) goToSecurityAnalysis(ULX, { notificationId, showNotificationToast: fromPush });
    return;
  }

  const route = PUBLICATION_ROUTES.get(type);
  const newsType = route?.type ?? Object.values(NewsType).find(known => known === sourceType);
  if (!route || !newsType || !isId(id) || (route.ofSecurity && !ULX)) return;

  if (fromPush) {
    if (!isId(entityId)) return;
    if (route.ofSecurity) goToSecurityAnalysis(entityId, { initialTab: route.tab });
    else goToWatchlist(entityId, route.tab);
  }
  goToArticle(id, newsType, notificationId, fromPush);
};
