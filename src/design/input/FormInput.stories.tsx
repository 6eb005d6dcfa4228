import { BOOLEAN, defineStory, enumArgType, TEXT } from '../../catalogue/stories';
import { FormInput } from './FormInput';
import { TextInputType } from './inputStyles';

interface FormInputArgs {
  type: TextInputType;
  placeholder: string;
  label: string;
  value: string;
  isError: boolean;
  error: string;
  showSuccessState: boolean;
}

export default defineStory({
  title: 'Controls',
  name: 'Form Input',
  component: ({ placeholder, value, isError, error, ...props }: FormInputArgs) => (
    <FormInput
      {...props}
      error={isError ? error : undefined}
      inputProps={{
        value,
        placeholder,
        autoFocus: true,
        autoCorrect: false,
        autoComplete: 'email',
        autoCapitalize: 'none',
        textContentType: 'username',
        keyboardType: 'email-address',
      }}
    />
  ),
  args: {
    type: 'text',
    placeholder: 'Lorem ipsum dolor sit amet',
    label: 'Email',
    value: '',
    isError: false,
    error: 'You have error',
    showSuccessState: false,
  },
  argTypes: {
    type: enumArgType(TextInputType),
    placeholder: TEXT,
    label: TEXT,
    value: TEXT,
    isError: BOOLEAN,
    error: TEXT,
    showSuccessState: BOOLEAN,
  },
});
