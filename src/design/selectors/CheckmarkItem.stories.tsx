import { ITEM_ARG_TYPES, ITEM_ARGS, type ItemArgs, SAMPLE_ITEM } from '../../catalogue/itemSample';
import { defineStory } from '../../catalogue/stories';
import { WhitePanel } from '../../catalogue/WhitePanel';
import { CheckmarkItem } from './CheckmarkItem';

export default defineStory({
  title: 'Item',
  name: 'Checkmark',
  component: (props: ItemArgs) => (
    <WhitePanel>
      <CheckmarkItem {...props} item={SAMPLE_ITEM} onChangeItemSelection={() => {}} />
    </WhitePanel>
  ),
  args: ITEM_ARGS,
  argTypes: ITEM_ARG_TYPES,
});
