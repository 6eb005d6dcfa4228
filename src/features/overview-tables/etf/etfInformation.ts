import { Format } from '../../../core/model/format';
import { EtfMetaKeysEnum } from '../../../data/keys/EtfMetaKeysEnum';
import { createTableView } from '../createTableView';
import { labelRow, TEXT, withRules } from '../layoutBuilders';

const { EtfHasPptions, EtfCreationSize, EtfCreationFee } = EtfMetaKeysEnum;

export const ETFInformationKeys = [EtfHasPptions, EtfCreationSize, EtfCreationFee];

const TABLE_TEMPLATE_ETF_INFORMATION = {
  layout: {
    vBlocks: withRules([
      labelRow('opt_available', EtfHasPptions, TEXT),
      labelRow('creation_size', EtfCreationSize, { format: Format.NUMBER }),
      labelRow('creation_fee', EtfCreationFee, { format: Format.NUMBER }),
    ]),
  },
};

export const UIETFInformationTableView = createTableView(
  TABLE_TEMPLATE_ETF_INFORMATION,
  ETFInformationKeys,
);
