import { memo } from 'react';
import { type TextStyle, useWindowDimensions, View, type ViewStyle } from 'react-native';
import { useTheme } from '../../../../design/hooks/useTheme';
import { UIText } from '../../../../design/text/UIText';
import { UITextType } from '../../../../design/text/uiTextTypes';
import type { ThemeColors } from '../../../../design/theme/colors';
import { CONTAINER_PADDING_HORIZONTAL } from '../../../../design/tokens/layout';
import { TABLES_NO_VALUE } from '../../../overview-tables';
import { formatNumber } from '../../../quotes/formatNumber';
import { useRangeWidth } from './bubblePlacement';

interface LabelComponentProps {
  title: string;
  value?: number;
}

/** From the card's edge to the axis, less some air on both sides. */
const useRoom = () =>
  (useWindowDimensions().width - useRangeWidth()) / 2 - CONTAINER_PADDING_HORIZONTAL - 12;
const FONT_SIZE = 13;
/** The mean width of a price's characters, as a share of the font size. */
const CHARACTER_WIDTH = 0.58;

/** The axis never gives way, so a long price, as in yen or won, is written smaller. */
const fitText = (text: string, room: number): TextStyle => ({
  fontSize: Math.min(FONT_SIZE, room / (text.length * CHARACTER_WIDTH)),
});

const getStyles = (colors: ThemeColors) => ({
  label: { alignItems: 'center' } satisfies ViewStyle,
  title: { color: colors['text-placeholder'] } satisfies TextStyle,
});

/** One end of a range. */
export const LabelComponent = memo(({ title, value }: LabelComponentProps) => {
  const { styles } = useTheme(getStyles);
  const room = useRoom();
  const text = value === undefined ? TABLES_NO_VALUE : formatNumber(value);
  return (
    <View accessible style={styles.label}>
      <UIText style={fitText(text, room)} type={UITextType.B13_H18}>
        {text}
      </UIText>
      <UIText style={styles.title} type={UITextType.M11_H14}>
        {title}
      </UIText>
    </View>
  );
});
LabelComponent.displayName = 'LabelComponent';
