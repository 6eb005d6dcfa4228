import { memo } from 'react';
import { View } from 'react-native';
import type { DetailViewColumn } from './cellItem';
import { isDrawnAlike } from './cellLook';
import { DETAIL_VIEW_CELL_HEIGHT } from './cellSizes';
import { DetailViewCell } from './DetailViewCell';

/** The rows of a section that are drawn: from `start` up to, but without, `end`. */
export interface RowRange {
  start: number;
  end: number;
}

interface DetailViewSectionColumnProps extends RowRange {
  item: DetailViewColumn;
}

const Column = ({ item: { key, data }, start, end }: DetailViewSectionColumnProps) => (
  <View
    style={{
      height: data.length * DETAIL_VIEW_CELL_HEIGHT,
      paddingTop: start * DETAIL_VIEW_CELL_HEIGHT,
    }}
    testID={`column-${key}`}
  >
    {data.slice(start, end).map(cell => (
      <DetailViewCell key={cell.tickerId} item={cell} />
    ))}
  </View>
);

const drawsAlike = (before: DetailViewSectionColumnProps, after: DetailViewSectionColumnProps) => {
  const { item, start, end } = after;
  if (before.start !== start || before.end !== end) return false;
  if (before.item.data.length !== item.data.length) return false;
  for (let row = start; row < end; row++) {
    if (!isDrawnAlike(before.item.data[row], item.data[row])) return false;
  }
  return true;
};

/** The stack of one column's cells within a section, with blank space for those not drawn. */
export const DetailViewSectionColumn = memo(Column, drawsAlike);
