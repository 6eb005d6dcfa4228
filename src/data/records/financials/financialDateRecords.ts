/*
 * Builds one record for each financial statement, showing the date of its report as a single table
 * column. The shared builder sets the category and assets, and each record adds its own
 * subcategory.
 */
import { LdeAlignment } from '../../../core/model/dataModel';
import { EquityReportedFinancialKeysEnum as Key } from '../../keys/EquityReportedFinancialKeysEnum';
import {
  COMPANY_CATEGORIES,
  UlmDataSubCategory as SubCategory,
  UlmDataCategory,
} from '../categories';
import { createRecordBuilder, onlyColumn } from '../recordBuilders';
import { LdeCellType as Cell, UlmDataTableWidth as Width } from '../tableCells';
import { UlmDataFavoriteId as Id } from '../UlmDataFavoriteId';
import type { UlmDataRecord } from '../UlmDataRecord';

/**
 * A date has no value format, hence the null; the date cell type is given instead, with a wider,
 * left-aligned column.
 */
const reportDate = (key: string) =>
  onlyColumn(key, null, Cell.VALUE_DATE_CELL, {
    width: Width.extended,
    alignment: LdeAlignment.LEFT,
  });

/**
 * The empty keyword list applies to all three records, as none passes its own.
 */
const record = createRecordBuilder({
  category: UlmDataCategory.FINANCIALS,
  availableAssetCategories: COMPANY_CATEGORIES,
  searchKeywords: [],
});

// prettier-ignore
export const financialDateRecords: readonly UlmDataRecord[] = [
  record(Id.INCOME_REPORTED_DATE, 'Income Statement Report Date', null, reportDate(Key.PER), { subCategory: SubCategory.INCOME_STATEMENT }),
  record(Id.BALANCE_SHEET_REPORTED_DATE, 'Balance Sheet Report Date', null, reportDate(Key.PERBS), { subCategory: SubCategory.BALANCE_SHEET }),
  record(Id.CASH_FLOW_REPORTED_DATE, 'Cash Flow Statement Report Date', null, reportDate(Key.PERCF), { subCategory: SubCategory.CASH_FLOW }),
];
