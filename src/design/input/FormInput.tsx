import { type Ref, useId } from 'react';
import { type TextInputProps as TextFieldProps, View } from 'react-native';
import { useAnnouncement } from '../hooks/useAnnouncement';
import { Flex } from '../layout/Flex';
import { TextLabel } from '../text/TextLabel';
import { getInputState } from '../tokens/derive';
import type { TextInputType } from './inputStyles';
import { TextInput, type TextInputHandle } from './TextInput';

export interface FormInputProps {
  ref?: Ref<TextInputHandle>;
  type?: TextInputType;
  /** Absent: the field looks successful. Empty, false or null: neutral. */
  error?: string | boolean | null;
  label?: string;
  inputProps?: TextFieldProps;
  showSuccessState?: boolean;
}

const labelGap = { height: 4 };
const errorGap = { height: 2 };

/** A text field with its label above and its error below. */
export const FormInput = ({
  ref,
  type,
  error,
  label,
  inputProps,
  showSuccessState,
}: FormInputProps) => {
  const errorId = useId();
  const errorText = typeof error === 'string' && error;
  useAnnouncement(errorText);
  const accessibility = {
    'aria-label': label,
    'aria-invalid': !!error,
    'aria-describedby': errorText ? errorId : undefined,
    accessibilityHint: errorText || undefined,
  };
  return (
    <Flex alignItems="flex-start" width="Fill">
      <TextLabel fontWeight="Medium" size="S">
        {label}
      </TextLabel>
      <View style={labelGap} />
      <TextInput
        ref={ref}
        inputProps={{ ...accessibility, ...inputProps }}
        showSuccessState={showSuccessState}
        size="M"
        state={getInputState(error)}
        type={type}
      />
      <View style={errorGap} />
      {!!errorText && (
        <TextLabel
          aria-live="polite"
          id={errorId}
          // Browsers announce no other text that comes together with its live region.
          role="alert"
          size="S"
          textTheme="MarketDown"
        >
          {errorText}
        </TextLabel>
      )}
    </Flex>
  );
};
