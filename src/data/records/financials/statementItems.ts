import type { ValueOf } from '../../../core/types';
import type { EquityReportedFinancialKeysEnum } from '../../keys/EquityReportedFinancialKeysEnum';
import { ValueFormatTemplates } from '../../keys/ValueFormatTemplates';
import { finacialKeyToDataItemIdMapping } from '../../vendor/financialItemIds';
import { COMPANY_CATEGORIES, UlmDataCategory, type UlmDataSubCategory } from '../categories';
import { AxisGroupCategory, generateGFCommand } from '../graphTypes';
import { createRecordBuilder } from '../recordBuilders';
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

/** How the values of a figure are written, and with which others they share a chart's axis. */
export type StatementUnit = Pick<FinancialStatementItem, 'valueFormat' | 'axisGroupCategory'>;

export const unit = (
  valueFormat: ValueFormat,
  axisGroupCategory: AxisGroupCategory,
): StatementUnit => ({ valueFormat, axisGroupCategory });

export const AMOUNT = unit(ValueFormatTemplates.currency, AxisGroupCategory.FINANCIALS);
export const PER_SHARE = unit(ValueFormatTemplates.price2D, AxisGroupCategory.PRICE);
export const PERCENT = unit(ValueFormatTemplates.percentage2D, AxisGroupCategory.YIELDS);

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

export const getStatementFavoriteId = ({ mnemonic, apiDataKey }: FinancialStatementItem) =>
  mnemonic || generateGFCommand(apiDataKey);

export const financialsRecord = createRecordBuilder({
  category: UlmDataCategory.FINANCIALS,
  availableAssetCategories: COMPANY_CATEGORIES,
});

export const createStatementRecords = (
  items: readonly FinancialStatementItem[],
  subCategory: UlmDataSubCategory,
): UlmDataRecord[] =>
  items.map(item =>
    financialsRecord(
      getStatementFavoriteId(item),
      item.label,
      item.shortLabel,
      createFinancialPeriodOptions(getOptionParams(item)),
      {
        subCategory,
        isPopular: item.isPopular ?? false,
        yLabel: item.yLabel,
      },
    ),
  );
