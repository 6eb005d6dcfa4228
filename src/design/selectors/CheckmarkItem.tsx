import { Item, type ItemIconState, type ItemProps } from './Item';

const CHECKMARKS: ItemIconState = { defaultIcon: 'faRegularCheck', activeIcon: 'faSolidCheck' };

export const CheckmarkItem = <Value,>(props: Omit<ItemProps<Value>, 'iconState' | 'role'>) => (
  <Item {...props} iconState={CHECKMARKS} role="checkbox" />
);
