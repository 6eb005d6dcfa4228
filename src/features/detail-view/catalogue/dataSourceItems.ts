import type { UlmDataCategory, UlmDataSubCategory } from '../../../data/records/categories';
import type { LdeCellType } from '../../../data/records/tableCells';
import type { UlmDataRecord } from '../../../data/records/UlmDataRecord';

/** A column. The device stores it as JSON, so what it lacks is null, never undefined. */
export interface UlmDataSourceSubItem {
  /** The key of its entry in the catalogue. */
  readonly parentId: string;
  readonly periodLabel: string | null;
  readonly label: string;
  /** The data key. It tells the columns of a watchlist apart. */
  readonly key: string;
  /** A sample text of `ValueFormatTemplates`. */
  readonly valueFormat: string | null;
  readonly cellFormat: LdeCellType;
}

/** An entry of the catalogue, with a column for each of its periods. */
export interface UlmDataSourceItem {
  readonly id: string;
  /** The key of its first column. */
  readonly key: string;
  readonly category: UlmDataCategory;
  readonly subCategory?: UlmDataSubCategory;
  readonly label: string;
  /** The text in which a search looks. */
  readonly keywords: string;
  readonly subItems: readonly UlmDataSourceSubItem[];
}

/** What a row of the column picker stands for. */
export type UlmDataSourceEntry = UlmDataSourceItem | UlmDataSourceSubItem;

export const getIsUlmDataSourceItem = (entry: UlmDataSourceEntry): entry is UlmDataSourceItem =>
  'subItems' in entry;

/** Takes a record whose period options all have a table part. */
export const ulmDataRecordToUlmDataSourceItem = ({
  favoriteId,
  category,
  subCategory,
  labels: { label, shortLabel, yLabel, searchKeywords },
  periodOptions,
}: UlmDataRecord): UlmDataSourceItem => {
  const key = periodOptions[0].table!.resourceKey;
  return {
    id: favoriteId,
    key,
    category,
    subCategory,
    label,
    keywords: searchKeywords
      ? [...searchKeywords, label, shortLabel, yLabel].filter(Boolean).join(' ')
      : label,
    subItems: periodOptions.map(({ periodLabels, valueFormat, table }) => ({
      parentId: key,
      periodLabel: periodLabels?.periodShortLabel || null,
      label: shortLabel || label,
      key: table!.resourceKey,
      valueFormat,
      cellFormat: table!.cellType,
    })),
  };
};

/** The periods of an entry that are among the columns, such as "3M, 1Y". */
export const getUlmDataSourceItemSelectedSubItemsLabels = (
  entry: UlmDataSourceEntry,
  columns: readonly UlmDataSourceSubItem[],
) =>
  getIsUlmDataSourceItem(entry)
    ? columns
        .filter(({ parentId }) => parentId === entry.key)
        .map(({ periodLabel }) => periodLabel)
        .join(', ')
    : undefined;
