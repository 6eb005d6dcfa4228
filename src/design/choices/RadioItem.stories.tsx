import { ITEM_ARG_TYPES, ITEM_ARGS, type ItemArgs, SAMPLE_ITEM } from '../../catalogue/itemSample';
import { defineStory } from '../../catalogue/stories';
import { WhitePanel } from '../../catalogue/WhitePanel';
import { RadioItem } from './RadioItem';

export default defineStory({
  title: 'Item',
  name: 'Radio',
  component: (props: ItemArgs) => (
    <WhitePanel>
      <RadioItem {...props} item={SAMPLE_ITEM} onChangeItemSelection={() => {}} />
    </WhitePanel>
  ),
  args: ITEM_ARGS,
  argTypes: ITEM_ARG_TYPES,
});
