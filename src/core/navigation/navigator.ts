import {
  CommonActions,
  type NavigationAction,
  type NavigationContainerRef,
  type NavigationState,
  type ParamListBase,
  type PartialState,
  StackActions,
  usePreventRemove,
} from '@react-navigation/native';
import type { ULX } from '../model/types';
import {
  getRoutePath,
  HomeTabsStackRoutes,
  isRoute,
  PrivateStackRoutes,
  type RouteName,
} from './routes';
import { holdFollowingSteps, takeNextStep, takeStep } from './steps';

type Container = NavigationContainerRef<ParamListBase>;
type AnyState = NavigationState | PartialState<NavigationState>;
type RouteNode = { key?: string; name?: string; state?: AnyState };

/** The security to open. */
export interface SnapshotTarget {
  tickerULX: ULX;
  name?: string;
  value?: string;
}

export interface SecurityAnalysisRouteParams {
  item: { id: ULX; name?: string; tickerValue?: string };
  /** A tab of the security page, such as "NEWS". */
  initialTab?: string;
  notificationId?: string;
  showNotificationToast?: boolean;
}

/** Who is told of the navigator and of each new screen. */
export interface NavigationTracking {
  /** Called at every render of the app's root, always with the same navigator. */
  viewNavigationTracking: (container: Container) => void;
  trackScreenView: (from: string, to: string) => void;
}

let container: Container | undefined;
let lastRoute: { key: string; name: string } | undefined;
let tracking: NavigationTracking | undefined;

/** The trackers live in a higher layer, which hands them in at start. */
export const setNavigationTracking = (newTracking: NavigationTracking) => {
  tracking = newTracking;
};

export const setRootNavigator = (newContainer: Container) => {
  container = newContainer;
  tracking?.viewNavigationTracking(newContainer);
};

const dispatch = (action: NavigationAction) => {
  if (container?.isReady()) container.dispatch(action);
};
export const canGoBack = () => !!container?.isReady() && container.canGoBack();
const getCurrentRoute = () => (container?.isReady() ? container.getCurrentRoute() : undefined);

/** The state of the stack that the root shows: the signed-in one, or the signed-out one. */
const getOutermostStack = (): AnyState | undefined =>
  container?.isReady() ? container.getRootState()?.routes[0]?.state : undefined;

let isLeaveHeld = false;

/** Dispatches an action that removes screens. False when one of them asks the user first. */
const removeScreens = (action: NavigationAction): boolean => {
  isLeaveHeld = false;
  dispatch(action);
  return !isLeaveHeld;
};

/**
 * For a screen that must not be removed before the user has agreed. `leave` does what was held
 * back: the removal, and the steps that were called for in the same turn, such as the article above
 * a message's watchlist. To cancel, drop it. A later leave takes its place.
 */
export const useAskBeforeLeave = (isNeeded: boolean, ask: (leave: () => void) => void) =>
  usePreventRemove(isNeeded, ({ data: { action } }) => {
    isLeaveHeld = true;
    const goOn = holdFollowingSteps();
    ask(() => {
      if (removeScreens(action)) goOn();
    });
  });

/**
 * Removes what lies above the open screens of a path. A path that is handed down would remove
 * it too, but without asking. False when a screen holds its removal back.
 */
const uncover = ([name, ...inner]: RouteName[], state?: AnyState): boolean => {
  const routes: RouteNode[] = state?.routes ?? [];
  const index = routes.map(route => route.name).lastIndexOf(name);
  if (index < 0) return true;
  if (state?.type === 'stack' && index < routes.length - 1) {
    // By name, not by count: a screen that asks may close those above itself first.
    const action = StackActions.popTo(name, undefined, { merge: true });
    if (!removeScreens({ ...action, target: state.key })) return false;
  }
  return uncover(inner, routes[index].state);
};

const navigateNow = (name: RouteName, params?: object) => {
  const routePath = getRoutePath(name);
  if (!uncover(routePath, getOutermostStack())) {
    takeNextStep(() => navigateNow(name, params));
    return;
  }
  const [outermost, ...inner] = routePath;
  const path = inner.reduceRight<object | undefined>(
    // Without `initial: false` a tab opened for the first time would lack its first screen.
    (below, screen) => ({ screen, params: below, pop: true, initial: false }),
    params,
  );
  dispatch(CommonActions.navigate(outermost, path, { pop: true }));
};

