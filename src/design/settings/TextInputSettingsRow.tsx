import type { Ref, RefObject } from 'react';
import type { TextInputProps as TextFieldProps } from 'react-native';
import type { TextInputType } from '../input/inputStyles';
import { TextInput, type TextInputHandle } from '../input/TextInput';
import { ElementState } from '../tokens/tokens';
import { SettingsRow, type SettingsRowProps } from './SettingsRow';

interface TextInputSettingsRowProps
  extends Pick<SettingsRowProps, 'leftIcon' | 'label' | 'fixedWidth'>, TextFieldProps {
  ref?: Ref<TextInputHandle>;
  inputType?: TextInputType;
  inputState?: ElementState;
  /** The return key leads there. */
  nextInput?: RefObject<TextInputHandle | null>;
}

export const TextInputSettingsRow = ({
  ref,
  leftIcon,
  label,
  fixedWidth,
  inputType,
  inputState,
  nextInput,
  ...field
}: TextInputSettingsRowProps) => (
  <SettingsRow fixedWidth={fixedWidth} isContentWide label={label} leftIcon={leftIcon}>
    <TextInput
      ref={ref}
      inputProps={{
        ...field,
        'aria-label': label,
        ...(inputState === ElementState.Error && { 'aria-invalid': true }),
        ...(nextInput && {
          returnKeyType: 'next',
          submitBehavior: 'submit',
          onSubmitEditing: () => nextInput.current?.focus(),
        }),
      }}
      isBordered={false}
      size="S"
      state={inputState}
      type={inputType}
    />
  </SettingsRow>
);
