import { CommonDataKey } from '../../../data/keys/CommonDataKey';
import { CommonMetaKeysEnum } from '../../../data/keys/CommonMetaKeysEnum';
import { EtfMetaKeysEnum } from '../../../data/keys/EtfMetaKeysEnum';
import { createTableView } from '../createTableView';
import { descriptionCell, labelRow, LINK, TEXT, withRules } from '../layoutBuilders';

const { DESCRIPTION } = CommonDataKey;
const { COMPANY_SITE } = CommonMetaKeysEnum;
const { EtfIssuer, EtfAdvisor, EtfDistributor, EtfInception } = EtfMetaKeysEnum;

export const ETFProfileKeys = [
  DESCRIPTION,
  EtfIssuer,
  EtfAdvisor,
  EtfDistributor,
  COMPANY_SITE,
  EtfInception,
];

const TABLE_TEMPLATE_ETF_PROFILE = {
  layouts: {
    base: {
      vBlocks: [
        descriptionCell(DESCRIPTION),
        ...withRules([
          labelRow('issuer', EtfIssuer, TEXT),
          labelRow('advisor', EtfAdvisor, TEXT),
          labelRow('distributor', EtfDistributor, TEXT),
          labelRow('website', COMPANY_SITE, LINK),
          labelRow('inception_date', EtfInception, TEXT),
        ]),
      ],
    },
  },
};

export const UIETFProfileTableView = createTableView(TABLE_TEMPLATE_ETF_PROFILE, ETFProfileKeys);
