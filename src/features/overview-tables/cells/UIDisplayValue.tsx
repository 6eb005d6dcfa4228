import type { TextStyle } from 'react-native';
import { getFormattedTime } from '../../../core/dates/dates';
import { Format } from '../../../core/model/format';
import { useTheme } from '../../../design/hooks/useTheme';
import { UIText } from '../../../design/text/UIText';
import { UITextContainer } from '../../../design/text/UITextContainer';
import { getTextStyles, UITextType } from '../../../design/text/uiTextTypes';
import { type CellValue, TABLES_NO_VALUE } from '../cellValue';
import type { ValueFormatting } from '../table/tableLayout';
import {
  getFormattedDisplayValueString,
  getUIDisplayValueColor,
  writeNumber,
} from './displayValue';

interface UIDisplayValueProps extends ValueFormatting {
  value?: CellValue;
  /** Of a number, whatever its sign. */
  valueColor?: string;
}

const SUFFIX_TYPE = UITextType.M8_H12;

/** Figures of equal width would widen the hyphens of a date too. */
const words: TextStyle = { fontVariant: ['proportional-nums'] };

/** Two such lines fit into a row, which so keeps its height. */
const wrapped: TextStyle = { lineHeight: 14, textAlign: 'right' };

const write = (props: UIDisplayValueProps): { text: string; unit?: string; isNumber?: true } => {
  const { value = '', format, prefix, suffix, decimalScale, dateFormat } = props;
  if (typeof value === 'string') {
    if (format === Format.DATE) return { text: getFormattedTime(value, dateFormat), unit: suffix };
    if (format === Format.STRING) return { text: value, unit: suffix };
    if (!value.trim() || !Number.isFinite(Number(value))) return { text: value };
  }
  const number = getFormattedDisplayValueString(props);
  if (!Number.isFinite(number.value)) return { text: TABLES_NO_VALUE };
  // 0.995 billion lies just below the half as a binary number, and would be written as 0.99.
  const figure = format === Format.CURRENCY ? number.value * (1 + Number.EPSILON) : number.value;
  const text = writeNumber(figure, decimalScale, prefix);
  return { text, unit: number.suffix, isNumber: true };
};

/** A value and its unit, on one line unless it `wraps`. */
export const UIDisplayValue = (props: UIDisplayValueProps) => {
  const { value, format, textType = UITextType.M13_H18, suffixCellStyle, wraps } = props;
  const { styles, theme } = useTheme(getTextStyles);
  if (value === TABLES_NO_VALUE) return <UIText type={textType}>{value}</UIText>;
  if (format === Format.BLANK) return null;

  const { text, unit, isNumber } = write(props);
  if (wraps) {
    return (
      <UIText numberOfLines={2} style={[words, wrapped]} type={textType}>
        {text}
        {unit}
      </UIText>
    );
  }

  const lineHeight = Math.max(
    styles[textType].lineHeight ?? 0,
    styles[SUFFIX_TYPE].lineHeight ?? 0,
  );
  const run: TextStyle = {
    lineHeight,
    ...(isNumber ? getUIDisplayValueColor({ ...props, colors: theme.colors }) : words),
  };
  // The height is fixed, since a browser makes a line with two sizes of type taller.
  return (
    <UITextContainer style={[styles[textType], run, { height: lineHeight }]}>
      <UIText style={run} type={textType}>
        {text}
      </UIText>
      {!!unit && (
        <UIText style={[run, suffixCellStyle]} type={SUFFIX_TYPE}>
          {unit}
        </UIText>
      )}
    </UITextContainer>
  );
};
