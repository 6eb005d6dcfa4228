import { CommonDataKey } from '../../../data/keys/CommonDataKey';
import { EtfReportedFinancialKeysEnum } from '../../../data/keys/EtfReportedFinancialKeysEnum';
import { LiveValuationMetricsDataKey } from '../../../data/keys/LiveValuationMetricsDataKey';
import { RatioFinancialKeysEnum } from '../../../data/keys/RatioFinancialKeysEnum';
import { IndicatorsDataKey } from '../../../data/registry/IndicatorsDataKey';
import { createTableView } from '../createTableView';
import {
  DECIMAL,
  diagonalCell,
  diagonalGrid,
  MILLIONS,
  MULTIPLE,
  PERCENT,
  WHOLE_NUMBER,
} from '../layoutBuilders';

const { BASE_PRICE, VOLUME, RELATIVE_VOLUME, TODAY_LOW_PRICE, TODAY_HIGH_PRICE } = CommonDataKey;
const { DIVIDEND_YIELD_INDICATED_LIVE } = LiveValuationMetricsDataKey;
const { ETF_SHRS } = EtfReportedFinancialKeysEnum;
const { SIP } = RatioFinancialKeysEnum;
const { VOLATILITY_1Y } = IndicatorsDataKey;

export const ETFKeyStatsKeys = [
  BASE_PRICE,
  VOLUME,
  RELATIVE_VOLUME,
  VOLATILITY_1Y,
  DIVIDEND_YIELD_INDICATED_LIVE,
  ETF_SHRS,
  SIP,
  TODAY_LOW_PRICE,
  TODAY_HIGH_PRICE,
];

const TABLE_TEMPLATE_KEY_STATS = {
  layout: diagonalGrid([
    diagonalCell('dividend_yield', DIVIDEND_YIELD_INDICATED_LIVE, PERCENT),
    diagonalCell('sort_interest_pct', SIP, PERCENT),
    diagonalCell('volatility', VOLATILITY_1Y, DECIMAL),
    // Unlike an equity's, these come in millions.
    diagonalCell('shares_outstanding', ETF_SHRS, MILLIONS),
    diagonalCell('day_low', TODAY_LOW_PRICE, DECIMAL),
    diagonalCell('volume', VOLUME, WHOLE_NUMBER),
    diagonalCell('day_high', TODAY_HIGH_PRICE, DECIMAL),
    diagonalCell('rel_vs_10DAvg', RELATIVE_VOLUME, MULTIPLE),
  ]),
};

export const UIETFKeyStatsTableView = createTableView(TABLE_TEMPLATE_KEY_STATS, ETFKeyStatsKeys);
