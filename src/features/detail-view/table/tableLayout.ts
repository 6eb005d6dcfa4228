import { DETAIL_VIEW_CELL_HEIGHT as ROW } from '../cells/cellSizes';
import type { DetailViewSection } from './shapeSections';

export const SECTION_HEADER_HEIGHT = 36;
export const EMPTY_SECTION_HEIGHT = 52;

/** The drawn rows follow the scrolling in steps of this height. */
export const SCROLL_STEP = 5 * ROW;
const MAX_MARGIN = 20 * ROW;

const getRowCount = ({ isCollapsed, columns }: DetailViewSection) =>
  isCollapsed ? 0 : (columns[0]?.data.length ?? 0);

export const showsEmptyNotice = ({ isCollapsed, columns }: DetailViewSection) =>
  !isCollapsed && columns.length === 0;

/**
 * Where each section begins, and which of its rows are drawn: those in view and up to a screen
 * above and below. All heights are fixed, so nothing is measured.
 */
export const layOutSections = (
  sections: readonly DetailViewSection[],
  /** The vertical offset in whole steps, rounded down. */
  step: number,
  viewHeight: number,
) => {
  let height = 0;
  const placed = sections.map(section => {
    const top = height;
    const rowCount = getRowCount(section);
    height += SECTION_HEADER_HEIGHT;
    height += showsEmptyNotice(section) ? EMPTY_SECTION_HEIGHT : rowCount * ROW;
    return { section, top, rowCount };
  });
  // When the table has shrunk, the list may not have told its new offset yet.
  const offset = Math.max(0, Math.min(step * SCROLL_STEP, height - viewHeight));
  // The true offset lies up to one step further down.
  const margin = Math.max(0, Math.min(viewHeight, MAX_MARGIN) - SCROLL_STEP);
  const from = offset - margin;
  const to = offset + SCROLL_STEP + viewHeight + margin;
  return placed.map(({ section, top, rowCount }) => {
    const toRow = (y: number) =>
      Math.max(0, Math.min((y - top - SECTION_HEADER_HEIGHT) / ROW, rowCount));
    return { section, top, rowCount, start: Math.floor(toRow(from)), end: Math.ceil(toRow(to)) };
  });
};
