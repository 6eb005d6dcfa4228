import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { DetailViewColumn } from '../cells/cellItem';
import { DETAIL_VIEW_CELL_HEIGHT } from '../cells/cellSizes';
import {
  DetailViewSectionColumn,
  drawsSameCells,
  type RowRange,
} from '../cells/DetailViewSectionColumn';
import { type SharedOffset, SidewaysList } from './SidewaysList';

interface DetailViewSectionsItemProps extends RowRange {
  /** The section's columns, the ticker first. */
  item: readonly DetailViewColumn[];
  /** The section's key. */
  itemId: string;
  offset: SharedOffset;
}

const styles = StyleSheet.create({ body: { flexDirection: 'row' } });

const Body = ({ item, itemId, offset, start, end }: DetailViewSectionsItemProps) => {
  const [tickers, ...columns] = item;
  const height = tickers.data.length * DETAIL_VIEW_CELL_HEIGHT;
  return (
    <View style={[styles.body, { height }]} testID={`section-${itemId}`}>
      {start < end && (
        <>
          <DetailViewSectionColumn end={end} item={tickers} start={start} />
          <SidewaysList id={itemId} offset={offset}>
            {columns.map(column => (
              <DetailViewSectionColumn key={column.key} end={end} item={column} start={start} />
            ))}
          </SidewaysList>
        </>
      )}
    </View>
  );
};

/** The rows of one section: the tickers stay, the other columns scroll. Blank far off the screen. */
export const DetailViewSectionsItem = memo(
  Body,
  (before, { item, start, end }) =>
    before.start === start &&
    before.end === end &&
    before.item.length === item.length &&
    item.every((column, position) => drawsSameCells(before.item[position], column, start, end)),
);
