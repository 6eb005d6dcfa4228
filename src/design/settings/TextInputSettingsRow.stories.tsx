import { useState } from 'react';
import { ROW_ARGS, type RowArgs } from '../../catalogue/rowSample';
import { defineStory, ICON, TEXT } from '../../catalogue/stories';
import { TextInputSettingsRow } from './TextInputSettingsRow';

const TextInputRowStory = (row: Omit<RowArgs, 'isTouchable'>) => {
  const [value, setValue] = useState('Lorem ipsum');
  return <TextInputSettingsRow {...row} onChangeText={setValue} value={value} />;
};

export default defineStory({
  title: 'Settings',
  name: 'Text Input Row',
  component: TextInputRowStory,
  args: { leftIcon: ROW_ARGS.leftIcon, label: 'Lorem ipsum' },
  argTypes: { leftIcon: ICON, label: TEXT },
});
