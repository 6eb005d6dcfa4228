/*
 * Renders the analyst blocks of a security page against a test store and checks what a reader
 * would find there: texts, star icons, bar widths, and the signs for loading and for missing data.
 * The helper `show` mounts one block and hands back a sender, so a test can put further rows into
 * the same store and read the screen again. Fake timers are on throughout, because the bars reach
 * their widths only after time has passed.
 */
import { createTestStore, readTexts } from '../../overview-tables/testing/testTables';
import { act, render, screen } from '@testing-library/react-native';
import type { ComponentType } from 'react';
import { StyleSheet } from 'react-native';
import { Icon } from '../../../design/icon/Icon';
import { TestPage } from '../testing/TestPage';
import { securityAnalysisActionCreators } from '../securityAnalysisSlice';
import { AnalystPriceTargetRangeComponent } from './AnalystPriceTargetRange';
import { AnalystRatingKeys } from './analystRatings';
import { AnalystRecommendationRatingsComponent } from './AnalystRecommendationRatings';
import { RatingBoxComponent } from './RatingBoxComponent';

const OWN = 'eq-usfull';

type Values = Record<string, number | null>;

/**
 * With `before`, the row is in the store ahead of the first render, so the block is drawn with its
 * data. Without it the block starts with nothing, and the returned sender brings the rows later.
 * Calling that sender with no argument sends a row without values.
 */
const show = (Block: ComponentType<{ ULX: string }>, before?: Values) => {
  const { store, send } = createTestStore();
  if (before) send(OWN, before);
  render(
    <TestPage ULX={OWN} store={store}>
      <Block ULX={OWN} />
    </TestPage>,
  );
  return (values?: Values) => send(OWN, values);
};

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

describe('the ratings', () => {
  /** The average, then the counts from strong buy to strong sell. */
  const ratings = (...values: (number | null)[]) =>
    Object.fromEntries(AnalystRatingKeys.map((key, index) => [key, values[index] ?? null]));

  // parseFloat takes the number in front of the width's unit. Rounding makes thirds and the like
  // comparable: 5 of 12 is 41.67 and is expected as 42.
  const getShares = () =>
    screen
      .getAllByTestId('rating-bar')
      .map(bar => Math.round(parseFloat(StyleSheet.flatten(bar.props.style).width)));

  // The stars go by the nearest half and the words by the nearest whole. So 3.75 gives four full
  // stars, 3.25 three and a half, and 2.49 two and a half with the word of 2. The two part at 4.5,
  // which already reads "Strong Buy" but has four and a half stars. No average at all gives a dash
  // and no star.
  it.each([
    [3.8, '3.80 Buy', 4, 0],
    [3.75, '3.75 Buy', 4, 0],
    [3.25, '3.25 Hold', 3, 1],
    [3.2, '3.20 Hold', 3, 0],
    [4.5, '4.50 Strong Buy', 4, 1],
    [2.49, '2.49 Sell', 2, 1],
    [5, '5.00 Strong Buy', 5, 0],
    [1, '1.00 Strong Sell', 1, 0],
    [undefined, '- No Rating', 0, 0],
  ])('an average of %s reads "%s" with %d full stars and %d half', (rate, text, full, half) => {
    render(<RatingBoxComponent rate={rate} />);
    const icons = screen.UNSAFE_getAllByType(Icon).map(({ props }) => props.icon);
    const count = (name: string) => icons.filter(icon => icon === name).length;
    expect(readTexts().join(' ')).toBe(text);
    expect([count('faSolidStar'), count('faSolidStarHalf')]).toEqual([full, half]);
  });

  // Widths are shares of the largest count, not of the sum: with 10 as the largest, 4 fills 40 and
  // 6 fills 60. A count that is null or left out is written and drawn as 0.
  it.each([
    ['all counts', ratings(3.8, 4, 10, 6, 0, 0), '4 10 6 0 0', [40, 100, 60, 0, 0]],
    ['no strong buy', ratings(2.81, 0, 3, 12, 5, 1), '0 3 12 5 1', [0, 25, 100, 42, 8]],
    ['counts missing', ratings(null, null, 2, null, 1), '0 2 0 1 0', [0, 100, 0, 50, 0]],
  ])('with %s the largest count grows to fill its track', (_, values, counts, shares) => {
    show(AnalystRecommendationRatingsComponent, values);
    // Whole numbers alone pass the pattern, which keeps the average, such as "3.80", out of the
    // counts.
    expect(readTexts().filter(text => /^\d+$/.test(text))).toEqual(counts.split(' '));
    // Before the clock moves the bars must still be empty, which shows that the final widths come
    // from the animation.
    expect(getShares()).toEqual([0, 0, 0, 0, 0]);
    act(() => void jest.advanceTimersByTime(1700));
    expect(getShares()).toEqual(shares);
  });
});

