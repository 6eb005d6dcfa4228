import type { ViewStyle } from 'react-native';
import { Format, NumberSuffix } from '../../core/model/format';
import i18n from '../../core/texts';
import type { overviewPage } from '../../core/texts/overviewPage';
import { getLayoutStyles } from '../../design/tokens/tableStyles';
import { DescriptionCellView } from './cells/DescriptionCellView';
import { DiagonalCellView } from './cells/DiagonalCellView';
import { LinkCellView } from './cells/LinkCellView';
import { SeparatorCellView } from './cells/SeparatorCellView';
import { StaticTitleCellView } from './cells/StaticTitleCellView';
import type {
  CellView,
  CellViewProps,
  ColumnHeader,
  TableCellConfig,
  TableLayoutBlock,
} from './table/tableLayout';

type TextKey = keyof typeof overviewPage;

/** A text of "overviewPage", alone or with its count. */
export type Label = TextKey | readonly [TextKey, count: number];

/** How a value is written, and by which view when not by the usual one. */
export type CellLook = Omit<CellViewProps, 'title' | 'value'> &
  Pick<CellView, 'type' | 'alignment'>;

export const TEXT: CellLook = { format: Format.STRING };
export const LINK: CellLook = { ...TEXT, type: LinkCellView };
export const DECIMAL: CellLook = { format: Format.NUMBER, decimalScale: 2 };
export const WHOLE_NUMBER: CellLook = { ...DECIMAL, decimalScale: 0 };
export const MULTIPLE: CellLook = { ...DECIMAL, suffix: NumberSuffix.MULTIPLE };
/** Comes in millions, and is written in millions or billions. */
export const AMOUNT: CellLook = { format: Format.CURRENCY, decimalScale: 2 };
/** Comes in millions, and stays in them. */
export const MILLIONS: CellLook = { ...DECIMAL, suffix: NumberSuffix.CURRENCY_MILLIONS };
/** 1.5 is 1.50%. */
export const PERCENT: CellLook = {
  format: Format.PERCENTAGE,
  decimalScale: 2,
  suffix: NumberSuffix.PERCENTAGE,
};
/** 0.015 is 1.50%. */
export const FRACTION: CellLook = { ...PERCENT, valueScale: 100 };
/** The `valueScale` of a value that comes in ones and is written in millions. */
export const TO_MILLIONS = 0.000001;
/** Comes in ones, and is written in millions or billions. */
export const FULL_AMOUNT: CellLook = { ...AMOUNT, valueScale: TO_MILLIONS };

const { contentAlignment, shimmer, separator } = getLayoutStyles();

const labelledRow: ViewStyle = { minHeight: 34 };
const underline: ViewStyle = {
  position: 'absolute',
  left: 0,
  right: 0,
  bottom: 0,
  width: 'auto',
  height: 1,
};

/** A value at the right end of its row. */
const props2Col: CellLook = { style: contentAlignment, shimmerStyle: shimmer };
/** On a narrow screen a long number reaches into the room before its column, and stays whole. */
const propsColumn: CellLook = {
  ...props2Col,
  style: [contentAlignment, { marginLeft: -40, maxWidth: '200%' }],
};

const translate = (label: Label): string =>
  typeof label === 'string'
    ? i18n.t(`overviewPage:${label}`)
    : i18n.t(`overviewPage:${label[0]}`, { count: label[1] });

export const valueCell = (
  dataId: string,
  { format, valueScale, decimalScale, type, alignment, ...props }: CellLook,
  span?: number,
): TableCellConfig => ({
  span,
  value: { dataId, format, valueScale, decimalScale },
  view: { type, alignment, props },
});

const separatorCell = (style: ViewStyle) => valueCell('', { type: SeparatorCellView, style });

const titleCell = (label: Label, span?: number, style?: ViewStyle): TableCellConfig => ({
  ...valueCell('', { type: StaticTitleCellView, style }, span),
  title: translate(label),
});

export const ROW_RULE = separatorCell(separator);
const COLUMN_GAP = separatorCell({ backgroundColor: 'transparent' });
const CELL_UNDERLINE = separatorCell(underline);

/** The rows with a rule between each two. */
export const withRules = (rows: readonly TableLayoutBlock[]) =>
  rows.flatMap((row, index) => (index ? [ROW_RULE, row] : [row]));

/** A long text that folds, across the whole table. */
export const descriptionCell = (dataId: string, look?: CellLook) =>
  valueCell(dataId, { ...TEXT, ...look, type: DescriptionCellView });

/** A label and its value. The label stays whole, and the value has all the room that it leaves. */
export const labelRow = (label: Label, dataId: string, look: CellLook): TableLayoutBlock => ({
  hBlocks: [titleCell(label), valueCell(dataId, { ...props2Col, ...look }, 1)],
  styleContainer: labelledRow,
});

/** The weights of the labels' column and of each column of values. */
export type ColumnSpans = readonly [label: number, value: number];

/** A label and several values, in columns. */
export const columnsRow = (
  label: Label,
  cells: readonly (readonly [dataId: string, look: CellLook])[],
  [labelSpan, valueSpan]: ColumnSpans,
  labelStyle?: ViewStyle,
): TableLayoutBlock => ({
  hBlocks: [
    titleCell(label, labelSpan, labelStyle),
    ...cells.map(([dataId, look]) => valueCell(dataId, { ...propsColumn, ...look }, valueSpan)),
  ],
  styleContainer: labelledRow,
});

/** The headers over rows of `columnsRow`. */
export const columnHeaders = (
  labels: readonly Label[],
  [labelSpan, valueSpan]: ColumnSpans,
): ColumnHeader[] => [
  { title: '', span: labelSpan },
  ...labels.map(label => ({ title: translate(label), span: valueSpan })),
];

/** The label at the top left, the value at the bottom right. */
export const diagonalCell = (label: Label, dataId: string, look: CellLook): TableCellConfig => ({
  ...valueCell(dataId, { ...look, type: DiagonalCellView }, 1),
  title: translate(label),
});

export const diagonalRow = (left: TableLayoutBlock, right: TableLayoutBlock): TableLayoutBlock => ({
  hBlocks: [left, COLUMN_GAP, right],
});

const underlined = ({ span, ...cell }: TableCellConfig): TableLayoutBlock => ({
  span,
  vBlocks: [cell, CELL_UNDERLINE],
});

/** Diagonal cells, two to a row, from left to right. All but the last row's are underlined. */
export const diagonalGrid = (cells: readonly TableCellConfig[]): TableLayoutBlock => {
  const halves = cells.map((cell, index) => (index < cells.length - 2 ? underlined(cell) : cell));
  return {
    vBlocks: halves.flatMap((left, index) =>
      index % 2 ? [] : [diagonalRow(left, halves[index + 1])],
    ),
  };
};
