import { memo } from 'react';
import { EditableRow, type EditableRowProps } from '../../../design/editableRow/EditableRow';
import { ListSeparator } from '../../../design/messages/ListSeparator';
import { ReorderGrip } from '../../../design/reorder/ReorderGrip';

interface EditRowProps extends Pick<
  EditableRowProps,
  'label' | 'subLabel' | 'deleted' | 'disabled'
> {
  rowKey: string;
  onToggle: (key: string) => void;
  onEdit?: (key: string) => void;
}

/** A ticker or a group. It takes plain values, so that an edit draws only the rows it changes. */
export const EditRow = memo(({ rowKey, onToggle, onEdit, ...row }: EditRowProps) => (
  <>
    <EditableRow
      {...row}
      GripWrapper={ReorderGrip}
      onEdit={onEdit && (() => onEdit(rowKey))}
      onPress={() => onToggle(rowKey)}
    />
    <ListSeparator />
  </>
));
EditRow.displayName = 'EditRow';
