/*
 * Describes the columns of the financials group: income statement figures, free cash flow and
 * ratios. Three builders fix the category data, and `periods` gives each record its set of
 * reporting periods from one financial key. The catalogue turns each period into a column of its
 * own.
 */
import { EquityReportedFinancialKeysEnum as FinancialKey } from '../../../data/keys/EquityReportedFinancialKeysEnum';
import { PredefinedFormulaKeysEnum } from '../../../data/keys/PredefinedFormulaKeysEnum';
import { ValueFormatTemplates as Format } from '../../../data/keys/ValueFormatTemplates';
import {
  COMPANY_CATEGORIES,
  SHARE_CATEGORIES,
  UlmDataSubCategory as SubCategory,
  UlmDataCategory,
} from '../../../data/records/categories';
import { createFinancialPeriodOptions } from '../../../data/records/financials/financialPeriodOptions';
import { createRecordBuilder } from '../../../data/records/recordBuilders';
import { UlmDataFavoriteId as Id } from '../../../data/records/UlmDataFavoriteId';
import type { UlmDataRecord } from '../../../data/records/UlmDataRecord';
import { text } from './columnTexts';

const income = createRecordBuilder({
  category: UlmDataCategory.FINANCIALS,
  subCategory: SubCategory.INCOME_STATEMENT,
  availableAssetCategories: COMPANY_CATEGORIES,
});
/**
 * Free cash flow is offered for `SHARE_CATEGORIES`, while the income and ratio records use
 * `COMPANY_CATEGORIES`.
 */
const cashFlow = createRecordBuilder({
  category: UlmDataCategory.FINANCIALS,
  subCategory: SubCategory.CASH_FLOW,
  availableAssetCategories: SHARE_CATEGORIES,
});
const ratio = createRecordBuilder({
  category: UlmDataCategory.FINANCIALS,
  subCategory: SubCategory.RATIOS,
  availableAssetCategories: COMPANY_CATEGORIES,
});

/**
 * The same key serves as the base of the resource keys and as the record's own key, so callers
 * name it once.
 */
const periods = (key: string, valueFormat: string) =>
  createFinancialPeriodOptions({ resourceBaseKey: key, key, valueFormat });

/**
 * A null short label makes the columns fall back to the long one. Records without `searchKeywords`
 * are searched by their long label alone: "roe" finds ROE, but "return" does not. For the same
 * reason the `yLabel` of revenues adds nothing to the search, whereas free cash flow is also found
 * by "cash".
 */
export const financialsColumns: readonly UlmDataRecord[] = [
  income('TOTAL_REV', text('revenues'), null, periods(FinancialKey.R, Format.currency), {
    yLabel: text('revenues'),
    isPopular: true,
  }),
  income('EBITDA', 'EBITDA', null, periods(FinancialKey.EBITDA, Format.currency), {
    isPopular: true,
  }),
  income('EBIT', 'EBIT', null, periods(FinancialKey.EBIT, Format.currency), { isPopular: false }),
  income('OPER_INC', text('operating_income'), null, periods(FinancialKey.OPINC, Format.currency), {
    isPopular: false,
  }),
  income('DILUT_EPS_EXCL', text('diluted_eps'), null, periods(FinancialKey.EPS, Format.price2D), {
    isPopular: false,
  }),
  income('DIV_SHARE', text('div_per_share'), null, periods(FinancialKey.DPS, Format.price2D), {
    isPopular: false,
  }),
  cashFlow(Id.FCF, 'FCF', 'FCF', periods(PredefinedFormulaKeysEnum.FCF_VALUE, Format.currency), {
    isPopular: true,
    searchKeywords: ['Free', 'Cash', 'flow', 'fcf', 'free cash flow'],
  }),
  ratio('RETURN_EQUITY', 'ROE', null, periods(FinancialKey.ROE, Format.percentage2D)),
  ratio('RETURN_CAPITAL_CHP', 'ROC', null, periods(FinancialKey.ROC, Format.percentage2D)),
  ratio('GROSS_MARGIN', text('gross_margin'), null, periods(FinancialKey.GMA, Format.percentage2D)),
  ratio(
    'EBITDA_MARGIN',
    `EBITDA ${text('margin')}`,
    null,
    periods(FinancialKey.EBM, Format.percentage2D),
  ),
  ratio(
    'NI_MARGIN',
    text('net_income_margin'),
    null,
    periods(FinancialKey.NM, Format.percentage2D),
  ),
];
