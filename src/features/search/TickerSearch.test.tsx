/*
 * Renders the search component on fake timers, with the services running over a replaced network.
 * Requests stay pending until a test answers them by their text, so answers can arrive late or in
 * another order than the requests. A test draws a text, waits past the typing pause, lets an
 * answer through and then reads the screen or the mocked callbacks.
 */
import { act, fireEvent, render } from '@testing-library/react-native';
import type { Ref } from 'react';
import { FocusedScreen } from '../../core/navigation/testing/FocusedScreen';
import { DataService, TickerService } from '../../services';
import { type Answer, replaceNetwork, type SentRequest } from '../../services/testing/testNetwork';
import { TickerSearchComponent, type TickerSearchHandle } from './TickerSearch';

/**
 * Text and page go into the rows, so an assertion can tell which request they came from: 'ab' on
 * page 1 gives the id ab-1-0 and the ticker AB10.
 */
const createRows = (text: string, page = 1) =>
  Array.from({ length: 2 }, (_, index) => ({
    ULX: `${text}-${page}-${index}`,
    ticker: `${text.toUpperCase()}${page}${index}`,
    name: 'Name',
    category: 'Equity',
    exchange: 'xnys',
    country: 'US',
  }));

type Search = { searchString: string; page: number };

/** Answers what a test lets through, in the order in which it does. */
const start = () => {
  // Holds the requests that have no answer yet, oldest first.
  const waiting: { search: Search; answer: (answer: Answer) => void }[] = [];
  const requests = replaceNetwork(
    ({ body }: SentRequest) =>
      new Promise<Answer>(answer => waiting.push({ search: body as Search, answer })),
  );
  TickerService.init();
  DataService.init();
  const answer = (text: string, given?: Answer) =>
    act(async () => {
      // A request is on its way a moment later.
      await jest.advanceTimersByTimeAsync(1);
      const index = waiting.findIndex(({ search }) => search.searchString === text);
      // Taking the request out lets a reload with the same text be answered by the next call.
      const [{ search, answer: send }] = waiting.splice(index, 1);
      send(given ?? { data: { data: createRows(text || 'popular', search.page) } });
      await jest.advanceTimersByTimeAsync(1);
    });
  return { requests, answer };
};

/**
 * One array for all draws: the component's memos compare it by identity.
 */
const noTickers: string[] = [];

const createScreen = () => {
  const list: { current: TickerSearchHandle | null } = { current: null };
  const onTickerPress = jest.fn();
  const onAdd = jest.fn();
  const onRemove = jest.fn();
  // A given watchlist leaves out onTickerPress, which turns the component from opening rows to
  // picking them.
  const draw = (searchString: string, watchlistULXs?: string[]) => (
    <FocusedScreen>
      <TickerSearchComponent
        ref={list as Ref<TickerSearchHandle>}
        onAdd={onAdd}
        onChangeCategory={jest.fn()}
        onRemove={onRemove}
        onTickerPress={watchlistULXs ? undefined : onTickerPress}
        recentTickers={noTickers}
        searchString={searchString}
        watchlistULXs={watchlistULXs ?? noTickers}
      />
    </FocusedScreen>
  );
  return { draw, list, onTickerPress, onAdd, onRemove };
};

const wait = async (time: number) => {
  await act(() => jest.advanceTimersByTimeAsync(time));
  // What was set off by then begins on the next tick.
  await act(() => jest.advanceTimersByTimeAsync(1));
};

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

it('asks once for what was typed, and keeps the rows of the last text', async () => {
  const { requests, answer } = start();
  const { draw } = createScreen();
  const screen = render(draw(''));
  await answer('');
  // The texts follow each other after about 100 ms, less than the typing pause of 300, so 'a' and
  // 'ab' are never asked for.
  for (const text of ['a', 'ab', 'abc']) {
    screen.rerender(draw(text));
    await wait(100);
  }
  await wait(300);
  screen.rerender(draw('abcd'));
  await wait(310);
  // The first request was the one for the popular rows, before anything was typed.
  expect(requests.slice(1).map(({ body }) => body)).toEqual([
    { searchString: 'abc', page: 1, primaryOnly: false },
    { searchString: 'abcd', page: 1, primaryOnly: false },
  ]);
  // The earlier search is answered last, and its late rows must not replace those of 'abcd'.
  await answer('abcd');
  await answer('abc');
  expect(screen.getByText('ABCD10')).toBeTruthy();
  expect(screen.queryByText('ABC10')).toBeNull();
});

it('offers to reload a failed search, and says that nothing was found only when it was so', async () => {
  const { answer } = start();
  const { draw } = createScreen();
  const screen = render(draw(''));
  await answer('');
  // This text has the form of an i18next nesting call. It must come out as typed in the message,
  // not be translated.
  screen.rerender(draw('$t(search:result)'));
  await wait(310);
  await answer('$t(search:result)', { status: 500 });
  // A failure shows neither the rows from before nor the message that nothing was found.
  expect(screen.queryByText('POPULAR10')).toBeNull();
  expect(screen.queryByText(/find any results/)).toBeNull();
  fireEvent.press(screen.getByText('Reload'));
  await wait(1);
  await answer('$t(search:result)', { data: { data: [] } });
  expect(
    screen.getByText('We couldn\'t find any results matching "$t(search:result)"'),
  ).toBeTruthy();
});

it('lets the go key wait for the rows of the typed text', async () => {
  const { answer } = start();
  const { draw, list, onTickerPress } = createScreen();
  const screen = render(draw(''));
  await answer('');
  screen.rerender(draw('ab'));
  // The typing pause is still running, so the rows on the screen are the popular ones and none of
  // them may open.
  act(() => list.current?.goToFirstResult());
  expect(onTickerPress).not.toHaveBeenCalled();
  await wait(310);
  await answer('ab');
  expect(onTickerPress.mock.calls).toEqual([['ab-1-0', 'Name', 'AB10']]);

  // Another text before the answer: the user has changed their mind.
  screen.rerender(draw('abc'));
  act(() => list.current?.goToFirstResult());
  screen.rerender(draw('abcd'));
  await wait(310);
  await answer('abcd');
  expect(onTickerPress).toHaveBeenCalledTimes(1);
});

it('marks the securities of the watchlist, which a press adds or removes', async () => {
  const { answer } = start();
  const { draw, onAdd, onRemove } = createScreen();
  const screen = render(draw('', ['popular-1-0']));
  await answer('');
  const getMarks = () =>
    screen.getAllByRole('checkbox').map(({ props }) => props.accessibilityState.checked);
  const press = (index: number) => fireEvent.press(screen.getAllByRole('checkbox')[index]);
  expect(getMarks()).toEqual([true, false]);

  press(0);
  press(1);
  expect([onRemove.mock.calls, onAdd.mock.calls]).toEqual([[['popular-1-0']], [['popular-1-1']]]);
  // The callbacks are mocks, so the marks change only when another watchlist is passed in.
  screen.rerender(draw('', ['popular-1-1']));
  expect(getMarks()).toEqual([false, true]);
});
