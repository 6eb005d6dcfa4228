import {
  CommonActions,
  type NavigationAction,
  type NavigationContainerRef,
  type NavigationState,
  type ParamListBase,
  type PartialState,
  StackActions,
} from '@react-navigation/native';
import type { ULX } from '../types';
import {
  getRoutePath,
  HomeTabsStackRoutes,
  isRoute,
  PrivateStackRoutes,
  type RouteName,
} from './routes';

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

/*
 * A navigator takes up a path only when it renders: of two steps in one turn the first would be
 * lost. So the first step of a turn is taken at once, and each further one in a turn of its own.
 */
const waitingSteps: (() => void)[] = [];
let isTurnTaken = false;

const takeStep = (step: () => void) => {
  if (isTurnTaken) {
    waitingSteps.push(step);
    return;
  }
  isTurnTaken = true;
  setTimeout(() => {
    isTurnTaken = false;
    const next = waitingSteps.shift();
    if (next) takeStep(next);
  });
  step();
};

/** Puts a step before those that wait already. */
const takeNextStep = (step: () => void) => waitingSteps.unshift(step);

/**
 * Goes to a route of any stack, or back to it where it is open already. The whole path is sent from
 * the outermost navigator down: from above the tabs, the name of a tab alone would find nobody.
 */
export const navigate = (name: RouteName, params?: object): void => {
  const nested = params as { screen?: unknown; params?: object } | undefined;
  if (isRoute(nested?.screen)) {
    navigate(nested.screen, nested.params);
    return;
  }
  takeStep(() => {
    const [outermost, ...inner] = getRoutePath(name);
    const path = inner.reduceRight<object | undefined>(
      // Without `initial: false` a tab opened for the first time would lack its first screen.
      (below, screen) => ({ screen, params: below, pop: true, initial: false }),
      params,
    );
    dispatch(CommonActions.navigate(outermost, path, { pop: true }));
  });
};

/** The slide-up modals lie over the home stack, which hears nothing while one is open. */
const closeModals = () => {
  const signedIn = container?.isReady() ? container.getRootState()?.routes[0]?.state : undefined;
  const open = signedIn?.routes[signedIn.index ?? 0]?.name;
  const home = PrivateStackRoutes.HomeTabsStack;
  const areOpen = open !== home && signedIn?.routes.some(route => route.name === home) === true;
  if (areOpen) dispatch(CommonActions.navigate(home, undefined, { pop: true }));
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
    if (canGoBack()) dispatch(StackActions.pop(count));
  });

export const popToTop = () =>
  takeStep(() => {
    if (canGoBack()) dispatch(StackActions.popToTop());
  });

export const back = () =>
  takeStep(() => {
    if (canGoBack()) dispatch(CommonActions.goBack());
  });

/** A press handler that goes to a route. */
export const goToScreen = (name: RouteName) => () => navigate(name);

const openSnapshot = (target: SnapshotTarget, initialTab?: string) => {
  if (closeModals()) {
    takeNextStep(() => openSnapshot(target, initialTab));
  } else if (getCurrentRoute()?.name === HomeTabsStackRoutes.SecurityAnalysis && canGoBack()) {
    dispatch(StackActions.popToTop());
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
