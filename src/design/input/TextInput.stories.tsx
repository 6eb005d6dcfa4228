import { action } from '../../catalogue/actionLog';
import { defineStory, enumArgType, ICON } from '../../catalogue/stories';
import { BackgroundTheme, ElementState } from '../tokens/tokens';
import { InputSize } from './inputStyles';
import { TextInput, type TextInputProps } from './TextInput';

interface TextInputArgs extends Pick<
  TextInputProps,
  'theme' | 'size' | 'state' | 'leftIconName' | 'rightIconName'
> {
  placeholder: string;
}

export default defineStory({
  title: 'Controls',
  name: 'Text Input',
  component: ({ placeholder, ...props }: TextInputArgs) => (
    <TextInput
      {...props}
      inputProps={{ placeholder }}
      onRightIconPress={action('Right icon pressed')}
    />
  ),
  args: {
    theme: 'Primary',
    size: 'M',
    state: 'Default',
    placeholder: 'Lorem ipsum dolor sit amet',
    leftIconName: undefined,
    rightIconName: undefined,
  },
  argTypes: {
    theme: enumArgType(BackgroundTheme),
    size: enumArgType(InputSize),
    state: enumArgType(ElementState),
    leftIconName: ICON,
    rightIconName: ICON,
  },
});
