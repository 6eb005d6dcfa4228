/*
 * Sends hand-made rows through `readQuote` into the quote box and checks the texts, colours, icons
 * and dates that come out, so that reading, formatting and drawing are tested as one chain. The
 * clock is set to a known moment, since the way a date is written depends on the current day and
 * year.
 */
import { readTexts } from '../../overview-tables/testing/testTables';
import { NavigationContainer } from '@react-navigation/native';
import { act, render, screen } from '@testing-library/react-native';
import type { UlmDataRow } from '../../../data/engine/dataItems';
import { Icon } from '../../../design/icon/Icon';
import { NoInsets } from '../../../design/testing/NoInsets';
import { TextLabel } from '../../../design/text/TextLabel';
import { Quotebox } from './Quotebox';
import { readQuote } from './readQuote';

const NOW = '2026-03-10T19:59:00Z';
interface Quote {
  category?: string;
  unit?: string;
  price?: number;
  base?: number;
  date?: string | number | null;
  isLive?: boolean;
}

/**
 * Leaving out the price or the base removes whatever is computed from it, so a test can describe
 * missing data by omission. The percentage is stored as a fraction: 2250.5 after 1238.2 gives
 * 0.8176, later written as 81.76%. The cast is needed because just the fields of interest are
 * filled in.
 */
const createRow = ({
  category = 'Equity',
  unit = 'USD',
  price,
  base,
  date = Date.parse(NOW),
  isLive = true,
}: Quote) =>
  ({
    id: 'xx-ownsec',
    ticker: { value: 'OWN', name: 'Own Inc.' },
    category: { value: category },
    unit: { value: unit },
    lastPrice: price ? { value: price, date } : null,
    'today-value-change': price && base ? { value: price - base } : null,
    lastDate: { isLive },
    market: price && base ? { changedValuePercentage: price / base - 1 } : null,
  }) as unknown as UlmDataRow;

/**
 * The route's ticker differs from the row's "OWN", so the text on screen tells which of the two
 * was used.
 */
const draw = (row?: UlmDataRow) =>
  render(
    <NavigationContainer>
      <NoInsets>
        <Quotebox
          {...readQuote(row, { id: 'xx-ownsec', tickerValue: 'ROUTE' })}
          dateLabel="at"
          isInWatchlist={false}
          onAddToWatchlist={jest.fn()}
          onRemoveFromWatchlist={jest.fn()}
        />
      </NoInsets>
    </NavigationContainer>,
  );

/**
 * The date is the text right after its label "at". The label has to be on screen, or the index
 * would point to the first text instead.
 */
const readDate = () => {
  const texts = readTexts();
  return texts[texts.indexOf('at') + 1] ?? '';
};

const readIcons = () => screen.UNSAFE_queryAllByType(Icon).map(({ props }) => props.icon);

beforeEach(() => jest.useFakeTimers({ now: Date.parse(NOW) }));
afterEach(() => jest.useRealTimers());

it.each<[Quote, string, string, string?]>([
  [{ price: 2250.5, base: 1238.2 }, '2,250.50 USD 81.76% +1,012.30', 'MarketUp', 'Up'],
  [{ price: 1238.2, base: 2250.5 }, '1,238.20 USD -44.98% 1,012.30', 'MarketDown', 'Down'],
  [{ price: 150, base: 150.004 }, '150.00 USD 0.00% 0.00', 'Secondary', undefined],
  [
    { category: 'Bonds', unit: 'percent', price: 4.2567, base: 4.2255 },
    '4.257 % 0.74% +3.1 bp',
    'MarketUp',
    'Up',
  ],
  [{ price: 150 }, '150.00 USD N/A N/A', 'Secondary', undefined],
  [{ category: 'Bonds', unit: 'percent' }, 'N/A N/A N/A', 'Secondary', undefined],
])('%j reads %s', (quote, figures, textTheme, arrow) => {
  draw(createRow(quote));
  const texts = readTexts();
  const end = texts.indexOf('at');
  expect(texts.slice(0, end).join(' ')).toBe(`OWN Own Inc. ${figures}`);
  const changes = screen
    .getByTestId('quote')
    .findAllByType(TextLabel)
    .filter(({ props }: any) => props.size === 'XXL');
  // Percentage and amount are the two texts of this size, and they must share one colour.
  expect(changes.map(({ props }: any) => props.textTheme)).toEqual([textTheme, textTheme]);
  // The rows of the table that name a category are bonds, which have no bell. The others fall back
  // to equity and have one.
  expect(readIcons()).toEqual([
    ...(quote.category ? [] : ['faRegularBell']),
    'faRegularStar',
    ...(arrow ? [`faRegularArrow${arrow}`] : []),
  ]);
});

// The second date is 02:00 in UTC but 9pm of the day before in New York, hence Mar 6. Dates that
// are a plain day keep that day in whatever zone the test runs, and a day of another year also
// gets its year.
it.each<[Quote, string]>([
  [{}, '3:59pm EDT'],
  [{ date: Date.parse('2026-03-07T02:00:00Z') }, 'Mar 6'],
  [{ category: 'Mutual Funds', date: '2026-03-09T00:00:00.000Z', isLive: false }, 'Mar 9'],
  [{ category: 'Mutual Funds', date: '2026-03-06', isLive: false }, 'Mar 6'],
  // Today's price of something that has one a day.
  [{ category: 'Mutual Funds', date: '2026-03-10T00:00:00.000Z', isLive: false }, 'Mar 10'],
  [{ date: '2026-03-10', isLive: false }, 'Mar 10'],
  [{ date: '2025-12-31', isLive: false }, 'Dec 31, 2025'],
  [{ date: null }, ''],
])('%j was last updated %j', (quote, text) => {
  draw(createRow({ price: 10, base: 9, ...quote }));
  expect(readDate()).toBe(text);
});

it('writes the day of a quote once that is over', () => {
  draw(createRow({ price: 10, base: 9 }));
  expect(readDate()).toBe('3:59pm EDT');
  // This moves the fake clock by one day along with the timers. No new props arrive, so the box
  // has to redraw itself for the time to become a day.
  act(() => jest.advanceTimersByTime(24 * 60 * 60_000));
  expect(readDate()).toBe('Mar 10');
});

it('shows nothing but what the route knows until the row is there', () => {
  draw();
  expect([readTexts(), readIcons()]).toEqual([['ROUTE'], []]);
});
