import { MutualfundMetaKeysEnum as Fund } from '../../../data/keys/MutualfundMetaKeysEnum';
import { createTableView } from '../createTableView';
import { labelRow, TEXT, withRules } from '../layoutBuilders';

export const MFClassificationKeys = [
  Fund.MF_GEO_FOCUS,
  Fund.MF_ASSET_TYPE,
  Fund.MF_LIPPER,
  Fund.MF_FUND_OBJECTIVE,
  Fund.MF_FUND_BENCHMARK,
  Fund.MF_BROAD_BENCHMARK,
  Fund.MF_LOAD_TYPE,
];

const TABLE_TEMPLATE_MF_CLASSIFICATION = {
  layout: {
    vBlocks: withRules([
      labelRow('mf_classification_geographic_focus', Fund.MF_GEO_FOCUS, TEXT),
      labelRow('mf_classification_asset_type', Fund.MF_ASSET_TYPE, TEXT),
      labelRow('mf_classification_category', Fund.MF_LIPPER, TEXT),
      labelRow('mf_classification_objective', Fund.MF_FUND_OBJECTIVE, TEXT),
      labelRow('mf_classification_fund_benchmark', Fund.MF_FUND_BENCHMARK, TEXT),
      labelRow('mf_classification_broad_benchmark', Fund.MF_BROAD_BENCHMARK, TEXT),
      labelRow('mf_classification_load_type', Fund.MF_LOAD_TYPE, TEXT),
    ]),
  },
};

export const UIMFClassificationTableView = createTableView(
  TABLE_TEMPLATE_MF_CLASSIFICATION,
  MFClassificationKeys,
);
