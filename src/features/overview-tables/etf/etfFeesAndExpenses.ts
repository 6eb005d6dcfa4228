import { EtfMetaKeysEnum } from '../../../data/keys/EtfMetaKeysEnum';
import { createTableView } from '../createTableView';
import { diagonalCell, diagonalGrid, PERCENT } from '../layoutBuilders';

const { EtfMgmtFee, EtfTotExp, EtfOtherExp, EtfNetExp } = EtfMetaKeysEnum;

export const ETFFeesAndExpensesKeys = [EtfMgmtFee, EtfTotExp, EtfOtherExp, EtfNetExp];

const TABLE_TEMPLATE_ETF_FEES_AND_EXPENSES = {
  layout: diagonalGrid([
    diagonalCell('etf_management_fees', EtfMgmtFee, PERCENT),
    diagonalCell('etf_total_fees', EtfTotExp, PERCENT),
    diagonalCell('etf_other_fees', EtfOtherExp, PERCENT),
    diagonalCell('etf_net_expenses', EtfNetExp, PERCENT),
  ]),
};

export const UIETFFeesAndExpensesTableView = createTableView(
  TABLE_TEMPLATE_ETF_FEES_AND_EXPENSES,
  ETFFeesAndExpensesKeys,
);
