import { Item, type ItemIconState, type ItemProps } from '../selectors/Item';

const RADIO_MARKS: ItemIconState = {
  defaultIcon: 'faRegularCircle',
  activeIcon: 'faRegularCircleDot',
};

export const RadioItem = <Value,>(props: Omit<ItemProps<Value>, 'iconState' | 'role'>) => (
  <Item {...props} iconState={RADIO_MARKS} role="radio" />
);
