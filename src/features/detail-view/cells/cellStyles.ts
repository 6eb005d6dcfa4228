import { Platform, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import type { ThemeColors } from '../../../design/theme/colors';
import { COMPACT_LINE_HEIGHT_BY_SIZE } from '../../../design/tokens/sizes';
import {
  FONT_SIZES_BY_SIZE,
  FONT_WEIGHTS,
  getTextColor,
  TABULAR_FIGURES,
  TextTheme,
} from '../../../design/tokens/tokens';
import {
  DETAIL_VIEW_CELL_BORDER_BOTTOM_WIDTH,
  DETAIL_VIEW_CELL_HEIGHT,
  DETAIL_VIEW_CELL_PADDING,
  DETAIL_VIEW_CELL_SKELETON_HEIGHT,
  DETAIL_VIEW_CELL_WIDTH,
  DETAIL_VIEW_CELL_WITH_STRING_WIDTH,
} from './cellSizes';

const ROOM = DETAIL_VIEW_CELL_HEIGHT - 2 * DETAIL_VIEW_CELL_BORDER_BOTTOM_WIDTH;

/**
 * Puts a value in the middle of its cell. A line height would, too, but phones count it when they
 * shrink a large text until it fits, and then end at the smallest size.
 */
export const getValuePadding = (fontScale: number) => ({
  paddingVertical: Math.max(0, (ROOM - COMPACT_LINE_HEIGHT_BY_SIZE.S * fontScale) / 2),
});

/** Hundreds of cells are drawn with each batch of quotes: all their styles are ready beforehand. */
export const getStyles = (colors: ThemeColors) => {
  const container = {
    minHeight: DETAIL_VIEW_CELL_HEIGHT,
    maxHeight: DETAIL_VIEW_CELL_HEIGHT,
    borderBottomWidth: DETAIL_VIEW_CELL_BORDER_BOTTOM_WIDTH,
    borderBottomColor: colors['chart-table-gridlines'],
  };
  const row: ViewStyle = { ...container, flexDirection: 'row', alignItems: 'center' };
  const text = (textTheme: TextTheme): TextStyle => ({
    ...FONT_SIZES_BY_SIZE.S,
    ...FONT_WEIGHTS.Regular,
    ...getTextColor(colors, textTheme),
  });
  const value = (textTheme: TextTheme) => ({
    ...text(textTheme),
    ...container,
    ...getValuePadding(1),
    // Android's own paddings come on top.
    ...(Platform.OS === 'android' && { includeFontPadding: false }),
  });
  const bar = (width: number): ViewStyle => ({
    width: width / 2,
    height: DETAIL_VIEW_CELL_SKELETON_HEIGHT,
    borderRadius: 4,
    backgroundColor: colors['primary-subHeader'],
  });
  return StyleSheet.create({
    atStart: { ...row, paddingLeft: DETAIL_VIEW_CELL_PADDING },
    atEnd: { ...row, paddingRight: DETAIL_VIEW_CELL_PADDING, justifyContent: 'flex-end' },
    ticker: {
      ...text(TextTheme.Primary),
      ...FONT_WEIGHTS.Medium,
      flexShrink: 1,
      marginLeft: 4,
    },
    words: { paddingLeft: DETAIL_VIEW_CELL_PADDING, textAlign: 'left' },
    figures: { ...TABULAR_FIGURES, paddingRight: DETAIL_VIEW_CELL_PADDING, textAlign: 'right' },
    [TextTheme.Primary]: value(TextTheme.Primary),
    [TextTheme.MarketUp]: value(TextTheme.MarketUp),
    [TextTheme.MarketDown]: value(TextTheme.MarketDown),
    textBar: bar(DETAIL_VIEW_CELL_WITH_STRING_WIDTH),
    numberBar: bar(DETAIL_VIEW_CELL_WIDTH),
    rowUnderline: {
      position: 'absolute',
      left: 0,
      bottom: 0,
      minHeight: DETAIL_VIEW_CELL_BORDER_BOTTOM_WIDTH,
      backgroundColor: colors['chart-table-gridlines'],
      pointerEvents: 'none',
    },
  });
};
