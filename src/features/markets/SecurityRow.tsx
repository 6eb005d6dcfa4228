/*
 * Draws one security with its price and day change and, when there is complete data for it, a
 * second line for trading before or after hours. Raw numbers come in and SecurityRowView turns
 * them into texts; the right side receives only those texts and a direction. The direction is
 * worked out once per line from the absolute change and sets the sign and colour of both the
 * change and the percentage. SecurityRow is the entry that can show a loader in place of all this.
 */
import { memo } from 'react';
import { useTranslation } from 'react-i18next';
import { View, type ViewStyle } from 'react-native';
import { formatDate, ULM_TZ } from '../../core/dates';
import { Flex } from '../../design/layout/Flex';
import { TextLabel } from '../../design/text/TextLabel';
import { getChangeDirection } from '../../design/tokens/derive';
import { type ChangeDirection } from '../../design/tokens/tokens';
import { ChangeIndicator, getDayChangeFormatted } from './ChangeIndicator';
import { getSign, getTextTheme } from './changeLooks';
import { formatNumber } from './formatNumber';
import { formatChangePercent, formatChangeValue, formatValue } from './securityFormatters';
import type { PrePostMarketData } from './securityRowData';
import { SecurityRowLeftSide } from './SecurityRowLeftSide';
import { SecurityRowLoader } from './SecurityRowLoader';
import { usePressedBackground } from './usePressedBackground';

/** The numbers come raw. */
export interface SecurityRowViewProps {
  ticker?: string;
  name?: string;
  /**
   * Not shown itself; it is handed to the formatters of the price and the change.
   */
  category?: string;
  value?: number;
  valueUnit?: string;
  /**
   * Undefined means unknown and is shown as not available, while zero is a real value and gets
   * formatted.
   */
  change?: number;
  changeUnit?: string;
  /** A fraction. */
  changePrc?: number;
  /**
   * Left out of the row unless isComplete accepts it.
   */
  prePostMarketData?: PrePostMarketData;
  onPress?: () => void;
  onLongPress?: () => void;
}

/**
 * The loading flag stays in the outer component and is not passed on to the view.
 */
export interface SecurityRowProps extends SecurityRowViewProps {
  isLoading?: boolean;
}

/** Two fifths of the row, or more where the numbers need it: a number cut off tells nothing. */
const rightSide: ViewStyle = { minWidth: '40%' };
const indicatorGap = { width: 6 };

/**
 * Strings and a direction instead of numbers: memo then skips the redraw when a new quote comes
 * out as the same texts.
 */
interface SecurityRowRightSideProps {
  value: string;
  change: string;
  /**
   * Without the percent sign, which the indicator adds as its suffix. The minus is taken off when
   * drawn, since the sign is drawn separately from the direction.
   */
  changePrc: string;
  direction: ChangeDirection;
}

const SecurityRowRightSide = memo(
  ({ value, change, changePrc, direction }: SecurityRowRightSideProps) => (
    <Flex alignItems="flex-end" flex={0} style={rightSide}>
      <TextLabel fontWeight="Medium" numberOfLines={1} size="XXL">
        {value}
      </TextLabel>
      <Flex horizontal>
        <TextLabel
          fontWeight="Medium"
          numberOfLines={1}
          size="L"
          textTheme={getTextTheme(direction)}
        >
          {change}
        </TextLabel>
        <View style={indicatorGap} />
        <ChangeIndicator
          changeDirection={direction}
          size="L"
          suffix="%"
          value={changePrc.replace('-', '')}
        >
          <TextLabel
            fontWeight="Medium"
            lineHeight="Compact"
            size="L"
            textTheme={getTextTheme(direction)}
          >
            {getSign(direction)}
          </TextLabel>
        </ChangeIndicator>
      </Flex>
    </Flex>
  ),
);
SecurityRowRightSide.displayName = 'SecurityRowRightSide';

/**
 * The moment is formatted in the ULM_TZ zone, not in that of the device. A Date is turned into
 * milliseconds first, other values go in as they are. The percentage comes as a fraction, so
 * 0.0125 is multiplied by 100 and handed on as 1.25.
 */
const SecurityRowPostPreMarket = memo(
  ({ date, value, dayChange, dayChangePrc }: PrePostMarketData) => {
    // Taken from the absolute change for both figures, so amount and percentage share one sign and
    // colour.
    const direction = getChangeDirection(dayChange);
    const sign = getSign(direction);
    const textTheme = getTextTheme(direction);
    return (
      <Flex horizontal justifyContent="space-between" padding={[4, 0, 0, 0]} width="Fill">
        <TextLabel numberOfLines={1} size="S" textTheme="Placeholder">
          {formatDate(date instanceof Date ? date.getTime() : date, 'ddd h:mma', ULM_TZ)}
        </TextLabel>
        <Flex horizontal style={{ gap: 6 }}>
          <TextLabel fontWeight="Medium" size="S">
            {typeof value === 'number' ? formatNumber(value) : ''}
          </TextLabel>
          <TextLabel size="S" textTheme={textTheme}>
            {getDayChangeFormatted(dayChange ?? 0, sign)}
          </TextLabel>
          <TextLabel size="S" textTheme={textTheme}>
            {getDayChangeFormatted((dayChangePrc ?? 0) * 100, sign, '%')}
          </TextLabel>
        </Flex>
      </Flex>
    );
  },
);
SecurityRowPostPreMarket.displayName = 'SecurityRowPostPreMarket';

/**
 * Tests for truth, not for presence, so a zero counts as missing: with a dayChange of 0 the second
 * line does not appear.
 */
const isComplete = (data?: PrePostMarketData) =>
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
    const notAvailable = t('securityList:not_available');
    const valueText = formatValue(value, valueUnit, category);
    // Compared with undefined rather than tested for truth, so that an unchanged price shows its
    // zero. The price goes to the formatter along with the change.
    const changeText =
      change === undefined ? notAvailable : formatChangeValue(value, change, changeUnit, category);
    const changePrcText = changePrc === undefined ? notAvailable : formatChangePercent(changePrc);
    // onPress is handed to this hook alone and reaches the row through its result, which is spread
    // last and so wins over props of the same name before it.
    const pressProps = usePressedBackground(onPress);
    // A long press alone also makes the row a button. It then needs one label for all its texts;
    // with neither handler the label stays undefined.
    const isButton = !!onPress || !!onLongPress;
    return (
      <Flex
        aria-label={
          isButton
            ? [ticker, name, valueText, changeText, `${changePrcText}%`].filter(Boolean).join(', ')
            : undefined
        }
        onLongPress={onLongPress}
        padding={[10, 16]}
        width="Fill"
        {...pressProps}
      >
        <Flex alignItems="flex-start" horizontal width="Fill">
          <SecurityRowLeftSide flex={1} name={name} ticker={ticker} />
          <SecurityRowRightSide
            change={changeText}
            changePrc={changePrcText}
            direction={getChangeDirection(change)}
            value={valueText}
          />
        </Flex>
        {isComplete(prePostMarketData) && <SecurityRowPostPreMarket {...prePostMarketData} />}
      </Flex>
    );
  },
);
SecurityRowView.displayName = 'SecurityRowView';

/** The same, or its outline while nothing has come. */
export const SecurityRow = ({ isLoading = false, ...row }: SecurityRowProps) =>
  isLoading ? <SecurityRowLoader /> : <SecurityRowView {...row} />;
