import type { ComponentType } from 'react';
import type { ItemProps } from '../design/selectors/Item';
import type { Size } from '../design/tokens/sizes';
import { BOOLEAN, defineStory, SIZE } from './stories';
import { WhitePanel } from './WhitePanel';

/* What the stories of the rows that can be selected share. */

export const SAMPLE_ITEM = { value: '0', label: 'Sample Label' };

export interface ItemArgs {
  size: Size;
  isSelected: boolean;
}
export const ITEM_ARGS: ItemArgs = { size: 'M', isSelected: false };
export const ITEM_ARG_TYPES = { size: SIZE, isSelected: BOOLEAN };

/** The story of a row that brings its own icons. */
export const defineItemStory = (
  name: string,
  MarkedItem: ComponentType<Omit<ItemProps, 'iconState' | 'role'>>,
) =>
  defineStory({
    title: 'Item',
    name,
    component: (props: ItemArgs) => (
      <WhitePanel>
        <MarkedItem {...props} item={SAMPLE_ITEM} onChangeItemSelection={() => {}} />
      </WhitePanel>
    ),
    args: ITEM_ARGS,
    argTypes: ITEM_ARG_TYPES,
  });
