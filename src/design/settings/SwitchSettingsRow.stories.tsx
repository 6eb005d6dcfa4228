import { getRowPress, ROW_ARG_TYPES, ROW_ARGS, type RowArgs } from '../../catalogue/rowSample';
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
