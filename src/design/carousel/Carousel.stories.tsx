import { View, type ViewStyle } from 'react-native';
import { defineStory } from '../../catalogue/stories';
import { Flex } from '../layout/Flex';
import { TextLabel } from '../text/TextLabel';
import { Carousel } from './Carousel';

const COLORS = ['red', 'orange', 'yellow', 'green', 'blue', 'indigo', 'violet'];
const PAGES = [1, 2, 3];

// The pages are as wide as the window: this takes back the inner spacing around the story.
const strip: ViewStyle = { alignSelf: 'stretch', marginHorizontal: -8, overflow: 'hidden' };

export default defineStory({
  title: 'Carousel',
  name: 'Carousel',
  component: () => (
    <View style={strip}>
      <Carousel
        pages={PAGES}
        renderPage={(_, index) => (
          <Flex flex={1} justifyContent="center" style={{ backgroundColor: COLORS[index] }}>
            <TextLabel size="XXXXL">{`Page ${index + 1}`}</TextLabel>
          </Flex>
        )}
      >
        <Flex horizontal padding={16}>
          <TextLabel size="M">Lorem ipsum</TextLabel>
        </Flex>
      </Carousel>
    </View>
  ),
});
