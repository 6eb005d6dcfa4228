/*
 * Expands a table of eight 52-week figures into sixteen column records. Each row is read twice,
 * once for the figure as quoted and once for its adjusted twin, and both pass through one record
 * builder that holds the shared categories. The row's name is the link to the data keys, so the
 * table holds no key itself.
 */
import { ValueFormatTemplates as Format } from '../../keys/ValueFormatTemplates';
import { RangeStatsDataKey } from '../../registry/RangeStatsDataKey';
import {
  ALL_CATEGORIES_LIST,
  UlmDataSubCategory as SubCategory,
  UlmDataCategory,
} from '../categories';
import { createRecordBuilder, onlyColumn } from '../recordBuilders';
import { LdeCellType as Cell } from '../tableCells';
import type { UlmDataRecord, ValueFormat } from '../UlmDataRecord';

/**
 * Two sides and four figures make eight names. The type rejects a misspelt name, but does not
 * notice a missing or repeated row.
 */
type Name = `${'HIGH' | 'LOW'}_52W_${'VALUE' | 'DATE' | 'DIFFERENCE' | 'DIFFERENCE_PCT'}`;
/**
 * The order of the tuple matters, since the rows are destructured by position below. Dates carry a
 * null format and rely on their cell type.
 */
type Row = readonly [
  name: Name,
  label: string,
  shortLabel: string,
  valueFormat: ValueFormat | null,
  cellType: Cell,
  isPopular: boolean,
];

// prettier-ignore
const rows: readonly Row[] = [
  ['HIGH_52W_VALUE', '52-Week High', '52W High', Format.price2D, Cell.VALUE_PRICE_CELL, true],
  ['HIGH_52W_DATE', '52-Week High Date', '52W High Date', null, Cell.VALUE_DATE_CELL, false],
  ['HIGH_52W_DIFFERENCE', 'Below 52-Week High Difference', 'Below 52W High +/-', Format.price2D, Cell.VALUE_CHG_CELL, false],
  ['HIGH_52W_DIFFERENCE_PCT', 'Below 52-Week High %', 'Below 52W High %', Format.percentage2D_adj, Cell.VALUE_CHG_PCT_CELL, true],
  ['LOW_52W_VALUE', '52-Week Low', '52W Low', Format.price2D, Cell.VALUE_PRICE_CELL, true],
  ['LOW_52W_DATE', '52-Week Low Date', '52W Low Date', null, Cell.VALUE_DATE_CELL, false],
  ['LOW_52W_DIFFERENCE', 'Above 52-Week Low Difference', 'Above 52W Low +/-', Format.price2D, Cell.VALUE_CHG_CELL, false],
  ['LOW_52W_DIFFERENCE_PCT', 'Above 52-Week Low %', 'Above 52W Low %', Format.percentage2D_adj, Cell.VALUE_CHG_PCT_CELL, true],
];

const record = createRecordBuilder({
  category: UlmDataCategory.MARKET_DATA,
  subCategory: SubCategory.PRICE_PERFORMANCE,
  availableAssetCategories: ALL_CATEGORIES_LIST,
  searchKeywords: [],
});

/** The 52-week range among the price records: each figure as quoted, then adjusted. */
export const rangeStatsDataRecords: readonly UlmDataRecord[] = rows.flatMap(
  ([name, label, shortLabel, valueFormat, cellType, isPopular]) => {
    // The same key identifies the record and names its column, so the two cannot drift apart.
    const variant = (key: string, ending = '', shortEnding = '') =>
      record(
        key,
        label + ending,
        shortLabel + shortEnding,
        onlyColumn(key, valueFormat, cellType),
        { isPopular },
      );
    // HIGH_52W_DATE also reads HIGH_52W_DATE_ADJ, so a new name needs both members in
    // RangeStatsDataKey. flatMap keeps each pair side by side.
    return [
      variant(RangeStatsDataKey[name]),
      variant(RangeStatsDataKey[`${name}_ADJ`], ', Adjusted', ', Adj'),
    ];
  },
);
