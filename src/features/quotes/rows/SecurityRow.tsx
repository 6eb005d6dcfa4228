/*
 * Draws a security with its price and the day's change, and below it a line for trading before or
 * after hours when that data is complete. SecurityRow chooses between the skeleton and
 * SecurityRowView, which turns the raw numbers into texts and hands them to memoised parts. Since
 * those parts compare plain strings, a quote that changes no text draws none of them again. The
 * same texts are joined into one spoken label when the row can be pressed.
 */
import { memo, useMemo } from 'react';
import { useTranslation } from 'react-i18next';
import type { ViewStyle } from 'react-native';
import { formatDate, ULM_TZ } from '../../../core/dates/dates';
import { Flex } from '../../../design/layout/Flex';
import { TextLabel } from '../../../design/text/TextLabel';
import { getChangeDirection } from '../../../design/tokens/derive';
import { type ChangeDirection } from '../../../design/tokens/tokens';
import { getSign, getTextTheme } from '../changeLooks';
import { formatNumber } from '../formatNumber';
import { formatChangePercent, formatChangeValue, formatValue } from '../securityFormatters';
import type { PrePostMarketData } from '../securityRowData';
import { ChangeIndicator, getDayChangeFormatted } from './ChangeIndicator';
import { SecurityRowLeftSide } from './SecurityRowLeftSide';
import { SecurityRowLoader } from './SecurityRowLoader';
import { usePressedBackground } from './usePressedBackground';

/** The numbers come raw. */
export interface SecurityRowViewProps {
  ticker?: string;
  name?: string;
  category?: string;
  value?: number;
  valueUnit?: string;
  change?: number;
  changeUnit?: string;
  /** A fraction. */
  changePrc?: number;
  /**
   * Has to be replaced, not changed in place: the texts are written again only for a new object.
   */
  prePostMarketData?: PrePostMarketData;
  onPress?: () => void;
  onLongPress?: () => void;
}

/**
 * Kept out of the view's props, so the view and its hooks do not run at all while the skeleton
 * stands.
 */
export interface SecurityRowProps extends SecurityRowViewProps {
  isLoading?: boolean;
}

/** Two fifths of the row, or more where the numbers need it: a number cut off tells nothing. */
const rightSide: ViewStyle = { minWidth: '40%' };
/**
 * Shared by the day's change and the extended hours line, so both have the same gaps.
 */
const spaced: ViewStyle = { gap: 6 };

/**
 * Set in the weight, line height and size of the number it precedes, so that the two read as one
 * text.
 */
const Sign = memo(({ direction }: { direction: ChangeDirection }) => (
  <TextLabel
    fontWeight="Medium"
    lineHeight="Compact"
    size="L"
    tabular
    textTheme={getTextTheme(direction)}
  >
    {getSign(direction)}
  </TextLabel>
));
Sign.displayName = 'Sign';

interface SecurityRowRightSideProps {
  value: string;
  change: string;
  changePrc: string;
  /**
   * Passed along with the texts because the pill strips the hyphen from the percentage and writes
   * the direction's sign in its place.
   */
  direction: ChangeDirection;
}

const SecurityRowRightSide = memo(
  ({ value, change, changePrc, direction }: SecurityRowRightSideProps) => (
    <Flex alignItems="flex-end" flex={0} style={rightSide}>
      <TextLabel fontWeight="Medium" numberOfLines={1} size="XXL">
        {value}
      </TextLabel>
      <Flex horizontal style={spaced}>
        <TextLabel
          fontWeight="Medium"
          numberOfLines={1}
          size="L"
          textTheme={getTextTheme(direction)}
        >
          {change}
        </TextLabel>
        <ChangeIndicator
          changeDirection={direction}
          size="L"
          suffix="%"
          value={changePrc.replace('-', '')}
        >
          <Sign direction={direction} />
        </ChangeIndicator>
      </Flex>
    </Flex>
  ),
);
SecurityRowRightSide.displayName = 'SecurityRowRightSide';

interface PrePostMarketTexts {
  time: string;
  value: string;
  change: string;
  changePrc: string;
  direction: ChangeDirection;
}

/**
 * Drops the sign of each number and puts that of the direction in front, so amount and percentage
 * agree. With dayChangePrc at -0.0125 the text is the sign followed by "1.25%".
 */
