import type { Category } from '../../../core/model/category';
import { LdeAlignment } from '../../../core/model/dataModel';
import { ValueFormatTemplates } from '../../keys/ValueFormatTemplates';
import { UlmDataCategory, type UlmDataSubCategory } from '../categories';
import { createRecordBuilder, onlyColumn } from '../recordBuilders';
import { LdeCellType } from '../tableCells';
import type { UlmDataRecord, ValueFormat } from '../UlmDataRecord';

/** One fact about a fund. */
export interface FundMetaItem {
  readonly key: string;
  readonly label: string;
  readonly shortLabel: string;
  /** A plain text has none. */
  readonly valueFormat?: ValueFormat;
  readonly cellType?: LdeCellType;
  readonly isTextColored?: boolean;
}

export const fact = (
  key: string,
  label: string,
  shortLabel: string,
  valueFormat?: ValueFormat,
): FundMetaItem => ({ key, label, shortLabel, ...(valueFormat && { valueFormat }) });

/** By code unit, so that the order is the same in every language: "IPO" comes before "Inception". */
export const getUlmRecordsOrderByLabel = <T extends { readonly label: string }>(
  rows: readonly T[],
): T[] => [...rows].sort((a, b) => Number(a.label > b.label) - Number(a.label < b.label));

export const getCellTypeByValueFormat = (valueFormat?: ValueFormat): LdeCellType => {
  if (!valueFormat) return LdeCellType.STRING_DEFAULT_CELL;
  return valueFormat === ValueFormatTemplates.date
    ? LdeCellType.VALUE_DATE_CELL
    : LdeCellType.VALUE_CIQ_CELL;
};

export const createFundMetaRecords = (
  items: readonly FundMetaItem[],
  subCategory: UlmDataSubCategory,
  availableAssetCategories: readonly Category[],
): UlmDataRecord[] => {
  const record = createRecordBuilder({
    category: UlmDataCategory.ASSET_SPECIFIC,
    subCategory,
    availableAssetCategories,
  });
  return items.map(({ key, label, shortLabel, valueFormat, cellType, isTextColored }) =>
    record(
      key,
      label,
      shortLabel,
      onlyColumn(
        key,
        valueFormat ?? ValueFormatTemplates.string,
        cellType ?? getCellTypeByValueFormat(valueFormat),
        {
          alignment: valueFormat ? LdeAlignment.RIGHT : LdeAlignment.LEFT,
          ...(isTextColored && { isTextColored }),
        },
      ),
    ),
  );
};
