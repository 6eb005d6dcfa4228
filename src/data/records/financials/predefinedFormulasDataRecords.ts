/*
 * Builds records for figures computed by formula, such as free cash flow and debt with or without
 * leases. Three small helpers choose the periods and unit of a figure, and each record names the
 * one that fits. A figure uses a single key for both its table columns and its chart.
 */
import { PredefinedFormulaKeysEnum as Key } from '../../keys/PredefinedFormulaKeysEnum';
import { SHARE_CATEGORIES, UlmDataCategory, UlmDataSubCategory } from '../categories';
import { createRecordBuilder } from '../recordBuilders';
import { UlmDataFavoriteId as Id } from '../UlmDataFavoriteId';
import type { UlmDataRecord } from '../UlmDataRecord';
import { PER_SHARE } from '../units';
import {
  createFinancialPeriodOptions,
  createFinancialQuaterlyAndAnnualPeriodOptions,
} from './financialPeriodOptions';

/**
 * Passing no format or axis gives money on the financials axis, for the last twelve months, the
 * quarter and the year.
 */
const amount = (key: string) => createFinancialPeriodOptions({ resourceBaseKey: key, key });

/**
 * The same three periods as an amount; PER_SHARE is spread in to replace the default unit.
 */
const perShare = (key: string) =>
  createFinancialPeriodOptions({ resourceBaseKey: key, key, ...PER_SHARE });

/**
 * Debt is a balance at one date, not a sum over time, so only the quarter and the year are
 * offered.
 */
const debt = (key: string) =>
  createFinancialQuaterlyAndAnnualPeriodOptions({ resourceBaseKey: key, key });

/**
 * The subcategory is left to each record, as the figures come from three different statements.
 * Search keywords are given by record too, and Short Term Debt passes none.
 */
const record = createRecordBuilder({
  category: UlmDataCategory.FINANCIALS,
  availableAssetCategories: SHARE_CATEGORIES,
});
const { BALANCE_SHEET, CASH_FLOW, INCOME_STATEMENT } = UlmDataSubCategory;

/** Figures that the data engine computes from reported ones. */
// prettier-ignore
export const predefinedFormulasDataRecords: readonly UlmDataRecord[] = [
  record(Id.FCF, 'Free Cash Flow', 'FCF', amount(Key.FCF_VALUE), { subCategory: CASH_FLOW, isPopular: true, yLabel: 'FCF', searchKeywords: ['Free', 'Cash', 'flow', 'fcf', 'free cash flow'] }),
  record(Id.FCF_SHARE, 'Free Cash Flow per Share', 'FCF / Share', perShare(Key.FCF_SHARE), { subCategory: CASH_FLOW, isPopular: true, yLabel: 'FCF / Shr', searchKeywords: ['Free', 'Cash', 'flow', 'fcf', 'free cash flow per share', 'per share', 'share'] }),
  record(Id.GP_SHARE, 'Gross Profit per Share', 'GP / Share', perShare(Key.GP_SHARE), { subCategory: INCOME_STATEMENT, yLabel: 'GP / Shr', searchKeywords: ['gross profit per share', 'per share', 'share', 'gross loss', 'gp'] }),
  record(Id.TOTAL_DEBT_EX_LEASES, 'Total Debt (ex Leases)', 'Debt ex Leases', debt(Key.TOTAL_DEBT_EX_LEASES), { subCategory: BALANCE_SHEET, yLabel: 'Debt xLeases', searchKeywords: ['total debt', 'ex', 'leases', 'lease', 'capital leases'] }),
  record(Id.LT_DEBT_INCLUDING_LEASES, 'Long Term Debt (including Leases)', 'LT Debt incl Leases', debt(Key.LT_DEBT_INCLUDING_LEASES), { subCategory: BALANCE_SHEET, yLabel: 'LT Debt + Leases', searchKeywords: ['total long term debt', 'including', 'leases', 'lease', 'capital leases', 'lt', 'long', 'term'] }),
  record(Id.ST_DEBT_INCLUDING_LEASES, 'Short Term Debt (including Leases)', 'ST Debt incl Leases', debt(Key.ST_DEBT_INCLUDING_LEASES), { subCategory: BALANCE_SHEET, yLabel: 'ST Debt + Leases', searchKeywords: ['total Short Term debt', 'including', 'leases', 'lease', 'capital leases', 'lt', 'short', 'term'] }),
  record(Id.ST_DEBT, 'Short Term Debt', 'ST Debt', debt(Key.SHORT_DEBT), { subCategory: BALANCE_SHEET, yLabel: 'ST Debt' }),
];
