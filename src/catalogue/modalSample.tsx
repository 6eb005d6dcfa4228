import { View } from 'react-native';
import { ButtonTheme } from '../design/button/buttonStyles';
import { TextInput } from '../design/input/TextInput';
import { Flex } from '../design/layout/Flex';
import type { ModalButton } from '../design/modal/modalButtons';
import { TextLabel } from '../design/text/TextLabel';
import { selectOf, TEXT } from './stories';

/* What the stories of the dialog and of its bare card share. */

export interface ModalArgs {
  title: string;
  content: string;
  buttonCount: number;
}

export const MODAL_ARGS: ModalArgs = {
  title: 'Lorem ipsum',
  content: 'Lorem ipsum dolor sit lorem a amet, consectetur adipiscing elit, sed do eiusmod.',
  buttonCount: 2,
};
export const MODAL_ARG_TYPES = { title: TEXT, content: TEXT, buttonCount: selectOf([0, 1, 2, 3]) };

const BUTTONS = [
  { text: 'Cancel', theme: ButtonTheme.BrandSecondary },
  { text: 'Confirm', theme: ButtonTheme.BrandPrimary },
  { text: 'Delete', theme: ButtonTheme.Danger },
];

export const getModalButtons = (
  count: number,
  onPress: (label: string, ...details: unknown[]) => void,
): ModalButton[] =>
  BUTTONS.slice(0, count).map(button => ({
    ...button,
    onPress: (...details: unknown[]) => onPress(button.text, ...details),
  }));

const gap = { height: 12 };

interface ModalContentProps {
  content: string;
  text: string;
  setText: (text: string) => void;
}

export const SampleModalContent = ({ content, text, setText }: ModalContentProps) => (
  <Flex width="Fill">
    <TextLabel size="L" textAlign="Center" textTheme="Secondary">
      {content}
    </TextLabel>
    <View style={gap} />
    <TextInput
      inputProps={{ value: text, onChangeText: setText, placeholder: 'Enter text' }}
      size="M"
    />
  </Flex>
);
