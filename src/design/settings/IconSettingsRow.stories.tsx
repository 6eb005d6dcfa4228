import { getRowPress, ROW_ARG_TYPES, ROW_ARGS, type RowArgs } from '../../catalogue/rowSample';
import { defineStory, ICON } from '../../catalogue/stories';
import type { FontAwesomeIcons } from '../tokens/fontAwesomeIcons';
import { IconSettingsRow } from './IconSettingsRow';

interface IconRowArgs extends RowArgs {
  rightIcon?: FontAwesomeIcons;
}

export default defineStory({
  title: 'Settings',
  name: 'Icon Row',
  component: ({ isTouchable, ...row }: IconRowArgs) => (
    <IconSettingsRow {...row} onPress={getRowPress(isTouchable)} />
  ),
  args: { ...ROW_ARGS, rightIcon: 'faSolidChevronRight' },
  argTypes: { ...ROW_ARG_TYPES, rightIcon: ICON },
});
