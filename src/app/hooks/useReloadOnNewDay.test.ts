import NetInfo from '@react-native-community/netinfo';
import { renderHook } from '@testing-library/react-native';
import { AppState, type AppStateStatus } from 'react-native';
import { UlmDataService } from '../../services/UlmDataService';
import { useReloadOnNewDay } from './useReloadOnNewDay';

const MINUTE = 60_000;
const reload = jest.fn();
let changeAppState: (state: AppStateStatus) => void;

/** Opens the app at a moment, given in New York's time. */
const openAppAt = (time: string) => {
  jest.setSystemTime(new Date(time));
  renderHook(useReloadOnNewDay);
};
/** The phone stops the app's timers while it is away. */
const comeBackAt = async (time: string) => {
  changeAppState('background');
  jest.setSystemTime(new Date(time));
  changeAppState('active');
  await jest.advanceTimersByTimeAsync(0);
};

beforeEach(() => {
  jest.useFakeTimers();
  reload.mockClear();
  UlmDataService.provider = { reload } as unknown as typeof UlmDataService.provider;
  AppState.currentState = 'active';
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_, listener) => {
    changeAppState = listener;
    return { remove: () => undefined } as ReturnType<typeof AppState.addEventListener>;
  });
  jest.mocked(NetInfo.fetch).mockResolvedValue({ isInternetReachable: true } as never);
});
afterEach(() => jest.useRealTimers());

it.each([
  ['on a weekday', '2024-03-05T09:00:00-05:00', 30],
  ['after the weekend in which the clocks change', '2024-03-08T10:00:00-05:00', 71.5 * 60 - 60],
])('reloads an open app once, seconds after the opening: %s', async (_, opened, minutes) => {
  openAppAt(opened);
  await jest.advanceTimersByTimeAsync(minutes * MINUTE + 4_000);
  expect(reload).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(27_000);
  expect(reload).toHaveBeenCalledTimes(1);
  await jest.advanceTimersByTimeAsync(23 * 60 * MINUTE);
  expect(reload).toHaveBeenCalledTimes(1);
});

it.each([
  ['the same morning', '2024-03-05T08:00:00-05:00', '2024-03-05T09:29:00-05:00', 0],
  ['after the opening', '2024-03-05T08:00:00-05:00', '2024-03-05T11:00:00-05:00', 1],
  ['on another day', '2024-03-05T18:00:00-05:00', '2024-03-06T07:00:00-05:00', 1],
])('reloads an app that comes back %s', async (_, opened, back, times) => {
  openAppAt(opened);
  await comeBackAt(back);
  expect(reload).toHaveBeenCalledTimes(times);
});

it('waits for the network', async () => {
  openAppAt('2024-03-05T18:00:00-05:00');
  jest.mocked(NetInfo.fetch).mockResolvedValueOnce({ isInternetReachable: false } as never);
  await comeBackAt('2024-03-06T07:00:00-05:00');
  expect(reload).not.toHaveBeenCalled();
  await comeBackAt('2024-03-06T07:01:00-05:00');
  expect(reload).toHaveBeenCalledTimes(1);
});