/**
 * Goes to a route of any stack, or back to it where it is open already. The whole path is sent from
 * the outermost navigator down: from above the tabs, the name of a tab alone would find nobody.
 * The screens that have to go for it are asked first: see `useAskBeforeLeave`.
 */
export const navigate = (name: RouteName, params?: object): void => {
  const nested = params as { screen?: unknown; params?: object } | undefined;
  if (isRoute(nested?.screen)) navigate(nested.screen, nested.params);
  else takeStep(() => navigateNow(name, params));
};

/** The slide-up modals lie over the home stack, which hears nothing while one is open. */
const closeModals = () => {
  const signedIn = getOutermostStack();
  const open = signedIn?.routes[signedIn.index ?? 0]?.name;
  const home = PrivateStackRoutes.HomeTabsStack;
  const areOpen = open !== home && signedIn?.routes.some(route => route.name === home) === true;
  if (areOpen) removeScreens(CommonActions.navigate(home, undefined, { pop: true }));
  return areOpen;
};

const pushNow = (name: RouteName, params?: object) => {
  const isInHome = getRoutePath(name)[0] === PrivateStackRoutes.HomeTabsStack;
  if (isInHome && closeModals()) takeNextStep(() => pushNow(name, params));
  else dispatch(StackActions.push(name, params));
};

/** Always opens a new screen. */
export const push = (name: RouteName, params?: object) => takeStep(() => pushNow(name, params));

export const pop = (count: number) =>
  takeStep(() => {
    if (canGoBack()) removeScreens(StackActions.pop(count));
  });

export const popToTop = () =>
  takeStep(() => {
    if (canGoBack()) removeScreens(StackActions.popToTop());
  });

export const back = () =>
  takeStep(() => {
    if (canGoBack()) removeScreens(CommonActions.goBack());
  });

/** A press handler that goes to a route. */
export const goToScreen = (name: RouteName) => () => navigate(name);

const openSnapshot = (target: SnapshotTarget, initialTab?: string) => {
  if (closeModals()) {
    takeNextStep(() => openSnapshot(target, initialTab));
  } else if (getCurrentRoute()?.name === HomeTabsStackRoutes.SecurityAnalysis && canGoBack()) {
    removeScreens(StackActions.popToTop());
    takeNextStep(() => openSnapshot(target, initialTab));
  } else {
    const { name, tickerULX: id, value: tickerValue } = target;
    const params: SecurityAnalysisRouteParams = { item: { name, id, tickerValue }, initialTab };
    dispatch(StackActions.push(HomeTabsStackRoutes.SecurityAnalysis, params));
  }
};

/** Opens a security page, never on top of another one. */
export const navigateToSnapshot = (target: SnapshotTarget, initialTab?: string) =>
  takeStep(() => openSnapshot(target, initialTab));

/** Opens a security page right above the first screen of the current stack. */
export const popAndNavigateToSnapshot = (target: SnapshotTarget, initialTab?: string) => {
  popToTop();
  navigateToSnapshot(target, initialTab);
};

/** The routes that lead to the one with this key, itself at the end; none when it is nowhere. */
const findRouteTree = (state: AnyState | undefined, key: string): RouteNode[] => {
  for (const route of state?.routes ?? []) {
    if (route.key === key) return [route];
    const below = findRouteTree(route.state, key);
    if (below.length > 0) return [route, ...below];
  }
  return [];
};

/** Whether the screen in front has the tab bar below it. */
export const isTabsVisible = () =>
  !!lastRoute &&
  !!container?.isReady() &&
  findRouteTree(container.getRootState(), lastRoute.key).some(({ state }) => state?.type === 'tab');

export const handleOnReady = () => {
  lastRoute = getCurrentRoute();
};

export const handleOnStateChange = () => {
  const route = getCurrentRoute();
  if (route?.name !== lastRoute?.name) {
    tracking?.trackScreenView(lastRoute?.name ?? '', route?.name ?? '');
  }
  lastRoute = route;
};
