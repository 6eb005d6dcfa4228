import { NewsGroup, NewsSubGroup } from '../../core/model/news/newsGroups';
import { defaultNewsGroup, NEWS_GROUPS } from './newsCatalogue';

it('holds every feed once, in order, and begins with the top news', () => {
  expect(Object.keys(NEWS_GROUPS)).toEqual(Object.values(NewsGroup));
  expect(Object.values(NEWS_GROUPS).flatMap(Object.keys)).toEqual(Object.values(NewsSubGroup));
  expect(defaultNewsGroup).toEqual({ id: 'TOP_NEWS', label: 'Top News' });
});
