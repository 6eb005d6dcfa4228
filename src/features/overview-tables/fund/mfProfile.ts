import type { UlmDataRow } from '../../../data/engine/dataItems';
import { CommonDataKey } from '../../../data/keys/CommonDataKey';
import { MutualfundMetaKeysEnum as Fund } from '../../../data/keys/MutualfundMetaKeysEnum';
import { StringDataKey } from '../../../data/registry/StringDataKey';
import { readEntry } from '../cellValue';
import { createTableView } from '../createTableView';
import { descriptionCell, labelRow, TEXT, withRules } from '../layoutBuilders';
import { OverviewDataProvider } from '../OverviewDataProvider';

export const MFProfileKeys = [
  CommonDataKey.DESCRIPTION,
  StringDataKey.MF_FUND_MANAGER_CO,
  StringDataKey.MF_INVESTMENT_ADVISOR,
  StringDataKey.MF_CUSTODIAN,
  StringDataKey.MF_TRANSFER_AGENT,
  Fund.MF_INCEPTION_DATE,
  Fund.MF_FUND_TYPE,
];

const TABLE_TEMPLATE_MF_PROFILE = {
  layouts: {
    base: {
      vBlocks: [
        descriptionCell(CommonDataKey.DESCRIPTION),
        ...withRules([
          labelRow('mf_profile_fund_manager', StringDataKey.MF_FUND_MANAGER_CO, TEXT),
          labelRow('mf_profile_investment_adviser', StringDataKey.MF_INVESTMENT_ADVISOR, TEXT),
          labelRow('mf_profile_custodian', StringDataKey.MF_CUSTODIAN, TEXT),
          labelRow('mf_profile_transfer_agent', StringDataKey.MF_TRANSFER_AGENT, TEXT),
          labelRow('mf_profile_inception', Fund.MF_INCEPTION_DATE, TEXT),
          labelRow('mf_profile_fund_type', Fund.MF_FUND_TYPE, TEXT),
        ]),
      ],
    },
  },
};

class MFProfileDataProvider extends OverviewDataProvider {
  /** The inception date is shown as the service wrote it. */
  protected getCellValue(row: UlmDataRow | undefined, dataId: string) {
    return readEntry(row?.[dataId], dataId === Fund.MF_INCEPTION_DATE ? 'date' : 'value');
  }
}

export const UIMFProfileTableView = createTableView(
  TABLE_TEMPLATE_MF_PROFILE,
  MFProfileKeys,
  data => new MFProfileDataProvider(data, MFProfileKeys),
);
