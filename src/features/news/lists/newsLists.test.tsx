import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { FlatList, RefreshControl } from 'react-native';
import {
  focusedNavigation,
  FocusedScreen as wrapper,
} from '../../../core/navigation/testing/FocusedScreen';
import '../../../core/texts';
import { TextLabel } from '../../../design/text/TextLabel';
import type { NewsItem } from '../NewsItem';
import { pageOf, settle, startHub } from '../testing/testHub';
import { NewsList } from './NewsList';
import { NewsTab } from './NewsTab';
import { TagList } from './TagList';
import { WatchlistNewsTabComponent } from './WatchlistNewsTab';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const getTexts = () => screen.queryAllByText(/./).map(({ props }) => props.children);
const reachEnd = () => fireEvent(screen.UNSAFE_getByType(FlatList), 'endReached');
const pull = () => act(() => screen.UNSAFE_getByType(RefreshControl).props.onRefresh());

it.each([
  [2, ['AAPL', 'MSFT', '+1']],
  [3, ['AAPL', 'MSFT', 'NVDA']],
  [0, ['AAPL', 'MSFT', 'NVDA']],
  [undefined, ['AAPL', 'MSFT', 'NVDA']],
])('tags with the limit %s', (limit, texts) => {
  render(<TagList limit={limit} tags={['AAPL', 'MSFT', 'AAPL', 'NVDA']} />);
  expect(getTexts()).toEqual(texts);
});

it("a row without source has its type's label, and an item may come twice", () => {
  const complain = jest.spyOn(console, 'error');
  const item = { id: '1', title: 'T', date: 0, formattedDate: '' };
  const news: NewsItem[] = [
    { ...item, type: 'news', source: 'Wire', tags: ['A'] },
    { ...item, type: 'transcript' },
    { ...item, type: 'rssNews' },
  ];
  render(<NewsList news={news} onPress={jest.fn()} />);
  expect(getTexts().join(' ')).toBe('T A • Wire T • Transcript T •');
  expect(complain).not.toHaveBeenCalled();
});

it('a new page draws none of the rows above it, and a row opens its article', async () => {
  const { answer } = startHub();
  render(<NewsTab newsGroup="MACRO" newsSubGroup="fx" />, { wrapper });
  await answer(0, pageOf(['first'], 'c1'));
  // Drawn again, the title would have new properties.
  const getTitle = () => screen.UNSAFE_getAllByType(TextLabel)[0].props;
  const before = getTitle();
  reachEnd();
  await answer(1, pageOf(['second']));
  expect(before.children).toBe('first');
  expect(getTitle()).toBe(before);

  fireEvent.press(screen.getByText('second'));
  expect(focusedNavigation.navigate.mock.calls).toMatchObject([
    ['ARTICLE', { newsItem: { id: 'second', type: 'news' } }],
  ]);
  expect(screen.UNSAFE_queryByType(RefreshControl)).toBeNull();
});

describe('the news of a watchlist', () => {
  const draw = (id: string, ULXs: string[]) => (
    <WatchlistNewsTabComponent
      currentWatchlistID={id}
      currentWatchlistULXs={ULXs}
      newsTypes={['news', 'rssNews']}
    />
  );

  it('are never those of the one before', async () => {
    const { answer, getRequests } = startHub();
    render(draw('A', ['eq-a']), { wrapper });
    await settle();
    screen.rerender(draw('B', ['eq-b']));
    await answer(1, pageOf(['of B'], 'b1'));
    await answer(0, pageOf(['of A'], 'a1'));
    expect(getTexts().filter(text => text.startsWith('of'))).toEqual(['of B']);
    reachEnd();
    const query = { publicationTypes: 'mtn,rss', limit: 100 };
    expect(await getRequests()).toEqual([
      ['/v2/recent', query, { ULXs: ['eq-a'] }],
      ['/v2/recent', query, { ULXs: ['eq-b'] }],
      ['/v2/recent', { ...query, next: 'b1' }, { ULXs: ['eq-b'] }],
    ]);
  });

  it('reload for another number of securities, and at a pull', async () => {
    const { answer, getRequests } = startHub();
    render(draw('A', []), { wrapper });
    await answer(0, pageOf([]));
    expect(getTexts()).toEqual(['No items available', 'at this moment']);
    pull();
    await answer(1, pageOf(['story']));
    pull();
    expect(screen.queryByText('story')).toBeNull();
    expect(screen.getByLabelText('Loading')).toBeTruthy();

    for (const ULX of ['eq-a', 'eq-b']) {
      await settle();
      screen.rerender(draw('A', [ULX]));
    }
    expect((await getRequests()).map(([, , body]) => body)).toEqual(
      [[], [], [], ['eq-a']].map(ULXs => ({ ULXs })),
    );
  });
});
