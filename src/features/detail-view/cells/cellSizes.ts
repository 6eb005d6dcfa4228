import { CommonDataKey } from '../../../data/keys/CommonDataKey';
import { lastingStyle } from '../../../design/lastingStyle';
import { FONT_SIZES } from '../../../design/tokens/sizes';
import { isCurrencyMeasure, isTextCell } from './cellKinds';

export const DETAIL_VIEW_CELL_WIDTH = 90;
export const DETAIL_VIEW_CELL_WITH_STRING_WIDTH = 110;
export const DETAIL_VIEW_CELL_WITH_NAME_WIDTH = 220;
export const DETAIL_VIEW_CELL_WITH_SECTOR_WIDTH = 180;
/** With the line below. */
export const DETAIL_VIEW_CELL_HEIGHT = 40;
export const DETAIL_VIEW_CELL_BORDER_BOTTOM_WIDTH = 1;
export const DETAIL_VIEW_CELL_SKELETON_HEIGHT = 16;
/** Between a text and the edge to which it is aligned. */
export const DETAIL_VIEW_CELL_PADDING = 8;

const fixedWidth = (width: number) => lastingStyle({ minWidth: width, maxWidth: width });

const ORDINARY = fixedWidth(DETAIL_VIEW_CELL_WIDTH);
const WIDE = fixedWidth(DETAIL_VIEW_CELL_WITH_STRING_WIDTH);
const NAME = fixedWidth(DETAIL_VIEW_CELL_WITH_NAME_WIDTH);
const SECTOR = fixedWidth(DETAIL_VIEW_CELL_WITH_SECTOR_WIDTH);

/** The width of a column, for its cells and its header. One width is always the same object. */
export const getDetailViewCellWidthStyle = (
  cellType: string | undefined,
  columnKey: string,
  valueFormat?: string | null,
) => {
  if (columnKey === CommonDataKey.NAME) return NAME;
  if (columnKey === CommonDataKey.SECTOR) return SECTOR;
  if (columnKey === CommonDataKey.TICKER) return ORDINARY;
  return isTextCell(cellType) || isCurrencyMeasure(valueFormat) ? WIDE : ORDINARY;
};

/** Of the characters of a long number on average, in font sizes. */
const CHARACTER_WIDTH = 0.6;
const MIN_FONT_SIZE = 8;

/** A smaller font for a number that would lose its end and its unit, such as millions of yen. */
export const getFittingFontSize = (text: string, cellWidth: number) => {
  const size = Math.floor((cellWidth - DETAIL_VIEW_CELL_PADDING) / (text.length * CHARACTER_WIDTH));
  return size < FONT_SIZES.S ? Math.max(size, MIN_FONT_SIZE) : undefined;
};
