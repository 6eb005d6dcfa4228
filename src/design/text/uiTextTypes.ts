import { Platform, type TextStyle } from 'react-native';
import type { ValueOf } from '../../core/model/types';
import type { ThemeColorName, ThemeColors } from '../theme/colors';
import { FONT_WEIGHTS, type FontWeight } from '../tokens/tokens';

/**
 * The named text styles. Most names say weight, size and line height; the short ones at the end do
 * not carry their measures.
 */
export const UITextType = {
  R8_H12: 'R8-H12',
  M8_H12: 'M8-H12',
  B8_H12: 'B8-H12',
  R10_H13: 'R10_H13',
  M10_H13: 'M10_H13',
  B10_H13: 'B10_H13',
  L11_H14: 'L11_H14',
  R11_H14: 'R11-H14',
  M11_H14: 'M11-H14',
  B11_H14: 'B11-H14',
  L12_H18: 'L12_H18',
  R12_H16: 'R12_H16',
  M12_H16: 'M12_H16',
  M12_H24: 'M12_H24',
  B12_H16: 'B12_H16',
  L13_H18: 'L13_H18',
  M13_H18: 'M13_H18',
  R13_H18: 'R13_H18',
  B13_H18: 'B13_H18',
  R14_H18: 'R14_H18',
  M14_H18: 'M14_H18',
  B14_H18: 'B14_H18',
  M16_H20: 'M16_H20',
  B16_H20: 'B16_H20',
  B18_H24: 'B18_H24',
  M18_H24: 'M18_H24',
  M18_H42: 'M18_H42',
  M20_H26: 'M20_H26',
  B32_H42: 'B32_H42',
  B24_H32: 'B24_H32',
  Header24: 'h24b',
  Bold24: 't24b',
  Regular20: 't20r',
  Bold20: 't20b',
  Bold18: 't18b',
  Regular18: 't18r',
  Bold16: 't16b',
  Regular16: 't16r',
  Bold14: 't14b',
  Bold13: 't13b',
  Regular14: 't14r',
  Regular12: 't12r',
  Bold12: 't12b',
  Bold10: 't10b',
  Light11: 't11l',
  Light12: 't12l',
  Light8: 't8l',
  Light10: 't10l',
} as const;
export type UITextType = ValueOf<typeof UITextType>;

interface TextMeasures {
  weight: FontWeight;
  fontSize: number;
  lineHeight: number;
  includeFontPadding: boolean;
  /** Absent: the text takes the colour around it. */
  color?: ThemeColorName;
  textAlignVertical?: TextStyle['textAlignVertical'];
  textAlign?: TextStyle['textAlign'];
  alignItems?: TextStyle['alignItems'];
}

const measures =
  (includeFontPadding: boolean) =>
  (
    weight: FontWeight,
    fontSize: number,
    lineHeight: number,
    others: Partial<TextMeasures> = {},
  ): TextMeasures => ({
    weight,
    fontSize,
    lineHeight,
    includeFontPadding,
    color: 'text-primary',
    textAlignVertical: 'center',
    ...others,
  });

/** With and without the extra space that Android's fonts bring above and below. */
const padded = measures(true);
const compact = measures(false);
const CENTRED: Partial<TextMeasures> = { textAlignVertical: undefined, textAlign: 'center' };

const TEXT_MEASURES: Readonly<Record<UITextType, TextMeasures>> = {
  'R8-H12': padded('Regular', 8, 12),
  'M8-H12': padded('Medium', 8, 12),
  'B8-H12': padded('Bold', 8, 12),
  R10_H13: padded('Regular', 10, 13, { includeFontPadding: false }),
  M10_H13: padded('Medium', 10, 13),
  B10_H13: padded('Bold', 10, 13),
  L11_H14: padded('Light', 11, 14),
  'R11-H14': padded('Regular', 11, 14),
  'M11-H14': padded('Medium', 11, 14),
  'B11-H14': padded('Bold', 11, 14),
  L12_H18: padded('Light', 12, 18, { alignItems: 'baseline' }),
  R12_H16: padded('Regular', 12, 16),
  M12_H16: padded('Medium', 12, 16),
  M12_H24: padded('Medium', 12, 24),
  B12_H16: padded('Bold', 12, 16),
  L13_H18: padded('Light', 13, 18),
  M13_H18: padded('Medium', 13, 18),
  R13_H18: padded('Regular', 13, 18),
  B13_H18: padded('Bold', 13, 18),
  R14_H18: padded('Regular', 14, 18),
  M14_H18: padded('Medium', 14, 18),
  B14_H18: padded('Bold', 14, 18),
  M16_H20: padded('Medium', 16, 20),
  B16_H20: padded('Bold', 16, 20),
  B18_H24: padded('Bold', 18, 24),
  M18_H24: padded('Medium', 18, 24),
  M18_H42: padded('Medium', 18, 42, { alignItems: 'baseline' }),
  M20_H26: padded('Medium', 20, 26),
  B32_H42: padded('Bold', 32, 42),
  B24_H32: padded('Bold', 24, 32),
  h24b: compact('Bold', 20, 42, { color: undefined }),
  t24b: compact('Bold', 24, 42),
  t20r: compact('Regular', 20, 32),
  t20b: compact('Bold', 20, 32),
  t18b: compact('Bold', 18, 18),
  t18r: compact('Regular', 18, 30),
  t16b: compact('Bold', 16, 26),
  t16r: compact('Regular', 16, 26),
  t14b: compact('Bold', 14, 22),
  t13b: compact('Bold', 13, 17),
  t14r: compact('Regular', 14, 22),
  t12r: compact('Regular', 12, 20),
  t12b: compact('Bold', 12, 20),
  t10b: compact('Bold', 10, 18),
  t11l: compact('Light', 11, 14, CENTRED),
  t12l: compact('Light', 12, 14, CENTRED),
  t8l: compact('Light', 8, 9, { color: 'text-placeholder' }),
  t10l: compact('Light', 10, 20),
};

const toStyle = (
  { weight, color, includeFontPadding, textAlignVertical, ...metrics }: TextMeasures,
  colors: ThemeColors,
): TextStyle => ({
  ...metrics,
  ...FONT_WEIGHTS[weight],
  // Both only make up for Android's text engine; the browser kit would write them as CSS.
  ...(Platform.OS !== 'web' && { includeFontPadding, textAlignVertical }),
  color: color && colors[color],
});

export const getTextStyles = (colors: ThemeColors) =>
  Object.fromEntries(
    Object.entries(TEXT_MEASURES).map(([type, text]) => [type, toStyle(text, colors)]),
  ) as Record<UITextType, TextStyle>;
