import type { ReactNode } from 'react';
import { useTheme } from '../../../design/hooks/useTheme';
import { Flex } from '../../../design/layout/Flex';
import { TextLabel } from '../../../design/text/TextLabel';
import type { ThemeColors } from '../../../design/theme/colors';
import type { Size } from '../../../design/tokens/sizes';
import {
  ChangeDirection,
  type FlexSides,
  FontWeight,
  LineHeight,
  Radius,
  type TextTheme,
} from '../../../design/tokens/tokens';
import { getBackgroundName, getTextTheme } from '../changeLooks';
import { formatNumber } from '../formatNumber';

export interface ChangeIndicatorProps {
  size?: Size;
  /** A text is written as it is, a number without its sign. */
  value: string | number;
  /** That of the direction when absent. */
  textTheme?: TextTheme;
  suffix?: string;
  changeDirection?: ChangeDirection;
  padding?: FlexSides;
  fontWeight?: FontWeight;
  lineHeight?: LineHeight;
  /** Ahead of the text. */
  children?: ReactNode;
}

/** The size of a change: its direction is shown by sign, arrow and colour. */
export const getDayChangeFormatted = (value: number, prefix = '', suffix = '') =>
  `${prefix}${formatNumber(Math.abs(value))}${suffix}`;

const getStyles = (colors: ThemeColors) =>
  Object.fromEntries(
    Object.values(ChangeDirection).map(direction => [
      direction,
      { backgroundColor: colors[getBackgroundName(direction)] },
    ]),
  );

/** The tinted pill of a change. */
export const ChangeIndicator = ({
  size,
  value,
  textTheme,
  suffix = '',
  changeDirection,
  padding = [2, 6],
  fontWeight = FontWeight.Medium,
  lineHeight = LineHeight.Compact,
  children,
}: ChangeIndicatorProps) => {
  const { styles } = useTheme(getStyles);
  return (
    <Flex
      horizontal
      padding={padding}
      radius={Radius.S}
      style={changeDirection && styles[changeDirection]}
    >
      {children}
      <TextLabel
        fontWeight={fontWeight}
        lineHeight={lineHeight}
        numberOfLines={1}
        size={size}
        textTheme={textTheme ?? getTextTheme(changeDirection)}
      >
        {typeof value === 'number' ? getDayChangeFormatted(value, '', suffix) : value + suffix}
      </TextLabel>
    </Flex>
  );
};
