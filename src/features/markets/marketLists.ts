import {
  addGroupNameToTickers,
  industryTickers,
  majorUSSectorsTickers,
  type MarketTickerItem,
} from '../../core/model/marketTickers';
import i18n from '../../core/texts';

export const US_SECTOR_TICKERS: readonly MarketTickerItem[] = [
  ...addGroupNameToTickers(majorUSSectorsTickers, i18n.t('markets:us_sectors')),
  ...addGroupNameToTickers(industryTickers, i18n.t('markets:us_industries')),
];

/** The index funds whose holdings can be the source of the movers. The first is the default. */
export const majorEquityIndices: readonly MarketTickerItem[] = [
  { id: 'et-gpvivq', label: 'Nasdaq 100', subLabel: 'Technology' },
  { id: 'et-e2gn76', label: 'S&P 100', subLabel: 'Mega-Cap' },
  { id: 'et-n5kqqt', label: 'S&P 500', subLabel: 'US Core' },
  { id: 'et-drrh3r', label: 'Russell 1000', subLabel: 'Large-Cap' },
  { id: 'et-9vkyni', label: 'Russell 2000', subLabel: 'Small-Cap' },
  { id: 'et-cwrbby', label: 'MSCI Canada' },
];
