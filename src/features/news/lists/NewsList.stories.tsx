import { View } from 'react-native';
import { action } from '../../../catalogue/actionLog';
import { defineStory, NUMBER, toCount } from '../../../catalogue/stories';
import { NewsType } from '../../../core/model/appTypes';
import type { NewsItem } from '../NewsItem';
import { NewsList } from './NewsList';

const TITLE =
  "Lorem Ipsum is simply dummy text of the printing and typesetting industry. Lorem Ipsum has been the industry's standard dummy text ever since the 1500s, when an unknown printer took a galley of type and scrambled it to make a type specimen book.";
/** Some 116 days. */
const MAXIMUM_AGE = 10_000_000_000;

const area = { flex: 1, alignSelf: 'stretch' as const };

const createItem = (index: number): NewsItem => {
  const date = new Date(Date.now() - Math.floor(Math.random() * MAXIMUM_AGE)).toISOString();
  return {
    id: String(index),
    source: `Publisher ${index + 1}`,
    title: TITLE,
    date,
    type: NewsType.rssNews,
  };
};

export default defineStory({
  title: 'News',
  name: 'List',
  component: ({ count }: { count: number }) => (
    <View style={area}>
      <NewsList
        news={Array.from({ length: toCount(count) }, (_, index) => createItem(index))}
        onPress={action('News pressed')}
      />
    </View>
  ),
  args: { count: 5 },
  argTypes: { count: NUMBER },
});
