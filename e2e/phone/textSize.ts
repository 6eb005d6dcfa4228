import { textOf, type View } from './view';

/** The widths of the app's letters, in parts of their size. All others are as wide as an "n". */
const WIDTHS: [letters: string, width: number][] = [
  ['Iijl ’', 0.27],
  ["!',.:;`", 0.3],
  ['()/[]ft|', 0.36],
  ['1r', 0.4],
  ['-"^_{}*?', 0.48],
  ['aceksvxyz7JFL', 0.57],
  ['#$&+04<=>BPRSTZ~−', 0.65],
  ['ADKVXY', 0.7],
  ['CGHNOQU', 0.75],
  ['w…', 0.82],
  ['Mm', 0.9],
  ['@%W', 0.98],
];
const OTHERS = 0.61;
/** Figures of equal width, and what goes with them. */
const TABULAR = /[\d+-]/;
const TABULAR_WIDTH = 0.65;
/** How much wider the bold letters are. */
const BOLD = 1.03;
const widthOf = new Map(
  WIDTHS.flatMap(([letters, width]) => [...letters].map(letter => [letter, width] as const)),
);

interface Style {
  fontSize: number;
  isBold?: boolean;
  isTabular?: boolean;
  lineHeight?: number;
}

const styleOf = ({ props }: View, inherited: Style, scale: number): Style => ({
  fontSize: props.fontSize ? props.fontSize * scale : inherited.fontSize,
  isBold: props.fontFamily ? /Bold/.test(props.fontFamily) : inherited.isBold,
  isTabular: props.fontVariant?.includes('tabular-nums') ?? inherited.isTabular,
  lineHeight: props.lineHeight ? props.lineHeight * scale : inherited.lineHeight,
});

const getWidth = (letter: string, { fontSize, isBold, isTabular }: Style) => {
  if (isTabular && TABULAR.test(letter)) return fontSize * TABULAR_WIDTH;
  return fontSize * (widthOf.get(letter) ?? OTHERS) * (isBold ? BOLD : 1);
};

/** The letters of a text, each with its size. */
const lettersOf = (view: View, style: Style, scale: number): [letter: string, width: number][] =>
  view.name === 'RCTRawText'
    ? [...textOf(view)].map(letter => [letter, getWidth(letter, style)])
    : view.children.flatMap(child => lettersOf(child, styleOf(child, style, scale), scale));

/** How far a text follows the size that the user has chosen. */
export const getTextScale = ({ props }: View, fontScale: number) =>
  props.allowFontScaling === false
    ? 1
    : Math.min(fontScale, props.maxFontSizeMultiplier || Infinity);

/** The size of a text that has this much room, broken between its words. */
export const measureText = (view: View, room: number, fontScale: number) => {
  const { numberOfLines } = view.props;
  const scale = getTextScale(view, fontScale);
  const style = styleOf(view, { fontSize: 14 * scale }, scale);
  let lines = 1;
  let widest = 0;
  let line = 0;
  let word = 0;
  for (const [letter, width] of lettersOf(view, style, scale)) {
    word = letter === ' ' || letter === '\n' ? 0 : word + width;
    // Longer than a whole line: broken within.
    if (word > room) word = width;
    if (letter === '\n' || (line + width > room && letter !== ' ')) {
      lines += 1;
      line = word;
    } else {
      line += width;
    }
    widest = Math.max(widest, line);
  }
  return {
    width: Math.min(Math.ceil(widest), room),
    height:
      Math.min(lines, numberOfLines || Infinity) * (style.lineHeight ?? style.fontSize * 1.21),
  };
};
