/*
 * Turns the record lists of all column groups into the entries and columns that the picker and new
 * watchlists use. The work happens once, when the module is evaluated.
 */
import { ColumnGroup } from './columnGroups';
import { companyInfoColumns } from './companyInfoColumns';
import {
  ulmDataRecordToUlmDataSourceItem as toItem,
  type UlmDataSourceItem,
  type UlmDataSourceSubItem,
} from './dataSourceItems';
import { estimatesGrowthColumns } from './estimatesGrowthColumns';
import { financialsColumns } from './financialsColumns';
import { historicalGrowthCAGR } from './historicalGrowthCAGR';
import { performanceColumns } from './performanceColumns';
import { priceColumns } from './priceColumns';
import { valuationColumns } from './valuationColumns';

/**
 * The `Record` type makes the compiler demand a list for each group. The order here is also the
 * order of search results, which are flattened from this object.
 */
export const COLUMN_GROUP_META_DATA: Readonly<Record<ColumnGroup, readonly UlmDataSourceItem[]>> = {
  [ColumnGroup.COMPANY_INFO]: companyInfoColumns.map(toItem),
  [ColumnGroup.PRICE]: priceColumns.map(toItem),
  [ColumnGroup.PERFORMANCE]: performanceColumns.map(toItem),
  [ColumnGroup.VALUATION]: valuationColumns.map(toItem),
  [ColumnGroup.FINANCIALS]: financialsColumns.map(toItem),
  [ColumnGroup.ESTIMATES_GROWTH]: estimatesGrowthColumns.map(toItem),
  [ColumnGroup.HISTORICAL_GROWTH_CAGR]: historicalGrowthCAGR.map(toItem),
};

/**
 * Flat list for looking up the initial columns by data key. Each key named there has to exist in
 * some group, because the lookup takes its result as found.
 */
const columns = Object.values(COLUMN_GROUP_META_DATA)
  .flat()
  .flatMap(({ subItems }) => subItems);

/** The columns of a new watchlist, in their order. */
export const INITIAL_WATCHLIST_COLUMNS_CONFIG: readonly UlmDataSourceSubItem[] = [
  'nextReportDate',
  'lastPrice',
  'today-change-pct',
  'chg3mPct_adj',
  '10yCAGR_adj',
  'evs',
  'pe',
].map(wanted => columns.find(({ key }) => key === wanted)!);
