import type { ValueOf } from '../../../core/model/types';
import type { EquityReportedFinancialKeysEnum } from '../../keys/EquityReportedFinancialKeysEnum';
import { finacialKeyToDataItemIdMapping } from '../../vendor/financialItemIds';
import { COMPANY_CATEGORIES, UlmDataCategory, type UlmDataSubCategory } from '../categories';
import { type AxisGroupCategory, generateGFCommand } from '../graphTypes';
import { createRecordBuilder, type RecordTraits } from '../recordBuilders';
import type { UlmDataRecord, ValueFormat } from '../UlmDataRecord';
import {
  createFinancialPeriodOptions,
  type FinancialPeriodOptionsParams,
} from './financialPeriodOptions';

/** One reported figure of a company. */
export interface FinancialStatementItem {
  readonly label: string;
  readonly shortLabel?: string;
  readonly yLabel?: string;
  readonly dataItemId?: number;
  /** Becomes the favourite id, so it never changes. Not always the one of `reportedFinancial`. */
  readonly mnemonic?: string;
  readonly apiDataKey: ValueOf<typeof EquityReportedFinancialKeysEnum>;
  readonly valueFormat: ValueFormat;
  readonly axisGroupCategory?: AxisGroupCategory;
  readonly isPopular?: boolean;
}

/** Without an axis group a figure is charted among the amounts. */
export type StatementUnit = Pick<FinancialStatementItem, 'valueFormat' | 'axisGroupCategory'>;

export type StatementRow = readonly [
  label: string,
  mnemonic: string | null,
  key: FinancialStatementItem['apiDataKey'],
  own?: Partial<
    StatementUnit & Pick<FinancialStatementItem, 'shortLabel' | 'yLabel' | 'isPopular'>
  >,
];

export const toStatementItem = (
  [label, mnemonic, apiDataKey, own]: StatementRow,
  usual: StatementUnit,
): FinancialStatementItem => ({
  label,
  ...(mnemonic && { mnemonic }),
  apiDataKey,
  dataItemId: finacialKeyToDataItemIdMapping[apiDataKey],
  ...usual,
  ...own,
});

export const getOptionParams = ({
  apiDataKey,
  dataItemId,
  valueFormat,
  axisGroupCategory,
}: FinancialStatementItem): FinancialPeriodOptionsParams => ({
  resourceBaseKey: apiDataKey,
  key: apiDataKey,
  dataItemId,
  valueFormat,
  axisGroupCategory,
});

export const financialsRecord = createRecordBuilder({
  category: UlmDataCategory.FINANCIALS,
  availableAssetCategories: COMPANY_CATEGORIES,
});

export const createStatementRecord = (
  item: FinancialStatementItem,
  traits: RecordTraits,
  createOptions = createFinancialPeriodOptions,
): UlmDataRecord =>
  financialsRecord(
    item.mnemonic || generateGFCommand(item.apiDataKey),
    item.label,
    item.shortLabel,
    createOptions(getOptionParams(item)),
    { ...traits, yLabel: item.yLabel },
  );

export const createStatementRecords = (
  items: readonly FinancialStatementItem[],
  subCategory: UlmDataSubCategory,
): UlmDataRecord[] =>
  items.map(item =>
    createStatementRecord(item, { subCategory, isPopular: item.isPopular ?? false }),
  );
