import { getDataPeriodAliasKey, KeyRequestPeriod } from '../../../data/engine/keyRequests';
import { EquityReportedFinancialKeysEnum } from '../../../data/keys/EquityReportedFinancialKeysEnum';
import { LiveValuationMetricsDataKey } from '../../../data/keys/LiveValuationMetricsDataKey';
import { createTableView } from '../createTableView';
import { DECIMAL, diagonalCell, diagonalGrid, PERCENT } from '../layoutBuilders';

const { DPS, PAYOUT, DPSCAGR5 } = EquityReportedFinancialKeysEnum;
const { DIVIDEND_YIELD_INDICATED_LIVE } = LiveValuationMetricsDataKey;

const ltm = (key: string) => getDataPeriodAliasKey(key, KeyRequestPeriod.LTM);

export const DividendsDataKeys = [
  ltm(DPS),
  DIVIDEND_YIELD_INDICATED_LIVE,
  ltm(PAYOUT),
  ltm(DPSCAGR5),
];

const TABLE_TEMPLATE_DIVIDENDS = {
  layout: diagonalGrid([
    diagonalCell('dividend_per_share', ltm(DPS), DECIMAL),
    diagonalCell('indicated_yield', DIVIDEND_YIELD_INDICATED_LIVE, PERCENT),
    diagonalCell('payout_ratio', ltm(PAYOUT), PERCENT),
    diagonalCell('five_DPS_CAGR', ltm(DPSCAGR5), { ...PERCENT, colored: true }),
  ]),
};

export const UIDividendsTableView = createTableView(TABLE_TEMPLATE_DIVIDENDS, DividendsDataKeys);
