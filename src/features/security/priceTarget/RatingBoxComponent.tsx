/*
 * Draws the average rating as a coloured square with the figure and its wording, over a row of
 * stars. Both parts get the same optional rate but round it differently: the wording goes to the
 * nearest whole rating, the stars to the nearest half. The square fades in through its own
 * entrance animation.
 */
import { useTranslation } from 'react-i18next';
import { Animated, type TextStyle, View, type ViewStyle } from 'react-native';
import { useTheme } from '../../../design/hooks/useTheme';
import { UIText } from '../../../design/text/UIText';
import { UITextType } from '../../../design/text/uiTextTypes';
import type { ThemeColors } from '../../../design/theme/colors';
import { ANALYST_RATING_BLOCK_WIDTH, SIDE_PADDING } from '../../../design/tokens/layout';
import { Radius } from '../../../design/tokens/tokens';
import { TABLES_NO_VALUE } from '../../overview-tables';
import { formatNumber } from '../../quotes/formatNumber';
import { StarsComponent } from './StarsComponent';
import { useEntrance } from './useEntrance';

interface RatingProps {
  rate?: number;
}

const SQUARE_SIDE = 92;
/** Puts the square in line with the card's title. */
const INDENT = 4;

/** By the rounded rating. */
const STAR_RANGE_LABELS = [
  'overviewPage:no_rating',
  'overviewPage:strong_sell',
  'overviewPage:sell',
  'overviewPage:hold',
  'overviewPage:buy',
  'overviewPage:strong_buy',
] as const;

/**
 * The column may shrink on a narrow screen, but its minimum width still holds the indent, the
 * whole square and the side padding.
 */
const getStyles = (colors: ThemeColors) => ({
  column: {
    width: ANALYST_RATING_BLOCK_WIDTH,
    minWidth: INDENT + SQUARE_SIDE + SIDE_PADDING,
    paddingLeft: INDENT,
    flexShrink: 1,
  } satisfies ViewStyle,
  rating: { width: SQUARE_SIDE } satisfies ViewStyle,
  square: {
    height: SQUARE_SIDE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Radius.M,
    backgroundColor: colors['primary-color'],
  } satisfies ViewStyle,
  text: { color: colors['fixed-white'] } satisfies TextStyle,
});

const BoxComponent = ({ rate }: RatingProps) => {
  const { t } = useTranslation();
  const { styles } = useTheme(getStyles);
  const opacity = useEntrance();
  // A rate of 3.5 rounds to 4 and reads as a buy, 3.4 as a hold. An absent rate, like one below
  // 0.5, takes the first entry; a rate that rounds outside the list finds no label, and the text
  // is left out.
  const label = STAR_RANGE_LABELS[Math.round(rate ?? 0)];
  return (
    <Animated.View accessible style={[styles.square, { opacity }]}>
      <UIText style={styles.text} type={UITextType.B32_H42}>
        {rate === undefined ? TABLES_NO_VALUE : formatNumber(rate)}
      </UIText>
      {!!label && (
        <UIText style={styles.text} type={UITextType.M12_H16}>
          {t(label)}
        </UIText>
      )}
    </Animated.View>
  );
};

/** The analysts' average rating: as a figure, in words and in stars. */
export const RatingBoxComponent = ({ rate }: RatingProps) => {
  // The inner view is as wide as the square, which makes the stars spread over exactly that width.
  const { styles } = useTheme(getStyles);
  return (
    <View style={styles.column}>
      <View style={styles.rating}>
        <BoxComponent rate={rate} />
        <StarsComponent rate={rate} />
      </View>
    </View>
  );
};
