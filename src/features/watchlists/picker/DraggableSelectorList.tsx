/*
 * Adapts the general ReorderList to a list of choices with one-line labels, where a tap picks and
 * a long press drags. Items, handlers and refresh control pass straight through from the caller,
 * while row look, row height, key and role are fixed here.
 */
import type { ReactNode } from 'react';
import { ReorderList, type ReorderListProps } from '../../../design/reorder/ReorderList';
import type { SelectorItem } from '../../../design/slideUp/SelectorList';
import { SelectorRow } from '../../../design/selectors/SelectorRow';

interface DraggableSelectorItem extends SelectorItem {
  active: boolean;
}

interface DraggableSelectorListProps extends Pick<
  ReorderListProps<DraggableSelectorItem>,
  'items' | 'onItemPress' | 'onDragEnd' | 'refreshControl'
> {
  /**
   * Handed on under the name footer, which is why it is split from the other props.
   */
  ListFooterComponent?: ReactNode;
}

/** With a label of one line. */
const ROW_HEIGHT = 64;

const getKey = ({ id }: SelectorItem) => id;

const renderItem = ({ label, active }: DraggableSelectorItem, onPress: () => void) => (
  <SelectorRow active={active} label={label} onPress={onPress} padding={[12, 16, 0, 16]} />
);

/** Choices that a long press lifts, to be dragged into another order. */
export const DraggableSelectorList = ({
  ListFooterComponent,
  ...list
}: DraggableSelectorListProps) => (
  <ReorderList
    {...list}
    dragBy="longPress"
    footer={ListFooterComponent}
    getKey={getKey}
    renderItem={renderItem}
    role="radiogroup"
    rowHeight={ROW_HEIGHT}
  />
);
