import { MutualfundMetaKeysEnum as Fund } from '../../../data/keys/MutualfundMetaKeysEnum';
import { createTableView } from '../createTableView';
import { labelRow, PERCENT, TEXT, withRules } from '../layoutBuilders';

export const MFFeesAndExpensesKeys = [
  Fund.MF_LOAD_TYPE,
  Fund.MF_NET_EXP_FEES,
  Fund.MF_TOT_EXP_FEES,
  Fund.MF_MAX_SALES_CHARGE,
  Fund.MF_12B1,
];

const TABLE_TEMPLATE_MF_FEES_AND_EARNINGS = {
  layout: {
    vBlocks: withRules([
      labelRow('mf_load_type', Fund.MF_LOAD_TYPE, TEXT),
      labelRow('mf_net_expense', Fund.MF_NET_EXP_FEES, PERCENT),
      labelRow('total_expenses', Fund.MF_TOT_EXP_FEES, PERCENT),
      labelRow('mf_max_sales_charge', Fund.MF_MAX_SALES_CHARGE, PERCENT),
      labelRow('mf_12_B1_fees', Fund.MF_12B1, PERCENT),
    ]),
  },
};

export const UIMFFeesAndExpensesTableView = createTableView(
  TABLE_TEMPLATE_MF_FEES_AND_EARNINGS,
  MFFeesAndExpensesKeys,
);
