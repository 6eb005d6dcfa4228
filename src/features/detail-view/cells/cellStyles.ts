import { StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import type { ThemeColors } from '../../../design/theme/colors';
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

/** Hundreds of cells are drawn with each batch of quotes: all their styles are ready beforehand. */
export const getStyles = (colors: ThemeColors) => {
  const container: ViewStyle = {
    minHeight: DETAIL_VIEW_CELL_HEIGHT,
    maxHeight: DETAIL_VIEW_CELL_HEIGHT,
    borderBottomWidth: DETAIL_VIEW_CELL_BORDER_BOTTOM_WIDTH,
    borderBottomColor: colors['chart-table-gridlines'],
    flexDirection: 'row',
    alignItems: 'center',
  };
  const text = (textTheme: TextTheme): TextStyle => ({
    ...FONT_SIZES_BY_SIZE.S,
    ...FONT_WEIGHTS.Regular,
    ...getTextColor(colors, textTheme),
    flexShrink: 1,
  });
  const figures = (textTheme: TextTheme) => ({ ...text(textTheme), ...TABULAR_FIGURES });
  const bar = (width: number): ViewStyle => ({
    width: width / 2,
    height: DETAIL_VIEW_CELL_SKELETON_HEIGHT,
    borderRadius: 4,
    backgroundColor: colors['primary-subHeader'],
  });
  return StyleSheet.create({
    atStart: { ...container, paddingLeft: DETAIL_VIEW_CELL_PADDING },
    atEnd: { ...container, paddingRight: DETAIL_VIEW_CELL_PADDING, justifyContent: 'flex-end' },
    ticker: { ...text(TextTheme.Primary), ...FONT_WEIGHTS.Medium, marginLeft: 4 },
    words: text(TextTheme.Primary),
    [TextTheme.Primary]: figures(TextTheme.Primary),
    [TextTheme.MarketUp]: figures(TextTheme.MarketUp),
    [TextTheme.MarketDown]: figures(TextTheme.MarketDown),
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
