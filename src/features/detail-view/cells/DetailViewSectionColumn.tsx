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

/** Whether a stack that shows one column in these rows can stay as it is for the other. */
export const drawsSameCells = (
  a: DetailViewColumn,
  b: DetailViewColumn,
  start: number,
  end: number,
) => {
  if (a.key !== b.key || a.data.length !== b.data.length) return false;
  for (let row = start; row < end; row++) {
    if (!isDrawnAlike(a.data[row], b.data[row])) return false;
  }
  return true;
};

/** The stack of one column's cells within a section, with blank space for those not drawn. */
export const DetailViewSectionColumn = memo(
  Column,
  (before, { item, start, end }) =>
    before.start === start && before.end === end && drawsSameCells(before.item, item, start, end),
);
