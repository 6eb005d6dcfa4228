import { MutualfundMetaKeysEnum as Fund } from '../../../data/keys/MutualfundMetaKeysEnum';
import { IndicatorsDataKey } from '../../../data/registry/IndicatorsDataKey';
import { createTableView } from '../createTableView';
import { FULL_AMOUNT, labelRow, PERCENT, TEXT, withRules } from '../layoutBuilders';

export const MFKeyStatsKeys = [
  Fund.MF_AGGTNA,
  Fund.MF_AVGNETASSETS,
  Fund.MF_TOT_EXP_FEES,
  Fund.MF_TURNOVER,
  Fund.MF_YIELD_30D,
  Fund.MF_YIELD_SEC,
  Fund.MF_SHARES_OUTSTANDING,
  Fund.MF_DISTRIB_FREQ,
  IndicatorsDataKey.VOLATILITY_1Y,
];

const TABLE_TEMPLATE_MF_KEY_STATS = {
  layout: {
    vBlocks: withRules([
      labelRow('portfolio_AUM', Fund.MF_AGGTNA, FULL_AMOUNT),
      labelRow('share_class_avg_assets', Fund.MF_AVGNETASSETS, FULL_AMOUNT),
      labelRow('turnover', Fund.MF_TURNOVER, PERCENT),
      labelRow('share_outstanding', Fund.MF_SHARES_OUTSTANDING, FULL_AMOUNT),
      labelRow('yield_30d', Fund.MF_YIELD_30D, PERCENT),
      labelRow('yield_sec', Fund.MF_YIELD_SEC, PERCENT),
      labelRow('distribution_freq', Fund.MF_DISTRIB_FREQ, TEXT),
    ]),
  },
};

export const UIMFKeyStatsTableView = createTableView(TABLE_TEMPLATE_MF_KEY_STATS, MFKeyStatsKeys);
