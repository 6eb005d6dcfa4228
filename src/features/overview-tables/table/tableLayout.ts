import type { ComponentType, ReactNode } from 'react';
import type { DimensionValue, StyleProp, TextStyle, ViewStyle } from 'react-native';
import type { LdeAlignment } from '../../../core/model/dataModel';
import type { Format } from '../../../core/model/format';
import type { UITextType } from '../../../design/text/uiTextTypes';
import type { CellValue } from '../cellValue';

/** How a value is written. */
export interface ValueFormatting {
  format?: Format;
  /** Multiplies a number before it is written. */
  valueScale?: number;
  /** Without it a number has the decimals that it comes with. */
  decimalScale?: number;
  prefix?: string;
  suffix?: string;
  /** Rising above 0, else falling. */
  colored?: boolean;
  dateFormat?: string;
  /** A text that must be read to its end goes on in a second line. */
  wraps?: boolean;
  textType?: UITextType;
  suffixCellStyle?: StyleProp<TextStyle>;
}

/** What a cell view is handed. Each takes what it needs. */
export interface CellViewProps extends ValueFormatting {
  title?: string;
  value?: CellValue;
  style?: StyleProp<ViewStyle>;
  shimmerStyle?: StyleProp<ViewStyle>;
  /** Of a description: how many lines to keep free for it. */
  placeholderLines?: number;
  /** Of a separator. */
  width?: DimensionValue;
  height?: DimensionValue;
  content?: ReactNode;
}

export interface CellView {
  /** `CommonCellView` when absent. */
  type?: ComponentType<CellViewProps>;
  alignment?: LdeAlignment;
  /** Win over what the cell itself hands the view. */
  props?: CellViewProps;
}

interface LayoutNode {
  /** The weight among its siblings. */
  span?: number;
  /** For a horizontal block's row, and for the box around each child of such a block. */
  styleContainer?: StyleProp<ViewStyle>;
}

export interface TableCellConfig extends LayoutNode {
  title?: string;
  /** A cell with an empty `dataId` never asks the provider. */
  value: { dataId: string } & Pick<ValueFormatting, 'format' | 'valueScale' | 'decimalScale'>;
  view?: CellView;
}

export type TableLayoutBlock =
  | (LayoutNode & { vBlocks: readonly TableLayoutBlock[] })
  | (LayoutNode & { hBlocks: readonly TableLayoutBlock[] })
  | TableCellConfig;

export interface ColumnHeader {
  /** Shimmers while it is absent or `IS_LOADING`. */
  title?: CellValue;
  /** That of the cells below. */
  span?: number;
  containerStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}
