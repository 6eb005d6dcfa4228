/*
 * Lays out a row of the movers list and the header above it. Both take their column widths from
 * one style sheet, which is what keeps labels and numbers in line, and both export their height so
 * that the list can compute positions without measuring. The row receives finished texts and adds
 * the colours and the arrow. A press on the change column goes to onChangePress, a press elsewhere
 * on the row to onPress.
 */
import { memo } from 'react';
import { Pressable, StyleSheet, type ViewStyle } from 'react-native';
import { useTheme } from '../../../design/hooks/useTheme';
import { Icon } from '../../../design/icon/Icon';
import { Flex } from '../../../design/layout/Flex';
import { TextLabel } from '../../../design/text/TextLabel';
import type { ThemeColors } from '../../../design/theme/colors';
import { STANDARD_LINE_HEIGHT_BY_SIZE } from '../../../design/tokens/sizes';
import { type ChangeDirection } from '../../../design/tokens/tokens';
import { getIconName, getTextTheme } from '../changeLooks';
import { ChangeIndicator } from './ChangeIndicator';
import { LEFT_SIDE_HEIGHT, SecurityRowLeftSide } from './SecurityRowLeftSide';

/**
 * Counts three times: as the row's padding, in its exported height, and as the negative margin
 * that lets the change column reach the row's edges.
 */
const ROW_PADDING = 10;
const HEADER_PADDING = 8;

/** Both at the system's standard text size. */
export const MOVERS_ROW_HEIGHT = 2 * ROW_PADDING + LEFT_SIDE_HEIGHT;
/**
 * The list adds this to the offset of every row, so it has to match the header's real height:
 * twice 8 of padding plus one line of S text.
 */
export const MOVERS_HEADER_HEIGHT = 2 * HEADER_PADDING + STANDARD_LINE_HEIGHT_BY_SIZE.S;

/**
 * The labels are small, so a touch counts up to 12 points beyond them, but just 8 on the right.
 */
const enlargedTouchArea = { top: 12, bottom: 12, left: 12, right: 8 };

/**
 * A column's share of the width, the same in the header and in every row. A longer number takes
 * what it needs from the name: cut off, it would tell nothing.
 */
const column = (share: number) =>
  ({
    minWidth: `${share}%`,
    flexShrink: 0,
    paddingLeft: 4,
    alignItems: 'flex-end',
    justifyContent: 'center',
  }) as const;
/** Takes presses over the whole height of the row. */
const fullHeight: ViewStyle = { alignSelf: 'stretch', marginVertical: -ROW_PADDING };

/**
 * Without volume the columns claim at least 27 + 29 = 56 percent, with it 27 + 27 + 15 = 69, and
 * the name gets what is left. A higher share here therefore shortens the names.
 */
const columns = StyleSheet.create({
  value: column(27),
  change: column(29),
  changeBesideVolume: column(27),
  factor: column(15),
  fullHeight,
});
/**
 * The row asks with withVolume, the header with the presence of its factor label. The two must
 * agree, or the label would stand beside its column.
 */
const getChangeColumn = (withVolume: boolean) =>
  withVolume ? columns.changeBesideVolume : columns.change;

const arrow: ViewStyle = { marginRight: 4 };

const getStyles = (colors: ThemeColors) => ({
  ground: { backgroundColor: colors['primary-background'] } satisfies ViewStyle,
});

/**
 * Depends on the direction alone, so a new amount with the same direction leaves the icon undrawn.
 */
const Arrow = memo(({ direction }: { direction?: ChangeDirection }) => {
  const icon = getIconName(direction);
  // A direction without an icon name draws nothing, and the number then stands alone in the pill.
  return icon && <Icon icon={icon} size="M" style={arrow} textTheme={getTextTheme(direction)} />;
});
Arrow.displayName = 'Arrow';

export interface SecurityMoversRowProps {
  ticker?: string;
  name?: string;
  value?: string;
  /**
   * Comes with its hyphen. The pill drops the first one, as the arrow shows the direction there.
   */
  change?: string;
  changeDirection?: ChangeDirection;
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
    // Keeps the sign that the pill drops, since the arrow is no text to be read out. Empty parts
    // fall away, and so does the factor without volume: "AAPL, Apple Inc., 123.45, -123.45, 5.2"
    // with it.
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
        <SecurityRowLeftSide name={name} ticker={ticker} />
        <TextLabel
          fontWeight="Medium"
          numberOfLines={1}
          size="XXL"
          style={columns.value}
          textAlign="Right"
        >
          {value}
        </TextLabel>
        <Pressable
          // No button of its own for screen readers: the one in the header does the same.
          accessible={false}
          focusable={false}
          tabIndex={-1}
          onPress={onChangePress}
          style={[getChangeColumn(withVolume), columns.fullHeight]}
        >
          <ChangeIndicator
            changeDirection={changeDirection}
            size="L"
            value={change.replace('-', '')}
          >
            <Arrow direction={changeDirection} />
          </ChangeIndicator>
        </Pressable>
        {withVolume && (
          <TextLabel
            fontWeight="Medium"
            numberOfLines={1}
            size="M"
            style={columns.factor}
            textAlign="Right"
            textTheme="Secondary"
          >
            {factor}
          </TextLabel>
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
   * Decides more than a text: without it, or when it is empty, the factor column is gone and the
   * change column takes its wider share.
   */
  factorLabel?: string;
  onChangePress?: () => void;
  onFactorPress?: () => void;
}

interface ColumnLabelProps {
  label?: string;
  style: ViewStyle;
  onPress?: () => void;
}

/**
 * Takes the same column style as the cells below, so the label ends at the right edge, where the
 * numbers end.
 */
const ColumnLabel = ({ label, style, onPress }: ColumnLabelProps) => (
  <Flex alignItems="flex-end" hitSlop={enlargedTouchArea} onPress={onPress} style={style}>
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
    return (
      <Flex
        horizontal
        justifyContent="flex-end"
        padding={[HEADER_PADDING, 16]}
        style={styles.ground}
        width="Fill"
      >
        <ColumnLabel label={valueLabel} style={columns.value} />
        <ColumnLabel
          label={changeLabel}
          onPress={onChangePress}
          style={getChangeColumn(!!factorLabel)}
        />
        {!!factorLabel && (
          <ColumnLabel label={factorLabel} onPress={onFactorPress} style={columns.factor} />
        )}
      </Flex>
    );
  },
);
SecurityListHeader.displayName = 'SecurityListHeader';
