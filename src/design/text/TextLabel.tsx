import { Children, isValidElement, type ReactNode } from 'react';
import {
  Platform,
  type Role,
  type StyleProp,
  Text,
  type TextProps,
  type TextStyle,
} from 'react-native';
import { useFontScale } from '../hooks/useFontScale';
import { useTheme } from '../hooks/useTheme';
import { styleGenerator } from '../styleGenerator';
import type { Size } from '../tokens/sizes';
import {
  FontWeight,
  LineHeight,
  Padding,
  TABULAR_FIGURES,
  TextAlign,
  TextTheme,
} from '../tokens/tokens';
import { FittingText } from './FittingText';
import { isNumberText } from './isNumberText';

export interface TextLabelProps extends Pick<
  TextProps,
  'adjustsFontSizeToFit' | 'maxFontSizeMultiplier'
> {
  /** Also the key for line height, height and padding: none of them applies without it. */
  size?: Size;
  /** `null` leaves the line height to the platform. */
  lineHeight?: LineHeight | null;
  fontWeight?: FontWeight;
  padding?: Padding;
  textTheme?: TextTheme;
  textAlign?: TextAlign;
  numberOfLines?: number;
  underline?: boolean;
  selectable?: boolean;
  /** Figures of equal width. A text that is a number has them without asking. */
  tabular?: boolean;
  /** Its place among its neighbours. The look comes from the other properties. */
  style?: StyleProp<TextStyle>;
  children?: ReactNode;
  role?: Role;
  id?: string;
  'aria-level'?: number;
  'aria-live'?: 'polite' | 'assertive' | 'off';
}

const isAndroid = Platform.OS === 'android';
/** Only there has a label a fixed height, which has to grow with the text. */
const useHeightScale = isAndroid ? useFontScale : () => undefined;
const text = Platform.select<TextStyle>({
  android: { textAlignVertical: 'center' },
  // Browsers make a text as wide as its longest word, phones break the word.
  web: { maxWidth: '100%' },
  default: {},
});
const nestedFix: TextStyle = { ...text, paddingTop: 4 };
const figures: TextStyle = { ...text, ...TABULAR_FIGURES };

export const getHasNestedComponents = (children: ReactNode) =>
  typeof children === 'object' &&
  Children.toArray(children).some(child => isValidElement(child) && child.type === TextLabel);

/** The text of all screens. It grows with the system's text size. */
export const TextLabel = ({
  size,
  lineHeight = LineHeight.Standard,
  fontWeight = FontWeight.Regular,
  padding = Padding.None,
  textTheme = TextTheme.Primary,
  textAlign = TextAlign.Inherit,
  numberOfLines,
  underline = false,
  selectable = false,
  style,
  children,
  tabular = isNumberText(children),
  maxFontSizeMultiplier,
  ...props
}: TextLabelProps) => {
  const { theme } = useTheme();
  const fontScale = useHeightScale();
  // Android cuts descenders off a one-line text with a tall line height, so there the box gets the
  // height and the text a compact line.
  const isFixedHeight = isAndroid && !!lineHeight && numberOfLines === 1;
  const plain = tabular ? figures : text;
  const labelStyle = styleGenerator({
    defaultStyle: isAndroid && getHasNestedComponents(children) ? nestedFix : plain,
    colors: theme.colors,
    size,
    fontWeight,
    lineHeight: isFixedHeight ? LineHeight.Compact : (lineHeight ?? undefined),
    height: isFixedHeight ? lineHeight : undefined,
    fontScale: fontScale && Math.min(fontScale, maxFontSizeMultiplier ?? Infinity),
    padding,
    textTheme,
    textAlign,
    underline,
  });
  const Writer = props.adjustsFontSizeToFit ? FittingText : Text;
  return (
    <Writer
      {...props}
      maxFontSizeMultiplier={maxFontSizeMultiplier}
      numberOfLines={numberOfLines}
      selectable={selectable}
      selectionColor={theme.colors['text-link']}
      style={[labelStyle, style]}
      suppressHighlighting
    >
      {children}
    </Writer>
  );
};
