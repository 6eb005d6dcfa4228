import { getDataPeriodAliasKey, KeyRequestPeriod } from '../../../data/engine/keyRequests';
import { EquityReportedFinancialKeysEnum as Reported } from '../../../data/keys/EquityReportedFinancialKeysEnum';
import { LiveValuationMetricsDataKey as Live } from '../../../data/keys/LiveValuationMetricsDataKey';
import { createTableView } from '../createTableView';
import { AMOUNT, labelRow, withRules } from '../layoutBuilders';

const quarterly = (key: string) => getDataPeriodAliasKey(key, KeyRequestPeriod.QUARTERLY);

export const CapitalStructureKeys = [
  Live.MARKET_CAP_LIVE,
  Live.EV_LIVE,
  quarterly(Reported.PREF),
  quarterly(Reported.DEBT),
  quarterly(Reported.CASHST),
  quarterly(Reported.MINORBS),
];

const TABLE_TEMPLATE_CAPITAL_STRUCTURE = {
  layout: {
    vBlocks: withRules([
      labelRow('market_cap', Live.MARKET_CAP_LIVE, AMOUNT),
      labelRow('pref_eq', quarterly(Reported.PREF), AMOUNT),
      labelRow('total_debt', quarterly(Reported.DEBT), AMOUNT),
      labelRow('cash_and_cash_equi', quarterly(Reported.CASHST), AMOUNT),
      labelRow('other_cap', quarterly(Reported.MINORBS), AMOUNT),
      labelRow('enterprise_value', Live.EV_LIVE, AMOUNT),
    ]),
  },
};

export const UICapitalStructureTableView = createTableView(
  TABLE_TEMPLATE_CAPITAL_STRUCTURE,
  CapitalStructureKeys,
);
