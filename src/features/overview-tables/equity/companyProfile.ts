import { getDataPeriodAliasKey, KeyRequestPeriod } from '../../../data/engine/keyRequests';
import { CommonDataKey } from '../../../data/keys/CommonDataKey';
import { CommonMetaKeysEnum } from '../../../data/keys/CommonMetaKeysEnum';
import { EquityReportedFinancialKeysEnum as Reported } from '../../../data/keys/EquityReportedFinancialKeysEnum';
import { JoinedStringsDataKey } from '../../../data/registry/JoinedStringsDataKey';
import { FOLDED_LINES } from '../cells/DescriptionCellView';
import { createTableView } from '../createTableView';
import { descriptionCell, labelRow, LINK, TEXT, withRules } from '../layoutBuilders';

const WORKERS = getDataPeriodAliasKey(Reported.WORKERS, KeyRequestPeriod.ANNUAL);

export const CompanyProfileKeys = [
  CommonDataKey.DESCRIPTION,
  JoinedStringsDataKey.COMPANY_HEADQUARTERS,
  WORKERS,
  CommonMetaKeysEnum.YEAR_FOUNDED,
  CommonMetaKeysEnum.COMPANY_SITE,
  CommonDataKey.SECTOR,
  CommonMetaKeysEnum.INDUSTRY,
];

const LONG_TEXT = { ...TEXT, wraps: true };

const TABLE_TEMPLATE_COMPANY_PROFILE = {
  layout: {
    vBlocks: [
      // That of a company mostly fills the fold.
      descriptionCell(CommonDataKey.DESCRIPTION, { placeholderLines: FOLDED_LINES }),
      ...withRules([
        labelRow('headquarters', JoinedStringsDataKey.COMPANY_HEADQUARTERS, LONG_TEXT),
        labelRow('employees', WORKERS, TEXT),
        labelRow('year_founded', CommonMetaKeysEnum.YEAR_FOUNDED, TEXT),
        labelRow('website', CommonMetaKeysEnum.COMPANY_SITE, LINK),
        labelRow('sector', CommonDataKey.SECTOR, TEXT),
        labelRow('industry', CommonMetaKeysEnum.INDUSTRY, LONG_TEXT),
      ]),
    ],
  },
};

export const UICompanyProfileTableView = createTableView(
  TABLE_TEMPLATE_COMPANY_PROFILE,
  CompanyProfileKeys,
);
