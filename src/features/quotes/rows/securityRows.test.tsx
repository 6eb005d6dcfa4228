import '../../../core/texts';
import { fireEvent, render } from '@testing-library/react-native';
import type { MoverItem } from '../../movers/moversData';
import { SecurityList } from './SecurityList';
import { SecurityRow, type SecurityRowProps } from './SecurityRow';

const prePostMarketData = { date: 1709672400000, value: 11, dayChange: -0.5, dayChangePrc: -0.04 };

it.each<[string, Partial<SecurityRowProps>, string[], string[]]>([
  ['a fall', { change: -1.234, changePrc: -0.004567 }, ['-1.23', '-', '0.46%'], ['N/A']],
  ['no move', { change: 0, changePrc: 0 }, ['0.00', '+', '0.00%'], ['-']],
  ['a missing change', {}, ['N/A', '+', 'N/A%'], ['-']],
  ['extended hours', { prePostMarketData }, ['Tue 4:00pm', '11.00', '-0.50', '-4.00%'], []],
  [
    'extended hours without a move',
    { prePostMarketData: { ...prePostMarketData, dayChange: 0 } },
    [],
    ['11.00'],
  ],
])('a security row shows %s', (_, props, shown, hidden) => {
  const { getByText, queryByText } = render(
    <SecurityRow category="Equity" name="Name" ticker="TICK" value={268.5} {...props} />,
  );
  for (const text of ['TICK', 'Name', '268.50', ...shown]) getByText(text);
  for (const text of hidden) expect(queryByText(text)).toBeNull();
});

it('a security row tells screen readers of its extended hours', () => {
  const row = { ticker: 'TICK', value: 11.5, change: 1, changePrc: 0.1, prePostMarketData };
  render(<SecurityRow {...row} onPress={() => {}} />).getByRole('button', {
    name: 'TICK, 11.50, 1.00, 10.00%, extended hours, Tue 4:00pm, 11.00, -0.50, -4.00%',
  });
});

it('a list of movers writes what is missing as such, and switches all changes at once', () => {
  const rising = {
    ulx: 'A',
    ticker: 'A',
    value: 10,
    change1D: 0.45,
    changePct: 0.0123,
    relVolume: 1,
  };
  const tickers: MoverItem[] = [rising, { ulx: 'D', ticker: 'D', change1D: null, relVolume: 0 }];
  const onPress = jest.fn();
  const { getAllByText, getByText, getByRole } = render(
    <SecurityList onPress={onPress} tickers={tickers} withVolume />,
  );
  getByText('1.0x');
  getByText('1.23%');
  // Price, change and relative volume.
  expect(getAllByText('N/A')).toHaveLength(3);

  fireEvent.press(getByText('% Change'));
  getByText('1D Change');
  getByText('0.45');
  expect(getAllByText('N/A')).toHaveLength(3);
  fireEvent.press(getByRole('button', { name: 'A, 10.00, 0.45, 1.0x' }));
  expect(onPress).toHaveBeenCalledWith(rising);
});
