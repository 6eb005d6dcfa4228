/*
 * Renders the connected chart with a real test store and reads back its texts and bar heights as
 * animation time passes. A test calls show once, sends quotes for the one security through the
 * function it returns, and then moves the fake clock with wait before it measures. Heights follow
 * from the mocked screen: 0.23 * 844 - 59 leaves 135.12 points for the tallest bar.
 */
import { createTestStore, readTexts } from '../../../overview-tables/testing/testTables';
import { act, render, screen } from '@testing-library/react-native';
import { Platform, StyleSheet } from 'react-native';
import { DEFAULT_THEME } from '../../../../design/theme/themes';
import { TestPage } from '../../testing/TestPage';
import { PerformanceBarChartComponent } from './PerformanceBarChart';

// The chart computes its height from the screen while its module loads, so the size has to be
// replaced before that import runs; Jest hoists this call above the imports.
jest.mock('../../../../core/platform/device', () => ({
  ...jest.requireActual('../../../../core/platform/device'),
  screen: { width: 390, height: 844 },
}));

const OWN = 'eq-usfull';
const RETURNS = { chg1mPct_adj: 0.1, chg3mPct_adj: -0.05, chg6mPct_adj: 0.02, chg1yPct_adj: 0 };

const wait = (time: number) => act(() => void jest.advanceTimersByTime(time));
const getBars = () => screen.getAllByTestId('bar').map(bar => StyleSheet.flatten(bar.props.style));
/**
 * Bars are raised by a negative translateY. Subtracting from 0 avoids a -0, which toEqual tells
 * apart from 0, and the rounding drops floating-point noise.
 */
const getHeights = () =>
  getBars().map(({ transform }) => Number((0 - transform[0].translateY).toFixed(3)));
/** Value and label of each bar. */
const readBars = () => readTexts().slice(1, -1).join(' ');

const show = () => {
  const { store, send } = createTestStore();
  render(
    <TestPage ULX={OWN} store={store}>
      <PerformanceBarChartComponent />
    </TestPage>,
  );
  return (values?: Record<string, number | null>) => send(OWN, values);
};

beforeEach(() => {
  jest.useFakeTimers();
  // A phone moves the bars where no test sees it.
  jest.replaceProperty(Platform, 'OS', 'web');
});
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

it('grows the bars in proportion to the largest return, losses upward in the falling colours', () => {
  show()(RETURNS);
  expect(readBars()).toBe('10.0% 1M -5.0% 3M 2.0% 6M - 1Y - 3Y* - 5Y* - 10Y*');
  expect(getHeights()).toEqual([0, 0, 0, 0, 0, 0, 0]);
  wait(1700);
  expect(getHeights()).toEqual([135.12, 67.56, 27.024, 0, 0, 0, 0]);

  const { colors } = DEFAULT_THEME;
  expect(getBars().slice(0, 2)).toMatchObject([
    { backgroundColor: colors['market-color-up-step5'] },
    { backgroundColor: colors['market-color-down-step5'] },
  ]);
  expect(screen.getByText('10.0%')).toHaveStyle({ color: colors['market-color-open-up'] });
  // The pattern matches the lone dashes of absent returns as well as -5.0%, so both must have this
  // colour.
  for (const text of screen.getAllByText(/^-/)) {
    expect(text).toHaveStyle({ color: colors['market-color-closed-down'] });
  }
});

it('moves all bars to a new scale, and lets no small quote hold them up', () => {
  const send = show();
  send(RETURNS);
  wait(1700);
  send({ ...RETURNS, chg3mPct_adj: -0.2 });
  wait(800);
  expect(getHeights()[0]).toBeGreaterThan(80);
  expect(getHeights()[0]).toBeLessThan(120);
  // 0.1001 would make the first bar 67.63 points instead of 67.56. That move is under half a
  // point, so the running animation keeps its target and ends on time.
  send({ ...RETURNS, chg1mPct_adj: 0.1001, chg3mPct_adj: -0.2 });
  wait(900);
  expect(getHeights()).toEqual([67.56, 135.12, 13.512, 0, 0, 0, 0]);
});

it('stops loading for a new listing, which has no return at all', () => {
  const send = show();
  send();
  expect(screen.getByLabelText('Loading')).toBeTruthy();
  expect(readTexts()).toEqual(['Total Return Performance', '*Annualized total returns']);
  // A null value still makes a row, which is enough to end loading.
  send({ chg1mPct_adj: null });
  wait(1700);
  expect(readBars()).toBe('- 1M - 3M - 6M - 1Y - 3Y* - 5Y* - 10Y*');
  expect(getHeights()).toEqual([0, 0, 0, 0, 0, 0, 0]);
});
