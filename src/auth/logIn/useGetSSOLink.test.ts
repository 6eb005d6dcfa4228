/*
 * Checks what useGetSSOLink does on a second press when the first one ran out of patience, with a
 * replaced network and a fake clock.
 */
import { act, renderHook } from '@testing-library/react-native';
import {
  focusedNavigation,
  FocusedScreen as wrapper,
} from '../../core/navigation/testing/FocusedScreen';
import { sleep } from '../../core/sleep';
import { initServices } from '../../services';
import { type Answer, replaceNetwork } from '../../services/testing/testNetwork';
import { useGetSSOLink } from './useGetSSOLink';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const email = 'a@b.c';
const url = 'https://sign-in.test/';

// Columns: the end of the title, the answer to the first request, its delay in milliseconds, and
// how many requests both presses make together.
it.each<[string, Answer, number, number]>([
  ['asks anew after a look-up that got lost', { data: { url } }, 60_000, 2],
  ['has a late link', { data: { url } }, 4000, 1],
  ['has a late refusal', { status: 404 }, 4000, 1],
  ['asks anew after a late failure', { status: 503 }, 4000, 2],
])('the next press %s', async (_, late, delay, calls) => {
  // Only the first request is slow; a later one gets the link at once.
  const plans = [{ answer: late, delay }];
  const requests = replaceNetwork(async () => {
    const { answer, delay: time } = plans.shift() ?? { answer: { data: { url } }, delay: 0 };
    await sleep(time);
    return answer;
  });
  initServices();
  const { result } = renderHook(() => useGetSSOLink(email), { wrapper });
  const press = async () => {
    let link: string | undefined;
    await act(async () => {
      void result.current[0](email).then(answer => (link = answer));
      await jest.advanceTimersByTimeAsync(3000);
    });
    return link;
  };
  expect(await press()).toBeUndefined();
  expect(focusedNavigation.navigate).toHaveBeenLastCalledWith('LOG_IN_PASSWORD', { email });
  // Brings the clock to 8000: an answer due at 4000 is in by now, one due at 60,000 is not.
  await act(() => jest.advanceTimersByTimeAsync(5000));
  expect(await press()).toBe(late.status === 404 ? undefined : url);
  expect(requests).toHaveLength(calls);
});
