import { ROW_ARGS, ROW_ARG_TYPES, getRowPress, type RowArgs } from '../../catalogue/rowSample';
import { TEXT, defineStory } from '../../catalogue/stories';
import { TextSettingsRow } from './TextSettingsRow';

export default defineStory({
  title: 'Settings',
  name: 'Text Row',
  component: ({ isTouchable, ...row }: RowArgs & { rightLabel: string }) => (
    <TextSettingsRow {...row} onPress={getRowPress(isTouchable)} />
  ),
  args: { ...ROW_ARGS, rightLabel: 'Lorem ipsum' },
  argTypes: { ...ROW_ARG_TYPES, rightLabel: TEXT },
});
