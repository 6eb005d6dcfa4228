import { act, renderHook } from '@testing-library/react-native';
import { useFetch } from './useFetch';

/** Pages that come when a test lets them. */
const start = () => {
  const asked: number[] = [];
  const waiting: { resolve: (rows: string[]) => void; reject: (error: Error) => void }[] = [];
  const hook = renderHook(() =>
    useFetch<string>(page => {
      asked.push(page);
      return new Promise((resolve, reject) => waiting.push({ resolve, reject }));
    }),
  );
  const answer = (...rows: string[]) => act(async () => waiting.at(-1)!.resolve(rows));
  const answerFirst = (...rows: string[]) => act(async () => waiting[0].resolve(rows));
  const fail = () => act(async () => waiting.at(-1)!.reject(new Error('away')));
  const next = () => act(() => hook.result.current.fetchNextPage());
  return { asked, hook, answer, answerFirst, fail, next };
};

it('asks for one page at a time, for a failed one again, and for none after an empty one', async () => {
  const { asked, hook, answer, fail, next } = start();
  next();
  await answer('a');
  next();
  next();
  await fail();
  expect(hook.result.current).toMatchObject({ results: ['a'], isLoadingMore: false });
  expect(hook.result.current.error).toBeTruthy();
  next();
  expect(hook.result.current).toMatchObject({ error: undefined, isLoadingMore: true });
  await answer('b');
  expect(hook.result.current.results).toEqual(['a', 'b']);
  next();
  await answer();
  next();
  expect(asked).toEqual([1, 2, 2, 3]);
});

it('starts again from page 1, and drops what was still on its way', async () => {
  const { asked, hook, answer, answerFirst } = start();
  act(() => hook.result.current.refresh());
  await answer('new');
  expect(hook.result.current).toMatchObject({ results: ['new'], isLoading: false });
  await answerFirst('old');
  expect(hook.result.current.results).toEqual(['new']);
  expect(asked).toEqual([1, 1]);
});

it('ends its loading when an answer cannot be taken in', async () => {
  const { result } = renderHook(() => useFetch(async () => undefined as never));
  await act(async () => {});
  expect(result.current).toMatchObject({ results: [], isLoading: false, error: expect.anything() });
});
