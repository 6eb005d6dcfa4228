import { action } from '../../catalogue/actionLog';
import { getRowPress, ROW_ARG_TYPES, ROW_ARGS, type RowArgs } from '../../catalogue/rowSample';
import { defineStory, enumArgType, ICON } from '../../catalogue/stories';
import { ButtonTheme } from '../button/buttonStyles';
import type { FontAwesomeIcons } from '../tokens/fontAwesomeIcons';
import { ButtonSettingsRow } from './ButtonSettingsRow';

interface ButtonRowArgs extends RowArgs {
  buttonIcon?: FontAwesomeIcons;
  buttonTheme: ButtonTheme;
}

export default defineStory({
  title: 'Settings',
  name: 'Button Row',
  component: ({ isTouchable, ...row }: ButtonRowArgs) => (
    <ButtonSettingsRow
      {...row}
      onButtonPress={action('Button pressed')}
      onPress={getRowPress(isTouchable)}
    />
  ),
  args: { ...ROW_ARGS, buttonIcon: 'faSolidChevronRight', buttonTheme: ButtonTheme.Primary },
  argTypes: { ...ROW_ARG_TYPES, buttonIcon: ICON, buttonTheme: enumArgType(ButtonTheme) },
});
