/*
 * Declares the navigators of the bottom tabs, which share the one `Stack` made when the module is
 * run. Making it inside a component would give a new navigator type at each render, and React
 * would throw away the screens with their state. First screens are given as `component`, most
 * later ones through `getComponent`, which the library calls when it needs the screen. What a
 * screen does not set in `options` is left to `createAppStack` and the library.
 */
import type { StackNavigationOptions } from '@react-navigation/stack';
import {
  MarketsStackRoutes,
  MoversStackRoutes,
  NewsStackRoutes,
  SearchStackRoutes,
  WatchlistsStackRoutes,
} from '../../core/navigation/routes';
import { isIOS } from '../../core/platform/device';
import { DetailViewCurrentSelection } from '../../features/detail-view/columns/DetailViewCurrentSelection';
import { DetailViewSettings } from '../../features/detail-view/settings/DetailViewSettings';
import { DetailView } from '../../features/detail-view/table/DetailView';
import { Markets } from '../../features/markets/Markets';
import { Movers } from '../../features/movers/Movers';
import { SelectMover } from '../../features/movers/SelectMover';
import { News } from '../../features/news/News';
import { SelectGroup } from '../../features/news/SelectGroup';
import { Search } from '../../features/search/Search';
import { WatchLists } from '../../features/watchlists/list/WatchLists';
import { SelectWatchlist } from '../../features/watchlists/picker/SelectWatchlist';
import { createAppStack } from './createAppStack';

/* One stack for each bottom tab, each with a history of its own. */

const Stack = createAppStack();

/** A picker that comes in from the other side. */
const inverted: StackNavigationOptions = isIOS ? { gestureDirection: 'horizontal-inverted' } : {};

export const MarketsStack = () => (
  <Stack.Navigator initialRouteName={MarketsStackRoutes.Markets}>
    <Stack.Screen name={MarketsStackRoutes.Markets} component={Markets} />
  </Stack.Navigator>
);

/**
 * `inverted` reverses the direction of SelectGroup on iOS only. Elsewhere it is an empty object,
 * so the screen moves like the others of the stack.
 */
export const NewsStack = () => (
  <Stack.Navigator initialRouteName={NewsStackRoutes.News}>
    <Stack.Screen name={NewsStackRoutes.News} component={News} />
    <Stack.Screen
      name={NewsStackRoutes.SelectGroup}
      getComponent={() => SelectGroup}
      options={inverted}
    />
  </Stack.Navigator>
);

/**
 * Without an `initialRouteName` the library starts at the first screen declared, so one added
 * above Search would become the start of this tab.
 */
export const SearchStack = () => (
  <Stack.Navigator>
    <Stack.Screen name={SearchStackRoutes.Search} component={Search} />
  </Stack.Navigator>
);

export const MoversStack = () => (
  <Stack.Navigator initialRouteName={MoversStackRoutes.Movers}>
    <Stack.Screen name={MoversStackRoutes.Movers} component={Movers} />
    <Stack.Screen
      name={MoversStackRoutes.SelectMover}
      getComponent={() => SelectMover}
      options={inverted}
    />
  </Stack.Navigator>
);

/**
 * DetailView cannot be left by a swipe, as its gesture is off; the other screens set nothing of
 * the kind. SelectWatchlist takes no `inverted`, unlike the pickers for news and movers.
 */
export const WatchlistsStack = () => (
  <Stack.Navigator initialRouteName={WatchlistsStackRoutes.Watchlists}>
    <Stack.Screen name={WatchlistsStackRoutes.Watchlists} component={WatchLists} />
    <Stack.Screen
      name={WatchlistsStackRoutes.SelectWatchlist}
      getComponent={() => SelectWatchlist}
    />
    <Stack.Screen
      name={WatchlistsStackRoutes.DetailView}
      getComponent={() => DetailView}
      options={{ gestureEnabled: false }}
    />
    <Stack.Screen
      name={WatchlistsStackRoutes.DetailViewSettings}
      getComponent={() => DetailViewSettings}
    />
    <Stack.Screen
      name={WatchlistsStackRoutes.DetailViewCurrentSelection}
      getComponent={() => DetailViewCurrentSelection}
    />
  </Stack.Navigator>
);
