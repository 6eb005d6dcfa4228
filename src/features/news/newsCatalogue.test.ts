import { MtnTopicLabel } from '../../core/model/news/codes';
import { NewsSubGroup } from '../../core/model/news/newsGroups';
import { news } from '../../core/texts/news';
import { defaultNewsGroup, NEWS_GROUPS } from './newsCatalogue';

type Topic = keyof typeof MtnTopicLabel;

it('holds every feed once, and begins with the top news', () => {
  const feeds = Object.values(NEWS_GROUPS).flatMap(Object.keys);
  expect(feeds.sort()).toEqual(Object.values(NewsSubGroup).sort());
  expect(defaultNewsGroup).toEqual({ id: 'TOP_NEWS', label: 'Top News' });
});

it('asks for the topic that a feed is titled after, and for none in two feeds', () => {
  const { TOP_NEWS: _, ...groups } = NEWS_GROUPS;
  const feeds = Object.values(groups).flatMap(group =>
    Object.entries(group).map(([name, { params }]) => {
      const { included = [] } = (params?.mtnTopics ?? {}) as { included?: Topic[] };
      const topics = included.map(code => MtnTopicLabel[code]);
      return { title: news.subGroups[name as NewsSubGroup], topics };
    }),
  );
  const labels = Object.values(MtnTopicLabel);
  const titled = feeds.filter(({ title }) => labels.includes(title));
  titled.forEach(({ title, topics }) => expect(topics).toEqual([title]));
  const asked = feeds.flatMap(({ topics }) => topics);
  expect(new Set(asked).size).toBe(asked.length);
});
