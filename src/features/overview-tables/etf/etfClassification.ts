import { EtfMetaKeysEnum } from '../../../data/keys/EtfMetaKeysEnum';
import { createTableView } from '../createTableView';
import { labelRow, TEXT, withRules } from '../layoutBuilders';

const { EtfDevClass, EtfRegion, EtfAssetClass, EtfCat, EtfFocus, EtfBenchmark } = EtfMetaKeysEnum;

export const ETFClassificationKeys = [
  EtfDevClass,
  EtfRegion,
  EtfAssetClass,
  EtfCat,
  EtfFocus,
  EtfBenchmark,
];

const TABLE_TEMPLATE_ETF_CLASSIFICATION = {
  layout: {
    vBlocks: withRules([
      labelRow('dev_class', EtfDevClass, TEXT),
      labelRow('region', EtfRegion, TEXT),
      labelRow('asset_class', EtfAssetClass, TEXT),
      labelRow('factory_style', EtfCat, TEXT),
      labelRow('focus', EtfFocus, TEXT),
      labelRow('benchmark', EtfBenchmark, TEXT),
    ]),
  },
};

export const UIETFClassificationTableView = createTableView(
  TABLE_TEMPLATE_ETF_CLASSIFICATION,
  ETFClassificationKeys,
);
