import {
  COMMODITY_TICKERS,
  FX_TICKERS,
  majorCommodityTickers,
  majorCurrenciesTickers,
  majorGovBondsTickers,
  majorIndexETFTickers,
  majorUSSectorsTickers,
  type MarketTickerItem,
  WEI_INDICES,
} from '../../core/model/marketTickers';
import type { ValueOf } from '../../core/model/types';
import i18n from '../../core/texts';
import { groupInSections, type TickerSection } from './marketListOperations';
import { US_SECTOR_TICKERS } from './marketLists';

export const MarketSectionType = {
  MARKETS: 'markets',
  SECTORS: 'sectors',
  BONDS: 'bonds',
  COMMODITIES: 'commodities',
  CURRENCIES: 'currencies',
} as const;
export type MarketSectionType = ValueOf<typeof MarketSectionType>;

export interface MarketSection {
  id: MarketSectionType;
  label: string;
  data: readonly MarketTickerItem[];
}

/** Stands for the chart among the rows. */
export const GRAPH_ROW: MarketTickerItem = { id: 'graph', label: '' };

/** The markets screen. */
export const sections: readonly MarketSection[] = [
  {
    id: MarketSectionType.MARKETS,
    label: i18n.t('markets:us_equity_markets'),
    data: [GRAPH_ROW, ...majorIndexETFTickers],
  },
  {
    id: MarketSectionType.SECTORS,
    label: i18n.t('markets:us_equity_sectors'),
    data: majorUSSectorsTickers,
  },
  {
    id: MarketSectionType.BONDS,
    label: i18n.t('markets:government_bonds'),
    data: majorGovBondsTickers,
  },
  {
    id: MarketSectionType.COMMODITIES,
    label: i18n.t('markets:major_commodities'),
    data: majorCommodityTickers,
  },
  {
    id: MarketSectionType.CURRENCIES,
    label: i18n.t('markets:major_currencies'),
    data: majorCurrenciesTickers,
  },
];

export interface MarketSubSection {
  label: string;
  data: TickerSection<MarketTickerItem>[];
}

/** The longer list behind a section's header. Bonds have none. */
export const subSections: Partial<Record<MarketSectionType, MarketSubSection>> = {
  [MarketSectionType.MARKETS]: {
    label: i18n.t('markets:wei'),
    data: groupInSections(WEI_INDICES, 'region'),
  },
  [MarketSectionType.SECTORS]: {
    label: i18n.t('markets:us_equity_sectors'),
    data: groupInSections(US_SECTOR_TICKERS, 'group'),
  },
  [MarketSectionType.COMMODITIES]: {
    label: i18n.t('markets:major_commodities'),
    data: groupInSections(COMMODITY_TICKERS, 'group'),
  },
  [MarketSectionType.CURRENCIES]: {
    label: i18n.t('markets:major_currencies'),
    data: groupInSections(FX_TICKERS, 'group'),
  },
};
