import { View } from 'react-native';
import { defineStory } from '../../catalogue/stories';
import { Flex } from '../layout/Flex';
import { Block } from './Block';

export default defineStory({
  title: 'Block',
  name: 'Block',
  component: () => (
    <Flex padding={12} width="Fill">
      <Block>
        <View />
      </Block>
    </Flex>
  ),
});
