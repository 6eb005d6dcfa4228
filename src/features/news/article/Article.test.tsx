/*
 * Runs the article screen in a real stack navigator, with the network, the browser and the web
 * view replaced. `start` sets up the answers and puts a security page below, `open` navigates to
 * an article, and `wait` moves the fake clock on. Answers arrive after a set delay, so each test
 * can look at the screen before, between and after them. Most checks read either the visible text,
 * the calls of `openLink` or the names of the routes left in the stack.
 */
import 'react-native-gesture-handler/jestSetup';
import '../../../core/texts';
import {
  createNavigationContainerRef,
  NavigationContainer,
  type ParamListBase,
  StackActions,
} from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { NewsType } from '../../../core/model/appTypes';
import { setRootNavigator } from '../../../core/navigation/navigator';
import { openLink } from '../../../core/platform/openLink';
import { ThemeContext } from '../../../design/theme/ThemeContext';
import { DEFAULT_DARK_THEME, DEFAULT_THEME } from '../../../design/theme/themes';
import { PubHubService } from '../../../services';
import { type Answer, replaceNetwork } from '../../../services/testing/testNetwork';
import { ArticleComponent } from './Article';

// The phone's own parts.
jest.mock('../../../core/platform/openLink');
// A plain string stands in as the component, so tests can find the page by that name and read the
// props it was given.
jest.mock('react-native-webview', () => ({ WebView: 'PlatformWebView' }));

/**
 * A complete story whose companies and topics are empty, so neither tag section shows unless a
 * test fills one.
 */
const story = (title: string) => ({
  title,
  createdAt: '2019-05-06T12:00:00.000Z',
  source: 'Wire',
  paragraphs: ['First.', 'Second.'],
  companies: [],
  topics: [],
});
/**
 * The address has an http scheme and a bare bar on purpose: the tests expect it to be opened as
 * https, with the bar as %7C.
 */
const rssItem = {
  title: 'Outside',
  pubDate: '2019-05-06T12:00:00.000Z',
  link: 'http://a.test/b|c',
};

const Stack = createStackNavigator();
const navigation = createNavigationContainerRef<ParamListBase>();
const markAsRead = jest.fn();
const Nothing = () => null;
/**
 * The component without its `connect` wrapper, so the tests need no store and can watch
 * `markAsRead` directly.
 */
const Screen = () => <ArticleComponent markNotificationsAsRead={markAsRead} />;

/**
 * The theme is a prop so that a rerender can change it while the navigator and its routes stay.
 */
const App = ({ theme = DEFAULT_THEME }) => (
  <ThemeContext.Provider value={{ theme, setTheme: jest.fn() }}>
    <NavigationContainer ref={navigation}>
      <Stack.Navigator screenOptions={{ headerShown: false }}>
        <Stack.Screen component={Nothing} name="TABS" />
        <Stack.Screen component={Nothing} name="SECURITY_ANALYSIS" />
        <Stack.Screen component={Screen} name="ARTICLE" />
      </Stack.Navigator>
    </NavigationContainer>
  </ThemeContext.Provider>
);

/**
 * The async form also lets promise callbacks run between timers, so `wait(0)` is enough to settle
 * work that needs no time.
 */
const wait = (time: number) => act(() => jest.advanceTimersByTimeAsync(time));
const getRoutes = () => navigation.getRootState()?.routes.map(({ name }) => name);
const pushSecurity = () => act(() => navigation.dispatch(StackActions.push('SECURITY_ANALYSIS')));
const goBack = () => act(() => navigation.goBack());

/** The app with a security page on top, and a hub that answers by id: after 100 ms unless told. */
const start = (answers: Record<string, Answer & { delay?: number }> = {}) => {
  // The last part of the address is taken as the id. `answers` is read at each request, so a test
  // may replace an entry between two tries.
  const requests = replaceNetwork(({ url }) => {
    const { delay = 100, ...answer } = answers[url.split('/').pop()!];
    // `setTimeout` hands its third argument to `resolve`, so the promise gives the answer without
    // the delay field.
    return new Promise(resolve => setTimeout(resolve, delay, answer));
  });
  PubHubService.init();
  render(<App />);
  setRootNavigator(navigation);
  // Has to follow `render`: the navigation ref can dispatch only once its container is mounted.
  pushSecurity();
  return requests;
};

const open = async (type: NewsType, id: string, notificationId?: string) => {
  // With an article already on top, this changes the params of that screen and adds no second one.
  // Tests use it to give a screen its next article.
  act(() => navigation.navigate('ARTICLE', { newsItem: { id, type }, notificationId }));
  await wait(0);
};

beforeEach(() => {
  jest.clearAllMocks();
  // Clearing mocks keeps their implementations, so the default is set again after a test that made
  // `openLink` answer false.
  jest.mocked(openLink).mockResolvedValue(true);
  jest.useFakeTimers();
});
afterEach(() => jest.useRealTimers());

