import { ROW_ARGS, ROW_ARG_TYPES, getRowPress, type RowArgs } from '../../catalogue/rowSample';
import { BOOLEAN, defineStory } from '../../catalogue/stories';
import { SwitchSettingsRow } from './SwitchSettingsRow';

export default defineStory({
  title: 'Settings',
  name: 'Switch Row',
  component: ({ isTouchable, ...row }: RowArgs & { on: boolean }) => (
    <SwitchSettingsRow {...row} onPress={getRowPress(isTouchable)} />
  ),
  args: { ...ROW_ARGS, on: true },
  argTypes: { ...ROW_ARG_TYPES, on: BOOLEAN },
});