describe('the range of the targets', () => {
  const prices = { lastPrice: 100, chg1yPct: -0.05 };
  const targets = { fest_estpt_low: 90, fest_estpt: 112.34, fest_estpt_high: 150 };
  const covered = { ...prices, ...targets, AVERAGE_PRICE_TARGET_CHG_PCT: 0.1234 };
  // Labels contain lower-case letters and drop out, while numbers, percentages and a lone dash
  // stay.
  const readFigures = () => readTexts().filter(text => !/[a-z]/.test(text));

  it('is filled when it is drawn after the answer, and follows a quote', () => {
    const send = show(AnalystPriceTargetRangeComponent, covered);
    const range = ['90.00', '112.34', '150.00'];
    expect(readFigures()).toEqual([...range, '112.34', '100.00', '12.34%', '-5.00%']);
    // Only the price differs from the row before. It is the fifth figure, after the three of the
    // range and the repeated average target.
    send({ ...covered, lastPrice: 101 });
    expect(readFigures()[4]).toBe('101.00');
  });

  it('is filled when first drawn on a page that has come back and waits for its new row', () => {
    const { store, send, dispatch } = createTestStore();
    const Page = ({ isDrawn = false }) => (
      <TestPage ULX={OWN} store={store}>
        {isDrawn && <AnalystPriceTargetRangeComponent ULX={OWN} />}
      </TestPage>
    );
    const { rerender } = render(<Page />);
    // The page is mounted when this row comes, but the block is not. Then another security's row
    // takes its place, the subscription ends, and the last send brings a row without values. The
    // figures expected below can therefore only be those kept from this row, and a 1.00 or 2.00
    // among them would belong to the other security.
    send(OWN, covered);
    send('eq-others', { ...covered, fest_estpt: 1, lastPrice: 2 });
    dispatch(securityAnalysisActionCreators.unsubscribeOverviewData());
    send(OWN);
    rerender(<Page isDrawn />);
    expect(readFigures().join(' ')).toBe('90.00 112.34 150.00 112.34 100.00 12.34% -5.00%');
  });

  it('keeps price and return where no analyst follows the company', () => {
    const send = show(AnalystPriceTargetRangeComponent);
    // Every key is set to null first and the two prices are put back after, so the order of the
    // spreads matters. The three figures of the range vanish, while the average target and its
    // distance become dashes.
    send({ ...Object.fromEntries(Object.keys(covered).map(key => [key, null])), ...prices });
    expect(readFigures()).toEqual(['-', '100.00', '-', '-5.00%']);
  });
});

it.each([
  ['the ratings', AnalystRecommendationRatingsComponent],
  ['the range', AnalystPriceTargetRangeComponent],
])('%s: no data is said only once a row with values has come', (_, Block) => {
  const send = show(Block);
  const getSigns = () => [
    !!screen.queryByLabelText('Loading'),
    !!screen.queryByText('No data available'),
  ];
  expect(getSigns()).toEqual([true, false]);
  send();
  expect(getSigns()).toEqual([true, false]);
  // A price alone is an answer although it holds neither ratings nor targets, so the loading ends
  // and the block says that it has nothing. The empty row before it must not do that.
  send({ lastPrice: 100 });
  expect(getSigns()).toEqual([false, true]);
});
