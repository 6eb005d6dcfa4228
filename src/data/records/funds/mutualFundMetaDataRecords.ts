import { Category } from '../../../core/model/category';
import { MutualfundMetaKeysEnum as Key } from '../../keys/MutualfundMetaKeysEnum';
import { ValueFormatTemplates as Format } from '../../keys/ValueFormatTemplates';
import { StringDataKey } from '../../registry/StringDataKey';
import { UlmDataSubCategory as SubCategory } from '../categories';
import type { UlmDataRecord } from '../UlmDataRecord';
import {
  createFundMetaRecords,
  fact,
  type FundMetaItem,
  getUlmRecordsOrderByLabel,
} from './fundMetaItems';

// prettier-ignore
const generalFacts: readonly FundMetaItem[] = [
  fact(Key.MF_12B1, '12B-1 (Mutual Fund)', '12B-1', Format.percentage2D),
  fact(Key.MF_YIELD_30D, '30-Day SEC Yield (Mutual Fund)', '30-Day SEC Yield', Format.percentage2D),
  fact(StringDataKey.MF_ADMINISTRATOR, 'Administrator (Mutual Fund)', 'Administrator'),
  fact(Key.MF_NET_EXP_FEES, 'Annual Net Expense Ratio Reported (Mutual Fund)', 'Net Expense Ratio Reported', Format.percentage2D),
  fact(Key.MF_ASSET_TYPE, 'Asset Type (Mutual Fund) - Level 1', 'Asset Type'),
  fact(Key.MF_BROAD_BENCHMARK, 'Broad Benchmark (Mutual Fund)', 'Broad Benchmark'),
  fact(Key.MF_CLASSIFICATION, 'Classification (Mutual Fund) - Level 2', 'Classification'),
  fact(StringDataKey.MF_CUSTODIAN, 'Custodian (Mutual Fund)', 'Custodian'),
  fact(Key.MF_DISTRIB_FREQ, 'Distribution Frequency (Mutual Fund)', 'Distribution Freq'),
  fact(Key.MF_YIELD_LTM, 'Distribution Yield LTM (Mutual Fund)', 'Distribution Yield', Format.percentage2D),
  fact(Key.MF_DOMICILE, 'Domicile (Mutual Fund)', 'Domicile'),
  fact(Key.MF_FULL_NAME, 'Full Name (Mutual Fund)', 'Full Name'),
  fact(Key.MF_FUND_BENCHMARK, 'Fund Benchmark (Mutual Fund)', 'Fund Benchmark'),
  fact(Key.MF_LIPPER, 'Fund Category (Mutual Fund)', 'Fund Category'),
  fact(StringDataKey.MF_FUND_MANAGER_CO, 'Fund Manager (Mutual Fund)', 'Fund Manager'),
  fact(Key.MF_FUND_OBJECTIVE, 'Fund Objective (Mutual Fund)', 'Objective'),
  fact(Key.MF_AGGTNA, 'Fund Total Net Assets Month-End (Mutual Fund)', 'Fund Total Assets (Month-End)', Format.currency_adj),
  fact(Key.MF_FUND_TYPE, 'Fund Type (Mutual Fund)', 'Fund Type'),
  fact(Key.MF_IPO_DATE_INT, 'IPO Date (Mutual Fund)', 'IPO Date (MF)', Format.date),
  fact(Key.MF_IPO_PRICE, 'IPO Price (Mutual Fund)', 'IPO Price (MF)', Format.price2D),
  fact(Key.MF_INCEPTION_DATE, 'Inception Date (Mutual Fund)', 'Inception Date', Format.date),
  fact(StringDataKey.MF_INVESTMENT_ADVISOR, 'Investment Advisor (Mutual Fund)', 'Investment Advisor'),
  fact(Key.MF_LAUNCH_DATE_INT, 'Launch Date (Mutual Fund)', 'Launch Date', Format.date),
  fact(Key.MF_LAUNCH_PRICE, 'Launch Price (Mutual Fund)', 'Launch Price', Format.price2D),
  fact(Key.MF_LEGAL_NAME, 'Legal Name (Mutual Fund)', 'Legal Name'),
  fact(Key.MF_MGMT_FEES, 'Management Fees (Mutual Fund)', 'Mgmt Fees', Format.percentage2D),
  fact(Key.MF_PEER_BENCHMARK, 'Peer Benchmark (Mutual Fund)', 'Peer Benchmark'),
  fact(Key.MF_TURNOVER, 'Portfolio Turnover (Mutual Fund)', 'Turnover', Format.percentage2D),
  fact(Key.MF_TOT_EXP_FEES, 'Prospectus Net Expense Ratio (Mutual Fund)', 'Net Expense Ratio', Format.percentage2D),
  fact(Key.MF_SHARE_CLASS, 'Share Class (Mutual Fund)', 'Share Class'),
  fact(Key.MF_AVGNETASSETS, 'Share Class Average Net Assets (Mutual Fund)', 'Class Average Assets (Fiscal Year)', Format.currency_adj),
  fact(Key.MF_MONTHENDTNA, 'Share Class Total Net Assets Month-End (Mutual Fund)', 'Class Total Assets (Month-End)', Format.currency_adj),
  fact(Key.MF_SHARES_OUTSTANDING, 'Shares Outstanding (Mutual Fund)', 'Shares Out.', Format.currencyNoSign_adj),
  fact(StringDataKey.MF_TRANSFER_AGENT, 'Transfer Agent (Mutual Fund)', 'Transfer Agent'),
  fact(Key.MF_ASSET_UNIVERSE, 'Universe (Mutual Fund)', 'Universe'),
  fact(Key.MF_YIELD_MONTH, 'Yield Month-End (Mutual Fund)', 'Yield Month-End', Format.percentage2D),
];

