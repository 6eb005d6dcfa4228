export { UIDisplayValue } from './cells/UIDisplayValue';
export { TABLES_NO_VALUE } from './cellValue';
export type { OverviewReader, TableStore, UITableViewEntry } from './createTableView';
export { TableHeaderView } from './table/TableHeaderView';

export { UIAnalystPriceTargetTableView } from './equity/analystPriceTarget';
export { UICapitalStructureTableView } from './equity/capitalStructure';
export { UICompanyProfileTableView } from './equity/companyProfile';
export { UIDividendsTableView } from './equity/dividends';
export { UIEstimatedValuationsTableView } from './equity/estimatedValuation';
export { UIKeyFinancialsAndGrowthTableView } from './equity/keyFinancialsAndGrowth';
export { UIKeyStatsTableView } from './equity/keyStats';
export { UIUpcomingEarningsTableView } from './equity/upcomingEarnings';
export { UIValuationMetricsTableView } from './equity/valuationMetrics';
export { UIW52RangeTableView } from './equity/w52Range';

export { UIETFClassificationTableView } from './etf/etfClassification';
export { UIETFFeesAndExpensesTableView } from './etf/etfFeesAndExpenses';
export { UIETFFundFlowTableView } from './etf/etfFundFlows';
export { UIETFInformationTableView } from './etf/etfInformation';
export { UIETFKeyStatsTableView } from './etf/etfKeyStats';
export { UIETFProfileTableView } from './etf/etfProfile';
export { type KnownHolding, UIETFTop10TableView } from './etf/etfTop10';

export { UIMFClassificationTableView } from './fund/mfClassification';
export { UIMFFeesAndExpensesTableView } from './fund/mfFeesAndExpenses';
export { UIMFKeyStatsTableView } from './fund/mfKeyStats';
export { UIMFPortfolioCharTableView } from './fund/mfPortfolioChar';
export { UIMFProfileTableView } from './fund/mfProfile';
export { UIMFProfileRSCTableView } from './fund/mfRelatedShareClasses';

export { UITickersListTableView } from './tickers/tickersList';