// The answer takes 100 ms, so the loader must show first. The padded title must come out trimmed,
// and the empty topics must leave no heading behind.
it('shows a story, and opens its ticker above it though a security page lies below', async () => {
  const companies = [{ ULX: 'eq-aaaaaa', ticker: 'AAA' }];
  start({ a: { data: { ...story(' Title '), companies } } });
  await open(NewsType.news, 'a');
  screen.getByLabelText('Loading');
  await wait(100);
  expect(screen.getByRole('heading').props.children).toBe('Title');
  ['May 6, 2019', 'Wire', 'First. Second.', 'Relevant Tickers'].forEach(text =>
    screen.getByText(text),
  );
  expect(screen.queryByText('Article Topics')).toBeNull();
  fireEvent.press(screen.getByText('AAA'));
  await wait(0);
  // The second security route proves a push: the one below the article stays where it was.
  expect(getRoutes()).toEqual(['TABS', 'SECURITY_ANALYSIS', 'ARTICLE', 'SECURITY_ANALYSIS']);
  expect(navigation.getCurrentRoute()?.params).toEqual({
    item: { id: 'eq-aaaaaa', tickerValue: 'AAA' },
  });
  // The article was opened without a notification id, so there is nothing to mark.
  expect(markAsRead).not.toHaveBeenCalled();
});

it('shows the blocks of a transcript without speakers one below the other', async () => {
  // Six sentences in groups of five give "A. B. C. D. E." and "F.", and the second component adds
  // "G.". An empty speaker name counts as none, so all three end up in one text with blank lines
  // between them.
  const components = [{ text: 'A. B. C. D. E. F.' }, { speakerName: '', text: 'G.' }];
  start({ a: { data: { header: { formattedTitle: 'Call' }, components } } });
  await open(NewsType.transcript, 'a');
  await wait(100);
  expect(screen.getByText(/^A\./).props.children).toBe('A. B. C. D. E.\n\nF.\n\nG.');
});

// Both first requests start at 0 ms: "fast" answers at 100 and "slow" at 3000. The late answer
// belongs to an article no longer asked for and must not replace "Fast". The third article comes
// with the same notification id as the second, so only two calls are expected.
it('follows the newest notification, and keeps an article until the next has loaded', async () => {
  start({
    slow: { data: story('Slow'), delay: 3000 },
    fast: { data: story('Fast') },
    broken: { status: 404, delay: 5000 },
  });
  await open(NewsType.news, 'slow', 'n1');
  await open(NewsType.news, 'fast', 'n2');
  await wait(3000);
  screen.getByText('Fast');
  await open(NewsType.news, 'broken', 'n2');
  screen.getByText('Fast');
  await wait(5000);
  screen.getByText('This is not available.');
  expect(markAsRead.mock.calls).toEqual([[['n1']], [['n2']]]);
});

// The last column is the number of requests expected: two for a failure or a malformed answer, one
// for a 404, none for a kind that is turned down before a request.
it.each([
  ['a failed request', NewsType.news, { failure: 'Network Error' }, 'Something went wrong.', 2],
  ['an answer that lacks a field', NewsType.news, { data: {} }, 'Something went wrong.', 2],
  ['what has been deleted', NewsType.news, { status: 404 }, 'This is not available.', 1],
  ['a kind without articles', NewsType.newsletters, {}, 'This is not available.', 0],
])('says so in place of %s', async (_, type, answer, message, tries) => {
  const answers = { a: answer as Answer };
  const requests = start(answers);
  await open(type, 'a');
  // The message must be there after one second, but requests are counted after five, so that a
  // further retry would show up in the count.
  await wait(1000);
  screen.getByText(message);
  await wait(4000);
  expect(requests).toHaveLength(tries);

  // The next request reads the changed entry. A newsletter still has no article after a reload, so
  // the story is looked for only in the news rows.
  answers.a = { data: story('Back again') };
  fireEvent.press(screen.getByText('Reload'));
  await wait(100);
  if (type === NewsType.news) screen.getByText('Back again');
});

// The answer comes 5 ms after the request, when the route has already left the stack but the
// screen is still sliding out. An unfocused screen must not open the browser.
it('drops a link that comes while the screen slides out', async () => {
  start({ a: { data: rssItem, delay: 5 } });
  await open(NewsType.rssNews, 'a');
  goBack();
  await wait(1000);
  expect(openLink).not.toHaveBeenCalled();
  expect(getRoutes()).toEqual(['TABS', 'SECURITY_ANALYSIS']);
});

