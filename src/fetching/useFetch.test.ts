/*
 * These tests run `useFetch`, and through it `usePages` and `useRenewal`, on fake timers and a
 * page loader that answers only when told to. `start` renders the hook and hands back controls
 * that settle a request, scroll, change the focus or move the clock. Each test then compares the
 * rows shown, or the page numbers asked for, after every step. Order matters throughout: `answer`
 * and `fail` settle the newest request, so the step that causes a request must come before them.
 */
import { act, renderHook } from '@testing-library/react-native';
import {
  focusedNavigation,
  FocusedScreen as wrapper,
} from '../core/navigation/testing/FocusedScreen';
import { renewShown } from './renewals';
import { useFetch } from './useFetch';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const MINUTE = 60_000;

/**
 * Taken from the hook itself, so that the cast in `scrollTo` follows its event type. Only the
 * offset and the content height are filled in, which is all that `onScroll` reads.
 */
type Scrolling = Parameters<ReturnType<typeof useFetch>['onScroll']>[0];

/** Pages that come when a test lets them. */
const start = () => {
  const asked: number[] = [];
  const waiting: { resolve: (rows: string[]) => void; reject: (error: Error) => void }[] = [];
  // Made once, outside the render. Each call notes its page and stays pending until a test settles
  // its entry in `waiting`, which has the same index as in `asked`.
  const load = (page: number) => {
    asked.push(page);
    return new Promise<string[]>((resolve, reject) => waiting.push({ resolve, reject }));
  };
  const { result: list, rerender } = renderHook(() => useFetch(load), { wrapper });
  return {
    asked,
    list,
    answer: (...rows: string[]) => act(async () => waiting.at(-1)!.resolve(rows)),
    // Settles the very first request, however many came later, to play an answer that arrives too
    // late.
    answerFirst: (...rows: string[]) => act(async () => waiting[0].resolve(rows)),
    fail: () => act(async () => waiting.at(-1)!.reject(new Error('away'))),
    next: () => act(() => list.current.fetchNextPage()),
    // The height stays the same by default, because `onScroll` takes a changed offset for the
    // user's own only when the height has not changed.
    scrollTo: (y: number, height = 5000) =>
      act(() =>
        list.current.onScroll({
          nativeEvent: { contentOffset: { y }, contentSize: { height } },
        } as Scrolling),
      ),
    // Changing the mock renders nothing by itself, hence the rerender after it.
    look: (isShown: boolean) => {
      jest.spyOn(focusedNavigation, 'isFocused').mockReturnValue(isShown);
      rerender({});
    },
    wait: (time: number) => act(() => jest.advanceTimersByTimeAsync(time)),
  };
};

it('asks for one page at a time, for a failed one again, and for none after an empty one', async () => {
  const { asked, list, answer, fail, next } = start();
  // Ignored, since page 1 is still loading. Of the two calls after 'a' only the first counts, for
  // the same reason.
  next();
  await answer('a');
  next();
  next();
  await fail();
  expect(list.current).toMatchObject({ results: ['a'], isLoadingMore: false });
  expect(list.current.error).toBeTruthy();
  // After a failure the position comes from the failed request and not from `next`, so page 2 is
  // asked for a second time.
  next();
  expect(list.current).toMatchObject({ error: null, isLoadingMore: true });
  await answer('b');
  expect(list.current.results).toEqual(['a', 'b']);
  next();
  await answer();
  // The empty page 3 left `next` undefined, so this asks for nothing and the list of pages ends at
  // 3.
  next();
  expect(asked).toEqual([1, 2, 2, 3]);
});

it('starts again from page 1, and drops what was still on its way', async () => {
  const { asked, list, answer, answerFirst } = start();
  act(() => list.current.refresh());
  await answer('new');
  expect(list.current).toMatchObject({ results: ['new'], isLoading: false });
  // The refresh put another `request` object into the list. The first answer belongs to the old
  // object and is dropped, though both were for page 1.
  await answerFirst('old');
  expect(list.current.results).toEqual(['new']);
  expect(asked).toEqual([1, 1]);
});

it('ends its loading when an answer cannot be taken in', async () => {
  // `useFetch` reads `results.length` of undefined, which throws inside its async function. That
  // rejects the page and so ends up as an ordinary `error`.
  const { result } = renderHook(() => useFetch(async () => undefined as never), { wrapper });
  await act(async () => {});
  expect(result.current).toMatchObject({ results: [], isLoading: false, error: expect.anything() });
});

it('asks for what has failed after a pause, and at once when the user looks again', async () => {
  const { asked, fail, look, wait } = start();
  await fail();
  // The first pause is 4000 ms less up to a quarter, so 4000 is enough. After the second failure
  // it is 6000 to 8000 ms, and the same wait brings no third request.
  await wait(4000);
  await fail();
  await wait(4000);
  expect(asked).toHaveLength(2);
  look(false);
  await wait(MINUTE);
  expect(asked).toHaveLength(2);
  // The failure is the one already known from the earlier look, so it is retried without a pause.
  // Looking away has also set the count back to 0: the next failure is a first one again and 4000
  // ms suffice.
  look(true);
  expect(asked).toHaveLength(3);
  await fail();
  await wait(4000);
  expect(asked).toHaveLength(4);
});

it('shows a newer list at once, or after the user has read the old one', async () => {
  const { list, answer, fail, next, scrollTo, wait } = start();
  const renew = () => act(() => renewShown());
  await answer('Friday');
  renew();
  expect(list.current).toMatchObject({ results: ['Friday'], isLoading: false });
  await fail();
  await wait(4000);
  await answer('Monday');
  expect(list.current.results).toEqual(['Monday']);

  // The first event only makes the height known. The second has another offset at the same height
  // and so counts as reading, which makes 'Tuesday' wait.
  scrollTo(0);
  scrollTo(300);
  renew();
  await answer('Tuesday');
  // Page 2 still continues the list on the screen while the newer first page waits. Once that is
  // shown, its own `next` applies and page 2 is asked for anew.
  next();
  await answer('Monday, 2');
  expect(list.current.results).toEqual(['Monday', 'Monday, 2']);
  scrollTo(0);
  expect(list.current.results).toEqual(['Tuesday']);
  next();
  await answer('Tuesday, 2');
  expect(list.current.results).toEqual(['Tuesday', 'Tuesday, 2']);

  // Left where it was scrolled to, as most people leave a list.
  scrollTo(300);
  // 65 minutes are less than the two hours of `READING_TIME`, so the newer list is held back.
  await wait(65 * MINUTE);
  renew();
  await answer('Tuesday evening');
  expect(list.current.results).toEqual(['Tuesday', 'Tuesday, 2']);
  // The passing of time alone shows nothing. The age of the last reading is looked at when another
  // renewed page comes or the screen is shown again.
  await wait(12 * 60 * MINUTE);
  // Rows above that have changed their height are no reading.
  scrollTo(320, 5020);
  // Now the height is the same but so is the offset, so this is no reading either.
  scrollTo(320, 5020);
  renew();
  await answer('Wednesday');
  expect(list.current.results).toEqual(['Wednesday']);

  // A list that is loaded anew stands at its top, wherever the one before was scrolled to.
  scrollTo(400, 5020);
  // `refresh` clears the time of the last reading. Without that, the scroll just before would hold
  // 'Friday' back.
  act(() => list.current.refresh());
  await answer('Thursday');
  renew();
  await answer('Friday');
  expect(list.current.results).toEqual(['Friday']);
});
