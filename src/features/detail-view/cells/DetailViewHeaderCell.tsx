import { memo } from 'react';
import { useTranslation } from 'react-i18next';
import { Pressable, StyleSheet, View } from 'react-native';
import { WatchlistColumnSortingOrder } from '../../../core/model/appTypes';
import { useTheme } from '../../../design/hooks/useTheme';
import { Icon } from '../../../design/icon/Icon';
import { TextLabel } from '../../../design/text/TextLabel';
import { ValueUnitCurrencyFactorType } from '../catalogue/ValueUnitCurrencyFactorType';
import { checkCurrencyDenominationFormat, isTextCell } from './cellKinds';
import {
  DETAIL_VIEW_CELL_HEIGHT,
  DETAIL_VIEW_CELL_PADDING,
  getDetailViewCellWidthStyle,
} from './cellSizes';
import { getStyles } from './cellStyles';

export interface DetailViewHeaderCellProps {
  label: string;
  columnKey: string;
  setSorted?: (columnKey: string) => void;
  sortedOrder?: WatchlistColumnSortingOrder;
  isUnderline?: boolean;
  cellFormat?: string;
  /** The column's value format. */
  formatUnit?: string | null;
}

const HEIGHT = DETAIL_VIEW_CELL_HEIGHT + 10;

const styles = StyleSheet.create({
  cell: { height: HEIGHT, justifyContent: 'flex-end', paddingBottom: 6 },
  row: { flexDirection: 'row', alignItems: 'flex-end' },
  atStart: { paddingLeft: DETAIL_VIEW_CELL_PADDING },
  atEnd: { justifyContent: 'flex-end' },
  label: { flexShrink: 1 },
  // The arrow is narrower than its icon, whose blank sides would take room from the label.
  icon: {
    width: DETAIL_VIEW_CELL_PADDING,
    alignItems: 'center',
    overflow: 'hidden',
    paddingBottom: 2,
  },
  line: { right: 0 },
});

/** The line under the header row, as wide as the view that holds it. */
export const HeaderUnderline = () => (
  <View style={[useTheme(getStyles).styles.rowUnderline, styles.line]} />
);

export const DetailViewHeaderCell = memo(
  ({
    label,
    columnKey,
    setSorted,
    sortedOrder,
    isUnderline = false,
    cellFormat,
    formatUnit,
  }: DetailViewHeaderCellProps) => {
    const { t } = useTranslation();
    const { colors } = useTheme().theme;
    const isText = isTextCell(cellFormat);
    // Amounts are equally wide in both denominations.
    const format = checkCurrencyDenominationFormat(
      formatUnit,
      ValueUnitCurrencyFactorType.MILLIONS,
    );
    const isAscending = sortedOrder === WatchlistColumnSortingOrder.ASC;
    return (
      <Pressable
        aria-label={t(`accessibility:sorted.${sortedOrder ?? 'none'}`, { label })}
        onPress={() => setSorted?.(columnKey)}
        role="button"
        style={[styles.cell, getDetailViewCellWidthStyle(cellFormat, columnKey, format)]}
        testID={`header-${columnKey}`}
      >
        <View style={[styles.row, isText ? styles.atStart : styles.atEnd]}>
          <View style={styles.label}>
            <TextLabel
              fontWeight="Medium"
              lineHeight="Compact"
              numberOfLines={2}
              size="S"
              textAlign={isText ? 'Left' : 'Right'}
              textTheme="Placeholder"
            >
              {label}
            </TextLabel>
          </View>
          <View style={styles.icon}>
            <Icon
              color={colors[sortedOrder ? 'text-primary' : 'text-dim']}
              icon={isAscending ? 'faRegularUpIndicator' : 'faRegularDownIndicator'}
              size="S"
            />
          </View>
        </View>
        {isUnderline && <HeaderUnderline />}
      </Pressable>
    );
  },
);
DetailViewHeaderCell.displayName = 'DetailViewHeaderCell';