// The last column lists the routes that must remain above the security page once the RSS screen
// has gone or has been given other content.
it.each([
  ['nothing happens', () => undefined, []],
  ['the user goes back first', goBack, []],
  ['another screen covers it', pushSecurity, ['SECURITY_ANALYSIS']],
  ['it is given another article', () => open(NewsType.news, 'b'), ['ARTICLE']],
])('opens an RSS item outside and removes no other screen when %s', async (_, happen, above) => {
  start({ a: { data: rssItem }, b: { data: story('Next'), delay: 500 } });
  await open(NewsType.rssNews, 'a');
  await wait(100);
  // The link opens at 100 ms and the screen leaves 200 ms later. At 290 ms it must still be there,
  // which leaves 10 ms for `happen` to come in between.
  await wait(190);
  screen.getByText('Outside');
  await happen();
  await wait(1000);
  // One call in each row: whatever happens in the last moments, the link is not opened a second
  // time.
  expect(jest.mocked(openLink).mock.calls).toEqual([['https://a.test/b%7Cc']]);
  expect(getRoutes()).toEqual(['TABS', 'SECURITY_ANALYSIS', ...above]);
});

it('keeps an RSS item whose page the browser has blocked, with a link to press', async () => {
  // False means that nothing has opened, so the screen must not remove itself.
  jest.mocked(openLink).mockResolvedValue(false);
  start({ a: { data: rssItem, delay: 8000 } });
  await open(NewsType.rssNews, 'a');
  await wait(9000);
  expect(getRoutes()).toEqual(['TABS', 'SECURITY_ANALYSIS', 'ARTICLE']);
  fireEvent.press(screen.getByRole('link', { name: 'Open the article' }));
  // Two equal calls: the one made when the article loaded, and the one from the press.
  expect(jest.mocked(openLink).mock.calls).toEqual(Array(2).fill(['https://a.test/b%7Cc']));
});

describe('a press release', () => {
  const getPage = () => screen.UNSAFE_getByType('PlatformWebView' as never);

  it('needs no request, and opens its links one at a time', async () => {
    const requests = start();
    await open(NewsType.pressRelease, 'p1');
    // The address is built from the id alone, which is why no request is expected.
    expect(getPage().props.source.uri).toMatch(/\/pubhub\/press-releases\/p1\/raw$/);
    expect(requests).toEqual([]);

    let close = () => {};
    jest.mocked(openLink).mockReturnValueOnce(
      new Promise(resolve => {
        // Keeps the first `openLink` pending until the test calls `close`, as if the browser were
        // still open.
        close = () => resolve(true);
      }),
    );
    // An address reaches the screen as a message from the page, so calling `onMessage` acts as a
    // press on a link.
    const press = (data: string) => getPage().props.onMessage({ nativeEvent: { data } });
    press('https://a.test/1');
    press('https://a.test/2');
    await act(async () => close());
    press('https://a.test/3');
    await wait(0);
    press('https://a.test/3');
    // The second address is missing because it came while the first was open. The third appears
    // twice: once the browser has closed, the same link may be opened again.
    expect(jest.mocked(openLink).mock.calls).toEqual([
      ['https://a.test/1'],
      ['https://a.test/3'],
      ['https://a.test/3'],
    ]);
  });

  // The rows differ only in the fields that come with a load request. The Android row has no frame
  // fields, so a request without them has to be judged by its address.
  it.each([
    ['Android', {}, {}],
    [
      'iOS',
      { isTopFrame: true, navigationType: 'other', hasTargetFrame: true },
      { isTopFrame: false, navigationType: 'other', hasTargetFrame: true },
    ],
  ])('goes to no other page by itself on %s', async (system, ofPage, ofFrame) => {
    start();
    await open(NewsType.pressRelease, 'p1');
    const { source, onShouldStartLoadWithRequest } = getPage().props;
    // What the library asks before a page loads. On Android it never asks for an inner frame.
    const mayLoad = (url: string, fields = ofPage) =>
      onShouldStartLoadWithRequest({
        ...{ url, title: '', loading: false, canGoBack: false, canGoForward: false },
        ...{ target: 1, lockIdentifier: 1, ...fields },
      });
    // A fragment stays within the page, so the address with `#end` may load like the page itself.
    expect([source.uri, `${source.uri}#end`].map(url => mayLoad(url))).toEqual([true, true]);
    const others = ['https://a.test/1', 'mailto:press@a.test', 'tel:+15550100'];
    expect(others.map(url => mayLoad(url))).toEqual([false, false, false]);
    // An inner frame may load another address, since the page around it stays.
    if (system === 'iOS') expect(mayLoad('https://a.test/frame', ofFrame)).toBe(true);
    await wait(0);
    // A refused load is dropped, not passed on to the browser: only messages from the page open
    // links.
    expect(openLink).not.toHaveBeenCalled();
  });

  it('gets a new page in the dark theme, without scroll indicators', async () => {
    start();
    await open(NewsType.pressRelease, 'p1');
    const lightPage = getPage();
    expect(lightPage.props.showsVerticalScrollIndicator).toBe(true);
    screen.rerender(<App theme={DEFAULT_DARK_THEME} />);
    // A different instance shows that the page was mounted anew, which the injected script needs
    // to run with the dark colours.
    expect(getPage() === lightPage).toBe(false);
    expect(getPage().props.injectedJavaScriptBeforeContentLoaded).toContain('only dark');
    expect(getPage().props.showsVerticalScrollIndicator).toBe(false);
  });
});
