import { formatDate } from '../../../core/dates/dates';
import { LdeCellType } from '../../../data/records/tableCells';
import type { DetailViewCellItem } from './cellItem';
import { isCurrencyMeasure } from './cellKinds';
import { CURRENCY_SYMBOLS } from './currencySymbols';
import { getLDECellFormatSpecifier } from './formatSpecifiers';
import { formatValue } from './formatValue';

export const DETAIL_VIEW_CELL_NO_DATA_VALUE = '-';

export const getCellDate = ({ date }: DetailViewCellItem) =>
  date instanceof Date ? date.getTime() : date;

/** Puts the currency's symbol before an amount in millions or billions, and before its minus. */
export const withCurrency = ({ formattingMeta }: DetailViewCellItem, text: string) =>
  text && formattingMeta?.currency && isCurrencyMeasure(formattingMeta.formatValue)
    ? (CURRENCY_SYMBOLS[formattingMeta.currency]?.symbol ?? '') + text
    : text;

/** What a cell reads. */
export const getCellValue = (item: DetailViewCellItem, isText: boolean): string => {
  const { value, formattingMeta } = item;
  if (typeof value !== 'number' && !value) return DETAIL_VIEW_CELL_NO_DATA_VALUE;
  if (formattingMeta?.cellFormat === LdeCellType.REPORT_DATE_CELL) {
    return formatDate(getCellDate(item), 'MMM DD, YYYY') || DETAIL_VIEW_CELL_NO_DATA_VALUE;
  }
  if (typeof value === 'number' && !Number.isFinite(value)) return DETAIL_VIEW_CELL_NO_DATA_VALUE;
  if (isText) return String(value);
  const unit = formattingMeta?.formatValue ?? '';
  const specifier = getLDECellFormatSpecifier(formattingMeta?.cellFormat, unit);
  const { label, postfix } = formatValue(specifier, value, formattingMeta?.category, unit);
  return withCurrency(item, label + postfix);
};
