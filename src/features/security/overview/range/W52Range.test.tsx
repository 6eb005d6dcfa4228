/*
 * Tests where the bubble and its pointer stand, what is shown when there is no place for them, and
 * which overview rows the range accepts. Most cases draw W52Range with plain numbers; the last
 * goes through the store and TestPage.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { ActivityIndicator, Dimensions, StyleSheet } from 'react-native';
import { createTestStore, readTexts } from '../../../overview-tables/testing/testTables';
import { securityAnalysisActionCreators } from '../../securityAnalysisSlice';
import { TestPage } from '../../testing/TestPage';
import { W52Range, W52RangeComponent } from './W52Range';

const OWN = 'eq-usfull';

const turnTo = (width: number, height: number) => {
  const size = { width, height, scale: 2, fontScale: 1 };
  act(() => Dimensions.set({ window: size, screen: size }));
};
// The axis is then 0.56 * 390 = 218.4 wide, on which the expected numbers below rest.
beforeEach(() => turnTo(390, 844));

const getLefts = () =>
  ['bubble', 'pointer'].map(id => StyleSheet.flatten(screen.getByTestId(id).props.style).left);
/**
 * Within 0.0005, as the places are products of fractions.
 */
const near = (...numbers: number[]) => numbers.map(number => expect.closeTo(number, 3));
const getIndicators = () =>
  screen.UNSAFE_queryAllByType(ActivityIndicator).map(({ props }) => props.size);

// Until it is measured, the bubble is 60.01 wide. A price of 210 lies at 240.24, beyond the axis,
// so the bubble ends there: 240.24 - 60.01 = 180.23.
it.each([
  [100, 0, 0],
  [150, 79.195, 26.005],
  [200, 158.39, 54.01],
  [210, 180.23, 54.01],
  [90, -21.84, 0],
])(
  'between 100 and 200, %d has its bubble at %d and the pointer at %d in it',
  (price, ...lefts) => {
    render(<W52Range current_price={price} high={200} low={100} />);
    expect(getLefts()).toEqual(near(...lefts));
  },
);

it('follows a phone that was held sideways when the app started', () => {
  turnTo(844, 390);
  render(<W52Range current_price={150} high={200} low={100} />);
  turnTo(390, 844);
  // The width is set on the View around the axis, two steps up in the test tree.
  expect(screen.getByTestId('axis').parent?.parent).toHaveStyle({ width: 0.56 * 390 });
  expect(getLefts()).toEqual(near(79.195, 26.005));
});

it('places the bubble by its measured width, which hiding the page does not take away', () => {
  render(<W52Range current_price={1500} high={2000} low={1000} />);
  // A width of 80 gives 109.2 - 40 = 69.2 and (80 - 8) / 2 = 36. The 0 that follows must change
  // nothing.
  for (const width of [80, 0]) {
    fireEvent(screen.getByText('1,500.00'), 'layout', { nativeEvent: { layout: { width } } });
    expect(getLefts()).toEqual(near(69.2, 36));
  }
});

// Equal ends divide by zero, which gives NaN for a price of 5 and Infinity for 6; neither is a
// place.
it.each([
  [{ low: 5, high: 5, current_price: 5 }, '5.00', '5.00'],
  [{ low: 5, high: 5, current_price: 6 }, '5.00', '5.00'],
  [{ low: 0, high: 5, current_price: 3 }, '0.00', '5.00'],
  [{ low: 1, high: 1234.5 }, '1.00', '1,234.50'],
  [{ current_price: 3 }, '-', '-'],
])('%j has its ends, and the small indicator for a bubble', (values, low, high) => {
  render(<W52Range {...values} />);
  expect(readTexts()).toEqual([low, 'Low', high, 'High']);
  expect(getIndicators()).toEqual(['small']);
});

it('waits for a row of its own security, follows it, and keeps it when the slice is taken', () => {
  const { store, send, dispatch } = createTestStore();
  render(
    <TestPage ULX={OWN} store={store}>
      <W52RangeComponent />
    </TestPage>,
  );
  // A full range, so it would show at once if a foreign row were taken.
  const other = { low52w: 1, high52w: 3, lastPrice: 2 };
  send('eq-others', other);
  send(OWN);
  expect([readTexts(), getIndicators()]).toEqual([[], ['large']]);

  // One value is enough to end the loading, even with both ends null.
  send(OWN, { low52w: null, high52w: null, lastPrice: 150 });
  expect(readTexts()).toEqual(['-', 'Low', '-', 'High']);

  // A low that comes as a string is read as a number. None of the three steps after this may
  // replace the row.
  send(OWN, { low52w: '100', high52w: 200, lastPrice: 151 });
  dispatch(securityAnalysisActionCreators.unsubscribeOverviewData());
  send('eq-others', other);
  send(OWN);
  expect(readTexts()).toEqual(['100.00', 'Low', '151.00', '200.00', 'High']);
  expect(getIndicators()).toEqual([]);
});
