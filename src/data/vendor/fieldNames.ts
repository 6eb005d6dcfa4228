// No screen uses this yet.
import { DividendsKeysEnum } from '../keys/DividendsKeysEnum';
import { EtfReportedFinancialKeysEnum } from '../keys/EtfReportedFinancialKeysEnum';
import { MutualfundHistoricalPriceKeysEnum } from '../keys/MutualfundHistoricalPriceKeysEnum';
import { MutualfundReportedFinancialKeysEnum } from '../keys/MutualfundReportedFinancialKeysEnum';

type Fields<T> = Readonly<Partial<Record<string, T>>>;

/** From the fields of a dividend to the data keys of the same values. */
export const dividendsKeysMapping: Fields<string> = {
  ex_date: DividendsKeysEnum.DIV_LAST_EXDATE,
  pay_date: DividendsKeysEnum.DIV_LAST_PAYDATE,
  record_date: DividendsKeysEnum.DIV_LAST_RECORDDATE,
  announced_date: DividendsKeysEnum.DIV_LAST_ANNOUNCEDATE,
  currency: 'div_currency_name',
  currency_symbol: DividendsKeysEnum.DIV_LAST_REPORTED_CURRENCY_CODE,
  frequency: DividendsKeysEnum.DIV_LAST_FREQUENCY,
  description: 'div_desc',
  supplemental: 'div_suppl',
};

export const reportedETFFinancial: Fields<string> = {
  [EtfReportedFinancialKeysEnum.ETF_NAV]: 'nav',
  // The vendor's name for the daily flow, not a slip for the assets below.
  [EtfReportedFinancialKeysEnum.ETF_FLOW_DAILY]: 'fundAUM',
  [EtfReportedFinancialKeysEnum.ETF_SHRS]: 'shares',
  [EtfReportedFinancialKeysEnum.ETF_AUM]: 'aum',
};

export const historicalMFPriceFinancial: Fields<string> = {
  [MutualfundHistoricalPriceKeysEnum.MF_P_NAV]: 'Nav',
  [MutualfundHistoricalPriceKeysEnum.MF_P_MID]: 'Mid',
};

/** The series, the date of an entry and its value. */
export const reportedMFFinancial: Fields<readonly [string, string, string]> = {
  // The vendor misspells this one.
  [MutualfundReportedFinancialKeysEnum.MF_ROLLING_PERF]: ['rollingPerfomance', 'endDate', 'value'],
  [MutualfundReportedFinancialKeysEnum.MF_FLOW]: ['flows', 'endDate', 'value'],
  [MutualfundReportedFinancialKeysEnum.MF_TNA]: ['flows', 'endDate', 'tna'],
  [MutualfundReportedFinancialKeysEnum.MF_TNA_PERCENT]: ['flows', 'endDate', 'percentOfTNA'],
  [MutualfundReportedFinancialKeysEnum.MF_TNA_CHANGE]: ['flows', 'endDate', 'changeInTNA'],
  [MutualfundReportedFinancialKeysEnum.MF_RET]: ['flows', 'endDate', 'returnValue'],
};
