import { getRowPress, ROW_ARG_TYPES, ROW_ARGS, type RowArgs } from '../../catalogue/rowSample';
import { defineStory, TEXT } from '../../catalogue/stories';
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
