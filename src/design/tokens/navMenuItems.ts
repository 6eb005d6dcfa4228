import type { ValueOf } from '../../core/model/types';
import { tabs } from '../../core/texts/tabs';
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

export const navMenuItems: Readonly<Record<NavTab, NavMenuItem>> = {
  MARKETS: item(tabs.markets, 'faRegularEarthAmericas', 'faSolidEarthAmericas'),
  NEWS: item(tabs.news, 'faRegularNewspaper', 'faSolidNewspaper'),
  SEARCH: item(tabs.search, 'faRegularMagnifyingGlass', 'faSolidMagnifyingGlass'),
  MOVERS: item(tabs.movers, 'faRegularFireFlameCurved', 'faSolidFireFlameCurved'),
  WATCHLIST: item(tabs.watchlist, 'faRegularChartUser', 'faSolidChartUser'),
};
