import { useMemo, useState } from 'react';
import { defineStory, TEXT } from '../../catalogue/stories';
import { Tabs } from './Tabs';

interface TabsArgs {
  textFirstTab: string;
  textSecondTab: string;
  textThirdTab: string;
}

const TabsStory = ({ textFirstTab, textSecondTab, textThirdTab }: TabsArgs) => {
  const [selectedKey, setSelectedKey] = useState('first');
  const items = useMemo(
    () => [
      { key: 'first', title: textFirstTab },
      { key: 'second', title: textSecondTab },
      { key: 'third', title: textThirdTab },
    ],
    [textFirstTab, textSecondTab, textThirdTab],
  );
  return <Tabs items={items} selectedItemKey={selectedKey} setSelectedItemKey={setSelectedKey} />;
};

export default defineStory({
  title: 'Tabs',
  name: 'Tabs',
  component: TabsStory,
  args: { textFirstTab: 'Hello', textSecondTab: 'Goodbye', textThirdTab: 'Good Afternoon' },
  argTypes: { textFirstTab: TEXT, textSecondTab: TEXT, textThirdTab: TEXT },
});
