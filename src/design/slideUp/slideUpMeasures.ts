/** The grab handle above a sheet. */
export const SLIDER_WIDTH = 54;
export const SLIDER_HEIGHT = 6;
export const SLIDER_MARGIN = 8;
/** What a full-height sheet leaves free above itself. */
export const SLIDER_FULL_HEIGHT = 22;
export const HEADER_HEIGHT = 64;
export const HEADER_PADDING = 16;
export const HEADER_FULL_HEIGHT = HEADER_HEIGHT + 2 * HEADER_PADDING;
