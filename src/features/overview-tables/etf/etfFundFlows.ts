import { EtfReportedFinancialKeysEnum } from '../../../data/keys/EtfReportedFinancialKeysEnum';
import { EtfFundFlowsDataKey } from '../../../data/registry/EtfFundFlowsDataKey';
import { createTableView } from '../createTableView';
import {
  AMOUNT,
  type CellLook,
  diagonalCell,
  diagonalRow,
  labelRow,
  MILLIONS,
  withRules,
} from '../layoutBuilders';

const { ETF_FUND_FLOW_1W, ETF_FUND_FLOW_1M, ETF_FUND_FLOW_3M, ETF_FUND_FLOW_1Y } =
  EtfFundFlowsDataKey;
const { ETF_AUM } = EtfReportedFinancialKeysEnum;

export const FundFlowsKeys = [
  ETF_FUND_FLOW_1W,
  ETF_FUND_FLOW_1M,
  ETF_FUND_FLOW_3M,
  ETF_FUND_FLOW_1Y,
  ETF_AUM,
];

const FLOW: CellLook = { ...AMOUNT, prefix: '$', colored: true };

const TABLE_TEMPLATE_ETF_FUND_FLOWS = {
  layout: {
    vBlocks: withRules([
      labelRow('aum', ETF_AUM, { ...MILLIONS, prefix: '$' }),
      diagonalRow(
        diagonalCell('w_1', ETF_FUND_FLOW_1W, FLOW),
        diagonalCell(['m', 1], ETF_FUND_FLOW_1M, FLOW),
      ),
      diagonalRow(
        diagonalCell(['m', 3], ETF_FUND_FLOW_3M, FLOW),
        diagonalCell('y_1', ETF_FUND_FLOW_1Y, FLOW),
      ),
    ]),
  },
};

export const UIETFFundFlowTableView = createTableView(TABLE_TEMPLATE_ETF_FUND_FLOWS, FundFlowsKeys);
