export type { OverviewReader, TableStore, UITableViewEntry } from './createTableView';
export { TableHeaderView } from './table/TableHeaderView';

export { UIDividendsTableView } from './equity/dividends';
export { UIKeyStatsTableView } from './equity/keyStats';
export { UIW52RangeTableView } from './equity/w52Range';

export { UIETFClassificationTableView } from './etf/etfClassification';
export { UIETFFeesAndExpensesTableView } from './etf/etfFeesAndExpenses';
export { UIETFFundFlowTableView } from './etf/etfFundFlows';
export { UIETFInformationTableView } from './etf/etfInformation';
export { UIETFKeyStatsTableView } from './etf/etfKeyStats';
export { UIETFProfileTableView } from './etf/etfProfile';
export { type KnownHolding, UIETFTop10TableView } from './etf/etfTop10';

export { UITickersListTableView } from './tickers/tickersList';
