import { ITEM_ARG_TYPES, ITEM_ARGS, type ItemArgs, SAMPLE_ITEM } from '../../catalogue/itemSample';
import { defineStory } from '../../catalogue/stories';
import { WhitePanel } from '../../catalogue/WhitePanel';
import { CheckboxItem } from './CheckboxItem';

export default defineStory({
  title: 'Item',
  name: 'Checkbox',
  component: (props: ItemArgs) => (
    <WhitePanel>
      <CheckboxItem {...props} item={SAMPLE_ITEM} onChangeItemSelection={() => {}} />
    </WhitePanel>
  ),
  args: ITEM_ARGS,
  argTypes: ITEM_ARG_TYPES,
});
