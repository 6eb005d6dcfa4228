import { Category } from '../../../core/model/category';
import { EtfMetaKeysEnum as Key } from '../../keys/EtfMetaKeysEnum';
import { ValueFormatTemplates as Format } from '../../keys/ValueFormatTemplates';
import { UlmDataSubCategory as SubCategory } from '../categories';
import { LdeCellType as Cell } from '../tableCells';
import type { UlmDataRecord } from '../UlmDataRecord';
import {
  createFundMetaRecords,
  fact,
  type FundMetaItem,
  getCellTypeByValueFormat,
  getUlmRecordsOrderByLabel,
} from './fundMetaItems';

const flag = (key: string, label: string, shortLabel: string): FundMetaItem => ({
  key,
  label,
  shortLabel,
  cellType: Cell.DEFAULT_BOOLEAN_CELL,
});

// prettier-ignore
const facts: readonly FundMetaItem[] = [
  fact(Key.EtfTotAum, 'Total AUM (ETF)', 'AUM', Format.currency_adj),
  fact(Key.EtfMgmtFee, 'Management Expenses (ETF)', 'Mgmt Expenses', Format.percentage2D),
  fact(Key.EtfNetExp, 'Net Expenses (ETF)', 'Net Expenses', Format.percentage2D),
  fact(Key.EtfTotExp, 'Total Expenses (ETF)', 'Total Expenses', Format.percentage2D),
  fact(Key.EtfFocus, 'Focus (ETF) - Level 3', 'Focus'),
  fact(Key.EtfIssuer, 'Issuer (ETF)', 'Issuer'),
  fact(Key.EtfAssetClass, 'Asset Class (ETF) - Level 1', 'Asset Class'),
  fact(Key.EtfCat, 'ETF Category (ETF) - Level 2', 'ETF Category'),
  fact(Key.EtfCl, 'Class (ETF)', 'Class'),
  fact(Key.EtfInceptionDate, 'Inception (ETF)', 'Inception', Format.date),
  fact(Key.EtfBenchmark, 'Benchmark (ETF)', 'Benchmark'),
  fact(Key.EtfTaxClass, 'Tax Class (ETF)', 'Tax Class'),
  fact(Key.EtfDevClass, 'Development Class (ETF)', 'Dev Class'),
  fact(Key.EtfRegion, 'Region (ETF)', 'Region'),
  fact(Key.EtfAdmin, 'Admin (ETF)', 'Admin'),
  fact(Key.EtfAdvisor, 'Advisor (ETF)', 'Advisor'),
  fact(Key.EtfCustodian, 'Custodian (ETF)', 'Custodian'),
  fact(Key.EtfDistributor, 'Distributor (ETF)', 'Distributor'),
  fact(Key.EtfPortManager, 'Portfolio Manager (ETF)', 'ETF PM'),
  fact(Key.EtfSubAdvisor, 'SubAdvisor (ETF)', 'SubAdvisor'),
  fact(Key.EtfTransAgent, 'Transfer Agent (ETF)', 'Transfer Agent'),
  fact(Key.EtfTrustee, 'Trustee (ETF)', 'Trustee'),
  fact(Key.EtfFYrEnd, 'Fiscal Year End (ETF)', 'ETF FY End'),
  fact(Key.EtfDistFreq, 'Distribution Frequency (ETF)', 'Distribution Frequency'),
  fact(Key.EtfNum, '# of Holdings (ETF)', 'Holdings #', Format.integer),
  fact(Key.EtfPutCallRatio, 'Put/Call Ratio (ETF)', 'Put/Call Ratio', Format.multiple),
  fact(Key.EtfFeeWaivers, 'Fee Waivers (ETF)', 'Fee Waivers', Format.percentage2D),
  flag(Key.EtfActive, 'Is Actively Managed (ETF)', 'Is Active'),
  fact(Key.EtfCreationSize, 'Creation Size (ETF)', 'Creation Size', Format.integer),
  fact(Key.EtfCreationFee, 'Creation Fee (ETF)', 'Creation Fee', Format.integer),
  flag(Key.EtfSsLevered, 'Is Levered (ETF)', 'Is Levered'),
  fact(Key.EtfLevAmt, 'Leverage Amount (ETF)', 'Leverage Amount', Format.multiple),
];

export const ETF_META_ITEMS: readonly FundMetaItem[] = facts.map(item => ({
  cellType: getCellTypeByValueFormat(item.valueFormat),
  ...item,
}));

export const etfMetaDataRecords: readonly UlmDataRecord[] = createFundMetaRecords(
  getUlmRecordsOrderByLabel(ETF_META_ITEMS),
  SubCategory.ETF_SPECIAL,
  [Category.ETF],
);
