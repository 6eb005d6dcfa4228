/*
 * Draws the rows of a movers list and the header above them. Both take their column shares from
 * getColumns and use the same side padding, which keeps labels and numbers aligned although they
 * are separate components. The row formats no numbers: it lays out finished texts and shows the
 * direction of the change by an icon and colour. A press on the change column, in a row or in the
 * header, calls onChangePress, while the rest of the row answers to onPress.
 */
import { memo } from 'react';
import { Pressable, View, type ViewStyle } from 'react-native';
import { useTheme } from '../../design/hooks/useTheme';
import { Icon } from '../../design/icon/Icon';
import { Flex } from '../../design/layout/Flex';
import { TextLabel } from '../../design/text/TextLabel';
import type { ThemeColors } from '../../design/theme/colors';
import { type ChangeDirection } from '../../design/tokens/tokens';
import { ChangeIndicator } from './ChangeIndicator';
import { getIconName, getTextTheme } from './changeLooks';
import { LEFT_SIDE_PADDING, SecurityRowLeftSide } from './SecurityRowLeftSide';

/** Columns by their share of the width, the same in the header and in every row. */
const getColumns = (withVolume: boolean) =>
  withVolume
    ? { ticker: 31, value: 27, change: 27, factor: 15 }
    : { ticker: 44, value: 27, change: 29, factor: 0 };

/**
 * Used twice: as the row's vertical padding and, negated, as the margin of the change column. The
 * column thereby grows by 10 above and below and reaches the edges of the row; with two separate
 * numbers it could fall short or stick out.
 */
const ROW_PADDING = 10;
/**
 * Extends the small header labels so that they are easier to hit, without changing their layout.
 */
const enlargedTouchArea = { top: 12, bottom: 12, left: 12, right: 8 };
/** Takes presses over the whole height of the row. */
const changeColumn: ViewStyle = {
  alignSelf: 'stretch',
  alignItems: 'flex-end',
  justifyContent: 'center',
  marginVertical: -ROW_PADDING,
};
const iconGap: ViewStyle = { width: 4 };

const getStyles = (colors: ThemeColors) => ({
  ground: { backgroundColor: colors['primary-background'] } satisfies ViewStyle,
});

export interface SecurityMoversRowProps {
  ticker?: string;
  name?: string;
  value?: string;
  /**
   * May begin with a minus. That is spoken but not drawn, since the icon shows the direction.
   */
  change?: string;
  changeDirection?: ChangeDirection;
  /**
   * Neither drawn nor spoken unless withVolume is set.
   */
  factor?: string;
  withVolume?: boolean;
  onPress?: () => void;
  /** Switches the change column of the whole list. */
  onChangePress?: () => void;
}

/** One row of the movers. Its texts come written. */
export const SecurityMoversRow = memo(
  ({
    ticker,
    name,
    value,
    change = '',
    changeDirection,
    factor,
    withVolume = false,
    onPress,
    onChangePress,
  }: SecurityMoversRowProps) => {
    const { styles } = useTheme(getStyles);
    // The shares add up to 100 in both cases: 31 + 27 + 27 + 15 with the factor, 44 + 27 + 29
    // without it, where the ticker takes most of the freed space.
    const columns = getColumns(withVolume);
    // May be missing, in which case the gap beside it is left out as well.
    const icon = getIconName(changeDirection);
    // The filter drops missing texts and the false that stands for a hidden factor. Ticker "ABC",
    // value "10.00" and change "-1.20" without a name give "ABC, 10.00, -1.20". It is set only
    // when the row can be pressed; otherwise the texts speak for themselves.
    const label = [ticker, name, value, change, withVolume && factor].filter(Boolean).join(', ');
    return (
      <Flex
        aria-label={onPress && label}
        horizontal
        onPress={onPress}
        padding={[ROW_PADDING, 16]}
        style={styles.ground}
        width="Fill"
      >
        <SecurityRowLeftSide flex={columns.ticker} name={name} ticker={ticker} />
        <Flex alignItems="flex-end" flex={columns.value}>
          <TextLabel fontWeight="Medium" numberOfLines={1} size="XXL">
            {value}
          </TextLabel>
        </Flex>
        <Pressable
          // No button of its own for screen readers: the one in the header does the same.
          accessible={false}
          focusable={false}
          tabIndex={-1}
          onPress={onChangePress}
          style={[changeColumn, { flex: columns.change }]}
        >
          <ChangeIndicator
            changeDirection={changeDirection}
            size="L"
            value={change.replace('-', '')}
          >
            {icon && (
              <>
                <Icon icon={icon} size="M" textTheme={getTextTheme(changeDirection)} />
                <View style={iconGap} />
              </>
            )}
          </ChangeIndicator>
        </Pressable>
        {withVolume && (
          <Flex alignItems="flex-end" flex={columns.factor}>
            <TextLabel fontWeight="Medium" numberOfLines={1} size="M" textTheme="Secondary">
              {factor}
            </TextLabel>
          </Flex>
        )}
      </Flex>
    );
  },
);
SecurityMoversRow.displayName = 'SecurityMoversRow';

export interface SecurityListHeaderProps {
  valueLabel?: string;
  changeLabel?: string;
  /**
   * Its presence alone decides whether the header has a fourth column.
   */
  factorLabel?: string;
  onChangePress?: () => void;
  onFactorPress?: () => void;
}

interface ColumnLabelProps {
  label?: string;
  /**
   * The column's flex value from getColumns, not a width in points.
   */
  share: number;
  onPress?: () => void;
}

/**
 * Aligned to the right like the numbers below. The value column passes no onPress, so its label is
 * plain text.
 */
const ColumnLabel = ({ label, share, onPress }: ColumnLabelProps) => (
  <Flex alignItems="flex-end" flex={share} hitSlop={enlargedTouchArea} onPress={onPress}>
    <TextLabel numberOfLines={1} size="S" textTheme="Placeholder">
      {label}
    </TextLabel>
  </Flex>
);

/** The labels over the columns of `SecurityMoversRow`. */
export const SecurityListHeader = memo(
  ({
    valueLabel,
    changeLabel,
    factorLabel,
    onChangePress,
    onFactorPress,
  }: SecurityListHeaderProps) => {
    const { styles } = useTheme(getStyles);
    // The label plays the part of withVolume in the rows. A list has to give both or neither:
    // otherwise the ticker column takes 31 in one and 44 in the other, and the labels no longer
    // stand over their numbers.
    const columns = getColumns(!!factorLabel);
    return (
      <Flex horizontal padding={[8, 16]} style={styles.ground} width="Fill">
        <Flex flex={columns.ticker} padding={LEFT_SIDE_PADDING} />
        <ColumnLabel label={valueLabel} share={columns.value} />
        <ColumnLabel label={changeLabel} onPress={onChangePress} share={columns.change} />
        {!!factorLabel && (
          <ColumnLabel label={factorLabel} onPress={onFactorPress} share={columns.factor} />
        )}
      </Flex>
    );
  },
);
SecurityListHeader.displayName = 'SecurityListHeader';
