import { createTestStore, readTexts, rowOf, SHIMMER } from '../testing/testTables';
import { act, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { IS_LOADING } from '../../../core/model/format';
import { majorMarketsULXs } from '../../../core/model/marketTickers';
import { marketActionCreators } from '../../markets/marketSlice';
import { moversActionCreators } from '../../movers/moversSlice';
import { UITickersListTableView as Table } from './tickersList';

jest.useFakeTimers();

const HEADERS = ['Last', '1D Chg', '1D %'];

const quote = (id: string, changePct: number, change = 0.0312) =>
  rowOf(id, {
    ticker: { value: id.toUpperCase(), name: `Name of ${id}` },
    lastPrice: 4.2567,
    'today-value-change': change,
    'today-change-pct': changePct,
  });

const runTimers = () => act(() => void jest.runOnlyPendingTimers());

it.each([
  ['base', 0.0312, ['4.26', '0.03']],
  ['base', 0, ['4.26', '-']],
  ['currency', 0.0312, ['4.2567', '0.0312']],
  ['bonds', 0.0312, ['4.257%', '3.1bp']],
] as const)('the %s layout writes a change of %d', (layout, change, texts) => {
  const dataProvider = new Table.DataProvider([quote('a', 0.0074, change)]);
  render(<Table.Template dataProvider={dataProvider} layout={layout} />);
  expect(readTexts()).toEqual([...HEADERS, 'A', ...texts, '0.74%', 'Name of a']);
});

it('four placeholder rows give way to the real ones, or to the empty state', () => {
  const props = {
    dataProvider: new Table.DataProvider([quote('a', 0.01)]),
    emptyState: <Text>Empty</Text>,
  };
  render(<Table.Template {...props} isLoading rowsCount={0} />);
  expect(readTexts()).toEqual([...HEADERS, ...Array(20).fill(SHIMMER)]);
  screen.rerender(<Table.Template {...props} rowsCount={1} />);
  expect(readTexts()).toEqual([...HEADERS, 'A', '4.26', '0.03', '1.00%', 'Name of a']);
  screen.rerender(<Table.Template {...props} rowsCount={0} />);
  expect(readTexts()).toEqual(['Empty']);
});

it('notifies the changed cells a turn later, also of a list that grows or shrinks', () => {
  const provider = new Table.DataProvider([quote('a', 0.01)]);
  const notify = jest.spyOn(provider, 'notifyDataChanged');
  provider.updateData([quote('a', 0.02), quote('b', 0.01)]);
  expect(notify).not.toHaveBeenCalled();
  runTimers();
  expect(notify.mock.calls.filter(([, , row]) => row === 0)).toEqual([
    ['today-change-pct', 0.02, 0],
  ]);
  expect(notify.mock.calls.filter(([, , row]) => row === 1)).toHaveLength(5);
  provider.updateData([quote('a', 0.02)]);
  runTimers();
  expect(notify).toHaveBeenCalledTimes(6);
  expect(provider.getData('ticker', 1)).toBe(IS_LOADING);
});

it.each([
  ['top', ['c', 'e']],
  ['bottom', ['d', 'b']],
] as const)('feeds the %s movers', (mode, ids) => {
  const { store, dispatch } = createTestStore();
  const provider = Table.InitMoversDataProvider(2);
  Table.BindMoversDataProvider(provider, store, mode, 2);
  const changes = Object.entries({ a: 0.01, b: -0.01, c: 0.03, d: -0.02, e: 0.02 });
  dispatch(moversActionCreators.updateMoversByETFData(changes.map(row => quote(...row))));
  runTimers();
  expect(provider.data.map(({ id }) => id)).toEqual(ids);
});

it.each([true, false])('feeds the given markets, with keepOrder %s', keepOrder => {
  const { store, dispatch } = createTestStore();
  const tickers = majorMarketsULXs.slice(0, 2);
  const provider = Table.InitMarketsDataProvider(store, tickers, 'market', 'major');
  dispatch(
    marketActionCreators.updateMajorMarketData(tickers.map(({ id }, rank) => quote(id, rank))),
  );
  Table.BindMarketsDataProvider(provider, store, tickers, 'market', 'major', keepOrder);
  runTimers();
  const labels = tickers.map(({ label }) => label);
  expect(provider.data.map((_, row) => provider.getData('label', row))).toEqual(
    keepOrder ? labels : labels.reverse(),
  );
});
