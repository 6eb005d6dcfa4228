import {
  createNavigatorFactory,
  StackRouter,
  TabRouter,
  useNavigationBuilder,
} from '@react-navigation/native';
import type { ComponentType, ReactNode } from 'react';
import * as routes from '../routes';

/** A navigator with the library's own rules and nothing to see. */
export const createNavigator = (router: typeof StackRouter | typeof TabRouter = StackRouter) => {
  const Navigator = ({ children }: { children: ReactNode }) => {
    const builder = useNavigationBuilder(router as typeof StackRouter, { children });
    const { state, descriptors, NavigationContent } = builder;
    const isShown = (index: number) => router === StackRouter || index === state.index;
    return (
      <NavigationContent>
        {state.routes.map((route, index) => isShown(index) && descriptors[route.key].render())}
      </NavigationContent>
    );
  };
  return createNavigatorFactory(Navigator)() as unknown as {
    Navigator: ComponentType<{ children: ReactNode }>;
    Screen: ComponentType<{ name: string; component: ComponentType }>;
  };
};

export const Nothing = () => null;
const tree = (
  names: Record<string, string>,
  nested: Record<string, ComponentType> = {},
  router: typeof StackRouter | typeof TabRouter = StackRouter,
) => {
  const { Navigator, Screen } = createNavigator(router);
  return () => (
    <Navigator>
      {Object.values(names).map(name => (
        <Screen key={name} name={name} component={nested[name] ?? Nothing} />
      ))}
    </Navigator>
  );
};
const Tabs = tree(
  routes.TabsStackRoutes,
  {
    MARKETS_STACK: tree(routes.MarketsStackRoutes),
    NEWS_STACK: tree(routes.NewsStackRoutes),
    WATCHLISTS_STACK: tree(routes.WatchlistsStackRoutes),
  },
  TabRouter,
);

/** For tests: the signed-in routes, all empty but the given ones of the home stack. */
export const createSignedInTree = (screens: Record<string, ComponentType> = {}) => {
  const Home = tree(routes.HomeTabsStackRoutes, { TABS: Tabs, ...screens });
  return tree(routes.PrivateStackRoutes, { HOME_TABS_STACK: Home });
};
