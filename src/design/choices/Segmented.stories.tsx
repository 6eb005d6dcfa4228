import { useState } from 'react';
import { logAction } from '../../catalogue/actionLog';
import { defineStory, TEXT } from '../../catalogue/stories';
import { animateLayout } from '../../core/platform/animateLayout';
import { Flex } from '../layout/Flex';
import { Segmented } from './Segmented';

const SegmentedStory = ({ itemOne, itemTwo }: { itemOne: string; itemTwo: string }) => {
  const [selectedIndex, setSelectedIndex] = useState(0);
  const select = (index: number) => {
    animateLayout();
    setSelectedIndex(index);
    logAction(`Selected item index: ${index}`);
  };
  return (
    <Flex flex={1} justifyContent="center" padding={[0, 8]} width="Fill">
      <Segmented items={[itemOne, itemTwo]} onSelect={select} selectedIndex={selectedIndex} />
    </Flex>
  );
};

export default defineStory({
  title: 'Controls',
  name: 'Segmented',
  component: SegmentedStory,
  args: { itemOne: 'Item One', itemTwo: 'Item Two' },
  argTypes: { itemOne: TEXT, itemTwo: TEXT },
});
