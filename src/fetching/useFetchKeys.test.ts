/*
 * These tests run `useFetchKeys` with `DataService` on a replaced network, so that a request
 * passes through the service and `useLoad` before its outcome shows in the hook's result. One
 * empties the list during a load, the other lets loads fail and waits for the repetition. The
 * network must be replaced before `DataService.init` and the first render.
 */
import { act, renderHook } from '@testing-library/react-native';
import { FocusedScreen as wrapper } from '../core/navigation/testing/FocusedScreen';
import { DataService } from '../services';
import { type Answer, replaceNetwork } from '../services/testing/testNetwork';
import { renewShown } from './renewals';
import { useFetchKeys } from './useFetchKeys';

/**
 * One object for all renders: the hook goes by identity, and a new array each time would make it
 * load again.
 */
const keys = ['t'];

it('stops loading when its list is emptied before the answer', async () => {
  replaceNetwork(() => new Promise<Answer>(() => undefined));
  DataService.init();
  const hook = renderHook((ULXs: string[]) => useFetchKeys(ULXs, keys), {
    initialProps: ['eq-000001'],
    wrapper,
  });
  expect(hook.result.current.isLoading).toBe(true);
  await act(async () => hook.rerender([]));
  // Without ids there is no load function, so `isLoading` is false at once, although the request
  // never ends.
  expect(hook.result.current).toEqual({ isLoading: false, data: null });
});

it('repeats a failed load by itself, and an old one without taking anything away', async () => {
  jest.useFakeTimers();
  // In order: 500, 'A', 500, 'B'. The request being answered is already counted in `requests`,
  // hence the index `length - 1`.
  const answers: Answer[] = ['A', 'B'].flatMap(t => [
    { status: 500 },
    { data: { ULX: { 'eq-1': { t } } } },
  ]);
  const requests = replaceNetwork(async () => answers[requests.length - 1]);
  DataService.init();
  const ULXs = ['eq-1'];
  const { result } = renderHook(() => useFetchKeys(ULXs, keys), { wrapper });
  const wait = (time: number) => act(() => jest.advanceTimersByTimeAsync(time));
  const getTicker = () => result.current.data?.['eq-1']?.t;

  await wait(1);
  expect(result.current).toMatchObject({ isLoading: false, data: null, error: expect.anything() });
  // The longest that the pause after a first failure can be.
  await wait(4000);
  expect(getTicker()).toBe('A');
  act(() => renewShown());
  await wait(1);
  // The third request has failed, but `useLoad` keeps the earlier data, and a repetition of the
  // same function does not count as loading.
  expect([requests.length, getTicker(), result.current.isLoading]).toEqual([3, 'A', false]);
  await wait(4000);
  expect([getTicker(), result.current.error]).toEqual(['B', undefined]);
  jest.useRealTimers();
});
