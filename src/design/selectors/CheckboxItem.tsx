// No screen uses this yet.
import { Item, type ItemIconState, type ItemProps } from './Item';

const CHECKBOXES: ItemIconState = {
  defaultIcon: 'faRegularSquare',
  activeIcon: 'faSolidSquareCheck',
};

export const CheckboxItem = <Value,>(props: Omit<ItemProps<Value>, 'iconState' | 'role'>) => (
  <Item {...props} iconState={CHECKBOXES} role="checkbox" />
);
