import { animateLayout } from '../../../core/platform/animateLayout';
import { isIOS } from '../../../core/platform/device';
import { EditableRow } from '../../../design/editableRow/EditableRow';
import { ListSeparator } from '../../../design/messages/ListSeparator';
import { ReorderGrip } from '../../../design/reorder/ReorderGrip';
import { ReorderList } from '../../../design/reorder/ReorderList';
import { UIBlankSpace } from '../../../design/slideUp/UIBlankSpace';
import type { CurrentSelectionRow } from './currentSelectionRows';

interface CurrentSelectionListProps {
  rows: readonly CurrentSelectionRow[];
  /** After a tap or a drag of the user, and never else. */
  onChange: (rows: readonly CurrentSelectionRow[]) => void;
}

const ROW_HEIGHT = 56;
const DRAG_SCALE = 1.012;

const getKey = ({ id }: CurrentSelectionRow) => id;

const renderRow = (
  { data: { label, periodLabel }, disabled }: CurrentSelectionRow,
  onPress: () => void,
) => (
  <>
    <EditableRow
      GripWrapper={ReorderGrip}
      deleted={disabled}
      disabled={disabled}
      horizontal
      label={label}
      name={periodLabel ? `${label} (${periodLabel})` : label}
      onPress={onPress}
      subLabel={periodLabel ?? undefined}
    />
    <ListSeparator />
  </>
);

export const CurrentSelectionList = ({ rows, onChange }: CurrentSelectionListProps) => (
  <ReorderList
    activeScale={DRAG_SCALE}
    dragBy="grip"
    footer={<UIBlankSpace />}
    getKey={getKey}
    items={rows}
    onDragEnd={({ items, from, to }) => {
      if (from !== to) onChange(items);
    }}
    onItemPress={({ id }) => {
      if (isIOS) animateLayout();
      onChange(rows.map(row => (row.id === id ? { ...row, disabled: !row.disabled } : row)));
    }}
    renderItem={renderRow}
    rowHeight={ROW_HEIGHT}
  />
);
