import { useState } from 'react';
import { View, type ViewStyle } from 'react-native';
import { TextInput } from '../design/input/TextInput';
import { IconSettingsRow } from '../design/settings/IconSettingsRow';
import { SettingsRow } from '../design/settings/SettingsRow';
import { SwitchSettingsRow } from '../design/settings/SwitchSettingsRow';
import { SelectorListModal } from '../design/slideUp/SelectorListModal';
import { SlideUpHeader } from '../design/slideUp/SlideUpHeader';
import { TextLabel } from '../design/text/TextLabel';
import type { ArgType, SelectArgType, Story } from './stories';
import { findOption, parseValue, type StoryArgs, toText } from './storyArgs';

interface ControlProps<Control = ArgType> {
  name: string;
  argType: Control;
  value: unknown;
  onChange: (value: unknown) => void;
}

const field: ViewStyle = { flex: 1, paddingVertical: 4, paddingRight: 16 };
const hint: ViewStyle = { padding: 16 };

const TextControl = ({ name, argType, value, onChange }: ControlProps) => {
  // What is typed may be no number yet, such as "-".
  const [text, setText] = useState(toText(value));
  const change = (newText: string) => {
    setText(newText);
    const parsed = parseValue(argType, newText);
    if (parsed) onChange(parsed.value);
  };
  return (
    <SettingsRow fixedWidth isContentWide label={name}>
      <View style={field}>
        <TextInput
          inputProps={{
            'aria-label': name,
            autoCapitalize: 'none',
            autoCorrect: false,
            inputMode: argType.control === 'number' ? 'decimal' : 'text',
            onChangeText: change,
            value: text,
          }}
          size="S"
        />
      </View>
    </SettingsRow>
  );
};

const SelectControl = ({ name, argType, value, onChange }: ControlProps<SelectArgType>) => {
  const [isOpen, setOpen] = useState(false);
  const items = argType.options.map(option => ({ id: String(option), label: String(option) }));
  const current = String(findOption(argType, value));
  return (
    <>
      <IconSettingsRow
        label={name}
        leftText={current}
        onPress={() => setOpen(true)}
        rightIcon="faRegularChevronDown"
      />
      <SelectorListModal
        activeItem={{ id: current, label: current }}
        data={items}
        isVisible={isOpen}
        onSelectItem={({ id }) => {
          onChange(parseValue(argType, id)?.value);
          setOpen(false);
        }}
        visibilitySetter={setOpen}
      >
        <SlideUpHeader
          buttonLabel="Close"
          onPressHeaderButton={() => setOpen(false)}
          title={name}
        />
      </SelectorListModal>
    </>
  );
};

const Control = ({ argType, ...props }: ControlProps) => {
  switch (argType.control) {
    case 'boolean':
      return <SwitchSettingsRow label={props.name} on={!!props.value} onChange={props.onChange} />;
    case 'select':
      return <SelectControl {...props} argType={argType} />;
    default:
      return <TextControl {...props} argType={argType} />;
  }
};

interface ControlsProps {
  story: Story;
  args: StoryArgs;
  onChange: (name: string, value: unknown) => void;
}

export const Controls = ({ story: { argTypes = {} }, args, onChange }: ControlsProps) => {
  const entries = Object.entries<ArgType>(argTypes);
  if (entries.length === 0) {
    return (
      <View style={hint}>
        <TextLabel size="M" textTheme="Secondary">
          This story has no controls.
        </TextLabel>
      </View>
    );
  }
  return entries.map(([name, argType]) => (
    <Control
      key={name}
      argType={argType}
      name={name}
      onChange={value => onChange(name, value)}
      value={args[name]}
    />
  ));
};
