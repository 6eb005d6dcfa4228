import { action } from '../../catalogue/actionLog';
import { ITEM_ARG_TYPES, ITEM_ARGS, type ItemArgs, SAMPLE_ITEM } from '../../catalogue/itemSample';
import { defineStory, ICON } from '../../catalogue/stories';
import { WhitePanel } from '../../catalogue/WhitePanel';
import type { FontAwesomeIcons } from '../tokens/fontAwesomeIcons';
import { Item, type ItemIconState } from './Item';

interface BaseItemArgs extends ItemArgs {
  defaultIcon?: FontAwesomeIcons;
  activeIcon?: FontAwesomeIcons;
}

export default defineStory({
  title: 'Item',
  name: 'Base Item',
  component: ({ defaultIcon, activeIcon, ...props }: BaseItemArgs) => (
    <WhitePanel>
      <Item
        {...props}
        iconState={{ defaultIcon, activeIcon } as ItemIconState}
        item={SAMPLE_ITEM}
        onChangeItemSelection={action('onChangeItemSelection')}
      />
    </WhitePanel>
  ),
  args: { ...ITEM_ARGS, defaultIcon: undefined, activeIcon: undefined },
  argTypes: { ...ITEM_ARG_TYPES, defaultIcon: ICON, activeIcon: ICON },
});
