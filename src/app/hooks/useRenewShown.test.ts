import NetInfo from '@react-native-community/netinfo';
import { renderHook } from '@testing-library/react-native';
import { AppState, type AppStateStatus } from 'react-native';
import { renewals$ } from '../../fetching/renewals';
import { UlmDataService } from '../../services/UlmDataService';
import { useRenewShown } from './useRenewShown';

const MINUTE = 60_000;
const reload = jest.fn();
let countBefore: number;
let changeAppState: (state: AppStateStatus) => void;

const getCounts = () => [renewals$.value - countBefore, reload.mock.calls.length];

/** Opens the app at a moment, given in New York's time. */
const openAppAt = (time: string) => {
  jest.setSystemTime(new Date(time));
  renderHook(useRenewShown);
};
/** The phone stops the app's timers while it is away. */
const beAway = async (from: string, to: string) => {
  jest.setSystemTime(new Date(from));
  changeAppState('background');
  jest.setSystemTime(new Date(to));
  changeAppState('active');
  await jest.advanceTimersByTimeAsync(0);
};

beforeEach(() => {
  jest.useFakeTimers();
  reload.mockClear();
  countBefore = renewals$.value;
  UlmDataService.provider = { reload } as unknown as typeof UlmDataService.provider;
  AppState.currentState = 'active';
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_, listener) => {
    changeAppState = state => {
      AppState.currentState = state;
      listener(state);
    };
    return { remove: () => undefined } as ReturnType<typeof AppState.addEventListener>;
  });
  jest.mocked(NetInfo.fetch).mockResolvedValue({ isInternetReachable: true } as never);
});
afterEach(() => jest.useRealTimers());

it.each([
  ['the opening', '2024-03-05T09:00:00-05:00', 30],
  ["the funds' prices", '2024-03-05T17:00:00-05:00', 60],
  ['midnight', '2024-03-05T20:00:00-05:00', 4 * 60],
  ['the opening after the clocks have changed', '2024-03-10T01:00:00-05:00', 7.5 * 60],
])('renews an open app once, seconds after %s', async (_, opened, minutes) => {
  openAppAt(opened);
  await jest.advanceTimersByTimeAsync(minutes * MINUTE + 4_000);
  expect(getCounts()).toEqual([0, 0]);
  await jest.advanceTimersByTimeAsync(27_000);
  expect(getCounts()).toEqual([1, 1]);
  await jest.advanceTimersByTimeAsync(5 * 60 * MINUTE);
  expect(getCounts()).toEqual([1, 1]);
});

it.each([
  ['a moment', '2024-03-05T10:00:00-05:00', '2024-03-05T10:04:00-05:00', 0],
  ['a while', '2024-03-05T10:00:00-05:00', '2024-03-05T10:06:00-05:00', 1],
  ['the opening', '2024-03-05T09:29:00-05:00', '2024-03-05T09:31:00-05:00', 1],
])('renews an app that was away for %s', async (_, left, back, times) => {
  openAppAt(left);
  await beAway(left, back);
  expect(getCounts()).toEqual([times, times]);
});

it('waits for the network', async () => {
  openAppAt('2024-03-05T10:00:00-05:00');
  jest.mocked(NetInfo.fetch).mockResolvedValueOnce({ isInternetReachable: false } as never);
  await beAway('2024-03-05T10:01:00-05:00', '2024-03-05T10:11:00-05:00');
  expect(getCounts()).toEqual([0, 0]);
  await beAway('2024-03-05T10:12:00-05:00', '2024-03-05T10:13:00-05:00');
  expect(getCounts()).toEqual([1, 1]);
});
