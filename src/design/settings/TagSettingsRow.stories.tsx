import { getRowPress, ROW_ARG_TYPES, ROW_ARGS, type RowArgs } from '../../catalogue/rowSample';
import { defineStory, TEXT } from '../../catalogue/stories';
import { TagSettingsRow } from './TagSettingsRow';

export default defineStory({
  title: 'Settings',
  name: 'Tag Row',
  component: ({ isTouchable, ...row }: RowArgs & { tagLabel: string }) => (
    <TagSettingsRow {...row} onPress={getRowPress(isTouchable)} />
  ),
  args: { ...ROW_ARGS, tagLabel: 'Lorem ipsum' },
  argTypes: { ...ROW_ARG_TYPES, tagLabel: TEXT },
});
