import { useTranslation } from 'react-i18next';
import { View, type ViewStyle } from 'react-native';
import type { DateValue } from '../../../core/dates/dates';
import { useClock } from '../../../core/dates/useClock';
import type { Category } from '../../../core/model/category';
import { useTheme } from '../../../design/hooks/useTheme';
import { Icon } from '../../../design/icon/Icon';
import { TextLabel } from '../../../design/text/TextLabel';
import type { ThemeColors } from '../../../design/theme/colors';
import { ChangeDirection } from '../../../design/tokens/tokens';
import { getIconName, getTextTheme } from '../../quotes/changeLooks';
import { ChangeIndicator } from '../../quotes/rows/ChangeIndicator';
import { formatQuoteDate } from './formatQuoteDate';
import { getShownDirection } from './getShownDirection';
import { QuoteboxPriceChange } from './QuoteboxPriceChange';

/** The numbers come as they are to be written. One that is not known is absent. */
export interface QuoteboxFiguresProps {
  /**
   * Used for the date alone: a fund's is written in UTC.
   */
  category?: Category;
  value?: string;
  /**
   * Written only beside a known value, so "N/A" never gets a unit.
   */
  valueUnit?: string;
  /**
   * Carries its own minus and may have thousands separators, as in "-1,012.30". The direction is
   * parsed from this text, so another number format would break colour and arrow.
   */
  change?: string;
  changeUnit?: string;
  /** Without "%". */
  changePercent?: string;
  /**
   * A plain day such as "2026-03-06" is written without a time, even for a live price. If it is
   * absent, the place under the label stays empty.
   */
  date?: DateValue;
  /** The price is not a live one. */
  displayDateOnly?: boolean;
  dateLabel?: string;
}

/**
 * The wrapper of the price may shrink. Together with the single line and adjustsFontSizeToFit this
 * makes a long price smaller, where it would otherwise push its unit out of the row. The date's
 * block grows over the free width, which keeps it at the right edge also when it has wrapped.
 */
const getStyles = (colors: ThemeColors) => ({
  block: {
    width: '100%',
    paddingVertical: 2,
    paddingHorizontal: 16,
    backgroundColor: colors['primary-background'],
  } satisfies ViewStyle,
  price: { flexDirection: 'row', alignItems: 'baseline', gap: 2 } satisfies ViewStyle,
  value: { flexShrink: 1 } satisfies ViewStyle,
  // With large text the date moves to a line of its own.
  below: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'flex-end' } satisfies ViewStyle,
  change: { flexDirection: 'row', alignItems: 'center', gap: 6 } satisfies ViewStyle,
  arrow: { marginRight: 6 } satisfies ViewStyle,
  date: { flexGrow: 1, alignItems: 'flex-end' } satisfies ViewStyle,
});

/** The price, the day's change, and when they were last updated. */
export const QuoteboxFigures = ({
  category,
  value,
  valueUnit,
  change,
  changeUnit,
  changePercent,
  date,
  displayDateOnly,
  dateLabel,
}: QuoteboxFiguresProps) => {
  const { t } = useTranslation();
  // The result is not needed, only the redraw when the day changes. Without it a quote would go on
  // reading "3:59pm EDT" after its day is over, until new props came.
  useClock('day');
  const { styles } = useTheme(getStyles);
  const notAvailable = t('securityList:not_available');
  // With no percentage the pill says that it is not available, and must then be neutral even if
  // the amount is known. A percentage of "0.00" is a non-empty text and counts as known. The
  // direction comes from the amount: "-1,012.30" is down, "0.00" is unchanged.
  const direction = changePercent ? getShownDirection(change) : ChangeDirection.UNCHANGED;
  // There is no icon name for an unchanged price, and the arrow is then left out.
  const arrow = getIconName(direction);
  return (
    <View style={styles.block} testID="quote">
      <View style={styles.price}>
        <View style={styles.value}>
          <TextLabel
            adjustsFontSizeToFit
            fontWeight="Medium"
            lineHeight="Compact"
            numberOfLines={1}
            size="HUGE"
          >
            {value ?? notAvailable}
          </TextLabel>
        </View>
        {!!value && !!valueUnit && (
          <TextLabel lineHeight="Compact" numberOfLines={1} size="S" textTheme="Secondary">
            {valueUnit}
          </TextLabel>
        )}
      </View>
      <View style={styles.below}>
        <View style={styles.change}>
          <ChangeIndicator
            changeDirection={direction}
            padding={6}
            size="XXL"
            value={changePercent ? `${changePercent}%` : notAvailable}
          >
            {arrow && (
              <Icon
                icon={arrow}
                size="L"
                style={styles.arrow}
                textTheme={getTextTheme(direction)}
              />
            )}
          </ChangeIndicator>
          <QuoteboxPriceChange changeUnit={changeUnit} value={change} />
        </View>
        <View style={styles.date}>
          <TextLabel lineHeight="Compact" size="S" textTheme="Secondary">
            {dateLabel}
          </TextLabel>
          <TextLabel fontWeight="Medium" lineHeight="Compact" size="S" tabular>
            {formatQuoteDate(date, !displayDateOnly, category)}
          </TextLabel>
        </View>
      </View>
    </View>
  );
};