const writePrePostMarket = (data: PrePostMarketData): PrePostMarketTexts => {
  const { date, value, dayChange = 0, dayChangePrc = 0 } = data;
  const direction = getChangeDirection(dayChange);
  const sign = getSign(direction);
  // The time is written for the zone ULM_TZ, not for that of the device, and a Date is first
  // turned into milliseconds.
  return {
    time: formatDate(date instanceof Date ? date.getTime() : date, 'ddd h:mma', ULM_TZ),
    value: typeof value === 'number' ? formatNumber(value) : '',
    change: getDayChangeFormatted(dayChange, sign),
    changePrc: getDayChangeFormatted(dayChangePrc * 100, sign, '%'),
    direction,
  };
};

const SecurityRowPostPreMarket = memo(
  ({ time, value, change, changePrc, direction }: PrePostMarketTexts) => (
    <Flex horizontal justifyContent="space-between" padding={[4, 0, 0, 0]} width="Fill">
      <TextLabel numberOfLines={1} size="S" textTheme="Placeholder">
        {time}
      </TextLabel>
      <Flex horizontal style={spaced}>
        <TextLabel fontWeight="Medium" size="S">
          {value}
        </TextLabel>
        <TextLabel size="S" textTheme={getTextTheme(direction)}>
          {change}
        </TextLabel>
        <TextLabel size="S" textTheme={getTextTheme(direction)}>
          {changePrc}
        </TextLabel>
      </Flex>
    </Flex>
  ),
);
SecurityRowPostPreMarket.displayName = 'SecurityRowPostPreMarket';

/**
 * Each field has to be truthy, so a change of exactly 0 leaves the line out just as a missing
 * price does.
 */
const isComplete = (data?: PrePostMarketData): data is PrePostMarketData =>
  !!data && !!data.date && !!data.value && !!data.dayChange && !!data.dayChangePrc;

/** One security with its price and the day's change. */
export const SecurityRowView = memo(
  ({
    ticker,
    name,
    category,
    value,
    valueUnit,
    change,
    changeUnit,
    changePrc,
    prePostMarketData,
    onPress,
    onLongPress,
  }: SecurityRowViewProps) => {
    const { t } = useTranslation();
    const notAvailable = useMemo(() => t('securityList:not_available'), [t]);
    const valueText = formatValue(value, valueUnit, category);
    // Only undefined counts as not available; a change of 0 is written as a number.
    const changeText =
      change === undefined ? notAvailable : formatChangeValue(value, change, changeUnit, category);
    // Carries no percent sign yet: the pill adds it as a suffix, the spoken label by itself.
    const changePrcText = changePrc === undefined ? notAvailable : formatChangePercent(changePrc);
    // Holds the press handling of the row and is spread last, whereas the long press is passed on
    // directly.
    const pressProps = usePressedBackground(onPress);
    // Writes the texts once for each data object, and the check comes first because the writer
    // expects a date.
    const extended = useMemo(
      () => (isComplete(prePostMarketData) ? writePrePostMarket(prePostMarketData) : undefined),
      [prePostMarketData],
    );
    // Uses the texts before the pill strips the hyphen, so a fall is still heard as one. Empty
    // entries are filtered out when the label is joined.
    const spoken = [ticker, name, valueText, changeText, `${changePrcText}%`];
    if (extended) {
      // The words for extended hours come ahead of the second set of numbers, or a listener could
      // not tell them from the day's.
      spoken.push(t('accessibility:extended_hours'), extended.time);
      spoken.push(extended.value, extended.change, extended.changePrc);
    }
    return (
      <Flex
        aria-label={onPress || onLongPress ? spoken.filter(Boolean).join(', ') : undefined}
        onLongPress={onLongPress}
        padding={[10, 16]}
        width="Fill"
        {...pressProps}
      >
        <Flex alignItems="flex-start" horizontal width="Fill">
          <SecurityRowLeftSide name={name} ticker={ticker} />
          <SecurityRowRightSide
            change={changeText}
            changePrc={changePrcText}
            direction={getChangeDirection(change)}
            value={valueText}
          />
        </Flex>
        {extended && <SecurityRowPostPreMarket {...extended} />}
      </Flex>
    );
  },
);
SecurityRowView.displayName = 'SecurityRowView';

/** The same, or its outline while nothing has come. */
export const SecurityRow = ({ isLoading = false, ...row }: SecurityRowProps) =>
  isLoading ? <SecurityRowLoader /> : <SecurityRowView {...row} />;
