import { CommonDataKey } from '../../../data/keys/CommonDataKey';
import { EquityMarketcapFinancialKeysEnum } from '../../../data/keys/EquityMarketcapFinancialKeysEnum';
import { EquityReportedFinancialKeysEnum } from '../../../data/keys/EquityReportedFinancialKeysEnum';
import { LiveValuationMetricsDataKey } from '../../../data/keys/LiveValuationMetricsDataKey';
import { RatioFinancialKeysEnum } from '../../../data/keys/RatioFinancialKeysEnum';
import { IndicatorsDataKey } from '../../../data/registry/IndicatorsDataKey';
import { createTableView } from '../createTableView';
import {
  AMOUNT,
  DECIMAL,
  diagonalCell,
  diagonalGrid,
  MILLIONS,
  MULTIPLE,
  PERCENT,
  TO_MILLIONS,
  WHOLE_NUMBER,
} from '../layoutBuilders';

const { BASE_PRICE, VOLUME, RELATIVE_VOLUME, TODAY_LOW_PRICE, TODAY_HIGH_PRICE } = CommonDataKey;
const { MARKET_CAP_LIVE, DIVIDEND_YIELD_INDICATED_LIVE } = LiveValuationMetricsDataKey;
const { BET } = EquityReportedFinancialKeysEnum;
const { SO } = EquityMarketcapFinancialKeysEnum;
const { SIP } = RatioFinancialKeysEnum;
const { VOLATILITY_1Y } = IndicatorsDataKey;

export const KeyStatsKeys = [
  BASE_PRICE,
  VOLUME,
  RELATIVE_VOLUME,
  BET,
  VOLATILITY_1Y,
  MARKET_CAP_LIVE,
  DIVIDEND_YIELD_INDICATED_LIVE,
  SO,
  SIP,
  TODAY_LOW_PRICE,
  TODAY_HIGH_PRICE,
];

const TABLE_TEMPLATE_KEY_STATS = {
  layout: diagonalGrid([
    diagonalCell('market_cap', MARKET_CAP_LIVE, AMOUNT),
    diagonalCell('dividend_yield', DIVIDEND_YIELD_INDICATED_LIVE, PERCENT),
    diagonalCell('beta_5y_monthly', BET, DECIMAL),
    diagonalCell('sort_interest_pct', SIP, PERCENT),
    diagonalCell('volatility', VOLATILITY_1Y, DECIMAL),
    diagonalCell('shares_outstanding', SO, { ...MILLIONS, valueScale: TO_MILLIONS }),
    diagonalCell('day_low', TODAY_LOW_PRICE, DECIMAL),
    diagonalCell('volume', VOLUME, WHOLE_NUMBER),
    diagonalCell('day_high', TODAY_HIGH_PRICE, DECIMAL),
    diagonalCell('rel_vs_10DAvg', RELATIVE_VOLUME, MULTIPLE),
  ]),
};

export const UIKeyStatsTableView = createTableView(TABLE_TEMPLATE_KEY_STATS, KeyStatsKeys);
