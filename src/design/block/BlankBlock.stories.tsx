import { defineStory, TEXT } from '../../catalogue/stories';
import { Flex } from '../layout/Flex';
import { BlankBlock, type BlankBlockProps } from './BlankBlock';

export default defineStory({
  title: 'Block',
  name: 'Block Blank (Preset)',
  component: (props: BlankBlockProps) => (
    <Flex padding={12} width="Fill">
      <BlankBlock {...props} />
    </Flex>
  ),
  args: {
    title: 'Sample Block',
    body: 'Lorem ipsum dolor sit amet, consectetur adipiscing elit.',
  },
  argTypes: { title: TEXT, body: TEXT },
});