// prettier-ignore
const equityStatistics: readonly FundMetaItem[] = [
  fact(Key.MF_MKTCAP_WAVG, 'Fund Stats - Avg Market Cap (Mutual Fund - Equity)', 'Mkt Cap (Avg)', Format.currency_adj),
  fact(Key.MF_DEBT_CAPITAL, 'Fund Stats - Debt / Capital (Mutual Fund - Equity)', 'Debt / Capital', Format.multiple),
  fact(Key.MF_PB, 'Fund Stats - Price / Book (Mutual Fund - Equity)', 'P/B', Format.multiple),
  fact(Key.MF_PC, 'Fund Stats - Price / Cash (Mutual Fund - Equity)', 'P/C', Format.multiple),
  fact(Key.MF_PE, 'Fund Stats - Price / Earnings (Mutual Fund - Equity)', 'P/E', Format.multiple),
  fact(Key.MF_PS, 'Fund Stats - Price / Sales (Mutual Fund - Equity)', 'P/S', Format.multiple),
];

// prettier-ignore
const bondStatistics: readonly FundMetaItem[] = [
  fact(Key.MF_DURATION_EFF, 'Effective Duration (Mutual Fund)', 'Effective Duration (Yrs)', Format.price2D),
  fact(Key.MF_AVG_COUPON, 'Fund Stats - Average Coupon (Mutual Fund - Bond)', 'Avg Cpn', Format.price2D),
  fact(Key.MF_AVG_QUALITY, 'Fund Stats - Avg Debt Quality (Mutual Fund - Bond)', 'Avg Debt Quality'),
  fact(Key.MF_EFF_MATURITY, 'Fund Stats - Effective Maturity Years (Mutual Fund - Bond)', 'Effective Maturity (Yrs)', Format.price2D),
  fact(Key.MF_YTM, 'Fund Stats - Yield to Maturity (Mutual Fund - Bond)', 'YTM', Format.percentage2D),
];

export const MUTUAL_FUND_META_ITEMS: readonly FundMetaItem[] = [
  generalFacts,
  equityStatistics,
  bondStatistics,
].flatMap(getUlmRecordsOrderByLabel);

export const mutualFundMetaDataRecords: readonly UlmDataRecord[] = createFundMetaRecords(
  MUTUAL_FUND_META_ITEMS,
  SubCategory.MUTUAL_FUND_SPECIAL,
  [Category.CLOSED_END_FUNDS, Category.MUTUAL_FUNDS],
);
