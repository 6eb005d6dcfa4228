/* Fixed measures that screens and tables share, in points. */

export const SIDE_PADDING = 8;
export const CONTAINER_PADDING_HORIZONTAL = 10;
export const BLOCK_MARGIN = 8;
export const BLOCK_MARGIN_VERTICAL = 10;
export const BUTTON_HEIGHT = 44;
export const TABLE_BOTTOM_PADDING = 12;
export const LOADING_DEFAULT_HEIGHT = 120;
export const ANALYST_RATING_BLOCK_WIDTH = 116;
export const RANGE_HEIGHT = 70;
export const MARKET_CHART_HEIGHT = 240;
/** How far from the top edge a swipe that closes a slide-up screen may start. */
export const DEFAULT_SLIDE_UP_VERTICAL = 135;
/** The opacity of the overlay behind a fully open slide-up screen. */
export const MODAL_OPACITY_LEVEL = 0.75;
/** The width of one icon button at the side of the top bar; its side group is twice as wide. */
export const TOP_NAV_SIDE_WIDTH = 34;
export const TOP_NAV_INNER_CONTAINER_HEIGHT = 40;
