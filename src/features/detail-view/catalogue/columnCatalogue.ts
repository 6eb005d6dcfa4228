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

export const COLUMN_GROUP_META_DATA: Readonly<Record<ColumnGroup, readonly UlmDataSourceItem[]>> = {
  [ColumnGroup.COMPANY_INFO]: companyInfoColumns.map(toItem),
  [ColumnGroup.PRICE]: priceColumns.map(toItem),
  [ColumnGroup.PERFORMANCE]: performanceColumns.map(toItem),
  [ColumnGroup.VALUATION]: valuationColumns.map(toItem),
  [ColumnGroup.FINANCIALS]: financialsColumns.map(toItem),
  [ColumnGroup.ESTIMATES_GROWTH]: estimatesGrowthColumns.map(toItem),
  [ColumnGroup.HISTORICAL_GROWTH_CAGR]: historicalGrowthCAGR.map(toItem),
};

const columnAt = (group: ColumnGroup, item: number, period: number) =>
  COLUMN_GROUP_META_DATA[group][item].subItems[period];

export const INITIAL_WATCHLIST_COLUMNS_CONFIG: readonly UlmDataSourceSubItem[] = [
  columnAt(ColumnGroup.COMPANY_INFO, 3, 0), // Next Earnings
  columnAt(ColumnGroup.PRICE, 0, 0), // Last Price
  columnAt(ColumnGroup.PRICE, 1, 0), // 1-Day %
  columnAt(ColumnGroup.PERFORMANCE, 1, 4), // Total Return (3M)
  columnAt(ColumnGroup.PERFORMANCE, 3, 2), // Tot. Return %, Annual (10Y)
  columnAt(ColumnGroup.VALUATION, 4, 1), // EV/Sales (NTM)
  columnAt(ColumnGroup.VALUATION, 0, 1), // P/E (NTM)
];
