export type { OverviewReader, TableStore, UITableViewEntry } from './createTableView';
export { TableHeaderView } from './table/TableHeaderView';

export { UIDividendsTableView } from './equity/dividends';
export { UIKeyStatsTableView } from './equity/keyStats';
