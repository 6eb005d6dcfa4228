import { CommonDataKey } from '../../data/keys/CommonDataKey';
import { CommonMarketPriceKeysEnum } from '../../data/keys/CommonMarketPriceKeysEnum';
import { PriceCalcDataKey } from '../../data/keys/PriceCalcDataKey';
import { ValueFormatTemplates } from '../../data/keys/ValueFormatTemplates';
import type { ValueOf } from './types';

export const MovMarketPeriods = {
  MARKET: 'marketPeriod',
  PRE_MARKET: 'preMarketPeriod',
  POST_MARKET: 'postMarketPeriod',
} as const;
export type MovMarketPeriods = ValueOf<typeof MovMarketPeriods>;

export interface MarketPeriodConfig {
  id: MovMarketPeriods;
  value: MovMarketPeriods;
  label: string;
  priceKey: string;
  changePriceKey: string;
  changePricePCTKey: string;
  volumeKey: string;
  relativeVolumeKey?: string;
  xAxisValueKey: string;
  yAxisValueKey: string;
  xAxisLabel: string;
  yAxisLabel: string;
  xAxisUnit: string;
  yAxisUnit: string;
}

/** The keys of each part of the trading day, in the order of the day. */
export const marketPeriodConfig: readonly MarketPeriodConfig[] = [
  {
    id: MovMarketPeriods.PRE_MARKET,
    value: MovMarketPeriods.PRE_MARKET,
    label: 'Pre Market',
    priceKey: CommonMarketPriceKeysEnum.PRE_PRICE,
    changePriceKey: PriceCalcDataKey.PRE_MARKET_CHG_PRICE,
    changePricePCTKey: PriceCalcDataKey.PRE_MARKET_CHG_PRICE_PCT,
    volumeKey: CommonMarketPriceKeysEnum.PRE_VOLUME,
    xAxisValueKey: CommonMarketPriceKeysEnum.PRE_VOLUME,
    yAxisValueKey: PriceCalcDataKey.PRE_MARKET_CHG_PRICE_PCT,
    xAxisLabel: 'Pre Market Volume',
    yAxisLabel: 'Pre Market Return',
    xAxisUnit: ValueFormatTemplates.currency_adj,
    yAxisUnit: ValueFormatTemplates.percentage2D_adj,
  },
  {
    id: MovMarketPeriods.MARKET,
    value: MovMarketPeriods.MARKET,
    label: 'Market',
    priceKey: CommonDataKey.LAST_PRICE,
    changePriceKey: PriceCalcDataKey.CHG_PRICE_1D_ADJ,
    changePricePCTKey: PriceCalcDataKey.CHG_PRICE_PCT_1D_ADJ,
    volumeKey: CommonDataKey.VOLUME,
    relativeVolumeKey: CommonDataKey.RELATIVE_VOLUME,
    xAxisValueKey: CommonDataKey.RELATIVE_VOLUME,
    yAxisValueKey: PriceCalcDataKey.CHG_PRICE_PCT_1D_ADJ,
    xAxisLabel: 'Relative Volume (10d)',
    yAxisLabel: '1 Day Return',
    xAxisUnit: ValueFormatTemplates.multiple,
    yAxisUnit: ValueFormatTemplates.percentage2D_adj,
  },
  {
    id: MovMarketPeriods.POST_MARKET,
    value: MovMarketPeriods.POST_MARKET,
    label: 'Post Market',
    priceKey: CommonMarketPriceKeysEnum.POST_PRICE,
    changePriceKey: PriceCalcDataKey.POST_MARKET_CHG_PRICE,
    changePricePCTKey: PriceCalcDataKey.POST_MARKET_CHG_PRICE_PCT,
    volumeKey: CommonMarketPriceKeysEnum.POST_VOLUME,
    xAxisValueKey: CommonMarketPriceKeysEnum.POST_VOLUME,
    yAxisValueKey: PriceCalcDataKey.POST_MARKET_CHG_PRICE_PCT,
    xAxisLabel: 'Post Market Volume',
    yAxisLabel: 'Post Market Return',
    xAxisUnit: ValueFormatTemplates.currency_adj,
    yAxisUnit: ValueFormatTemplates.percentage2D_adj,
  },
];
