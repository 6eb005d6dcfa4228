import { getRowPress, ROW_ARGS, type RowArgs } from '../../catalogue/rowSample';
import { BOOLEAN, defineStory, TEXT } from '../../catalogue/stories';
import { RadioSettingsRow } from './RadioSettingsRow';

interface RadioRowArgs extends Omit<RowArgs, 'leftIcon'> {
  active: boolean;
}

export default defineStory({
  title: 'Settings',
  name: 'Radio Row',
  component: ({ isTouchable, ...row }: RadioRowArgs) => (
    <RadioSettingsRow {...row} onPress={getRowPress(isTouchable)} />
  ),
  args: { label: ROW_ARGS.label, active: false, isTouchable: true },
  argTypes: { label: TEXT, active: BOOLEAN, isTouchable: BOOLEAN },
});
