import { weakMapMemoize } from 'reselect';
import { isLive } from '../../../core/dates/dates';
import { CommonDataKey } from '../../../data/keys/CommonDataKey';
import { ValueFormatTemplates } from '../../../data/keys/ValueFormatTemplates';
import type { AppTheme } from '../../../design/theme/themes';
import { TextTheme } from '../../../design/tokens/tokens';
import type { DetailViewCellItem } from './cellItem';
import { isTextCell } from './cellKinds';
import { getDetailViewCellWidthStyle, getFittingFontSize } from './cellSizes';
import { DETAIL_VIEW_CELL_NO_DATA_VALUE, getCellDate, getCellValue } from './getCellValue';

/** A quote younger than this counts as live, in milliseconds. */
export const ULM_DATA_DELAYED_OFFSET = 14 * 60 * 1000;

/** The whole number is zero: 10.00 is not. */
const ZERO = /(^|[^\d,])0\.00+(?!\d)/;

export const getCellTextTheme = (text: string) =>
  text.includes('\u2212') ? TextTheme.MarketDown : TextTheme.MarketUp;

/** What a cell draws. Worked out when it is first asked for, so never for rows far off the screen. */
export const getCellLook = weakMapMemoize((item: DetailViewCellItem) => {
  const { cellFormat, formatValue } = item.formattingMeta ?? {};
  const isText = isTextCell(cellFormat);
  const text = getCellValue(item, isText);
  const isEmpty = text === DETAIL_VIEW_CELL_NO_DATA_VALUE;
  const isChange = !!item.chg || formatValue === ValueFormatTemplates.percentage2D_adj;
  const hasDot = item.column === CommonDataKey.TICKER && !isEmpty;
  const width = getDetailViewCellWidthStyle(cellFormat, item.column, formatValue);
  const fittingSize = getFittingFontSize(text, width.maxWidth);
  return {
    text,
    textTheme:
      isChange && !isEmpty && !ZERO.test(text) ? getCellTextTheme(text) : TextTheme.Primary,
    isAtStart: isText && (!isEmpty || !!item.isLoading),
    width,
    fontSize: isText ? undefined : fittingSize,
    /** Long words may lose their end, a number or a date must not. */
    staysWhole: !isText || !fittingSize,
    hasDot,
    isLive: hasDot && isLive(getCellDate(item), ULM_DATA_DELAYED_OFFSET),
  };
});

export const getTickerMarketStateIconColor = (item: DetailViewCellItem, { colors }: AppTheme) =>
  colors[getCellLook(item).isLive ? 'market-color-open-up' : 'text-placeholder'];

/** Whether a cell that shows one item can stay as it is for the other. */
export const isDrawnAlike = (a: DetailViewCellItem, b: DetailViewCellItem) => {
  if (a === b) return true;
  if (a.tickerId !== b.tickerId || a.column !== b.column) return false;
  if (a.isLoading !== b.isLoading || a.caption !== b.caption) return false;
  const one = getCellLook(a);
  const other = getCellLook(b);
  return (
    one.text === other.text &&
    one.textTheme === other.textTheme &&
    one.isAtStart === other.isAtStart &&
    one.width === other.width &&
    one.isLive === other.isLive
  );
};
