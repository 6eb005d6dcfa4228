import { getRowPress, ROW_ARG_TYPES, ROW_ARGS, type RowArgs } from '../../catalogue/rowSample';
import { defineStory } from '../../catalogue/stories';
import { SettingsRow } from './SettingsRow';

export default defineStory({
  title: 'Settings',
  name: 'Row',
  component: ({ isTouchable, ...row }: RowArgs) => (
    <SettingsRow {...row} onPress={getRowPress(isTouchable)} />
  ),
  args: ROW_ARGS,
  argTypes: ROW_ARG_TYPES,
});
