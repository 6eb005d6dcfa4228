import type { ValueOf } from '../../core/model/types';
import { FontAwesomeIcons } from './fontAwesomeIcons';

/** The bottom tabs of the signed-in app, left to right. */
export const NAV_TABS = {
  MARKETS: 'MARKETS',
  NEWS: 'NEWS',
  SEARCH: 'SEARCH',
  MOVERS: 'MOVERS',
  WATCHLIST: 'WATCHLIST',
} as const;
export type NavTab = ValueOf<typeof NAV_TABS>;

interface NavMenuItem {
  label: string;
  defaultIcon: FontAwesomeIcons;
  activeIcon: FontAwesomeIcons;
}

const item = (
  label: string,
  defaultIcon: FontAwesomeIcons,
  activeIcon: FontAwesomeIcons,
): NavMenuItem => ({ label, defaultIcon, activeIcon });

/** The labels are plain texts, not translation keys. */
export const navMenuItems: Readonly<Record<NavTab, NavMenuItem>> = {
  MARKETS: item('Markets', 'faRegularEarthAmericas', 'faSolidEarthAmericas'),
  NEWS: item('News', 'faRegularNewspaper', 'faSolidNewspaper'),
  SEARCH: item('Search', 'faRegularMagnifyingGlass', 'faSolidMagnifyingGlass'),
  MOVERS: item('Movers', 'faRegularFireFlameCurved', 'faSolidFireFlameCurved'),
  WATCHLIST: item('Watchlist', 'faRegularChartUser', 'faSolidChartUser'),
};
