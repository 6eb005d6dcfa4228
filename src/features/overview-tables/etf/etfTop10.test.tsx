import { createTestStore, readTexts, SHIMMER } from '../testing/testTables';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { UIETFTop10TableView } from './etfTop10';

const ULX = 'et-uslive';
const { InitDataProvider, BindDataProvider, Template } = UIETFTop10TableView;

const known = {
  ticker: 'USFL',
  tickerName: 'Known',
  rawTicker: 'X',
  weight: 0.0712,
  ULX: 'eq-usfull',
};
const raw = {
  ticker: null,
  tickerName: null,
  rawTicker: 'TPH',
  rawTickerName: 'RAW',
  weight: 0.01,
};

const setUp = () => {
  const { store, send } = createTestStore();
  const provider = InitDataProvider(store, ULX);
  const onBlockPress = jest.fn();
  BindDataProvider(provider, store, ULX);
  render(<Template dataProvider={provider} onBlockPress={onBlockPress} title="Top" />);
  const hold = (arr: unknown[] | null) => send(ULX, { etf_topp_10: arr && { arr } });
  return { provider, onBlockPress, send, hold };
};

it('has ten placeholders, then follows the list up to ten rows', () => {
  const { send, hold } = setUp();
  send(ULX);
  expect(readTexts()).toEqual(['Top', ...Array(10).fill([SHIMMER, '-', SHIMMER]).flat()]);
  hold([known, raw, {}]);
  expect(readTexts()).toEqual([
    'Top',
    'USFL',
    '7.12%',
    'Known',
    'TPH',
    '1.00%',
    'RAW',
    '-',
    '-',
    '-',
  ]);
  hold(Array(12).fill(known));
  expect(screen.getAllByText('USFL')).toHaveLength(10);
  hold(null);
  expect(readTexts()).toEqual(['Top']);
});

it('notifies nothing when a quote brings the same holdings again', () => {
  const { provider, hold } = setUp();
  hold([known, raw]);
  const notify = jest.spyOn(provider, 'notifyDataChanged');
  hold([{ ...known }, { ...raw }]);
  expect(notify).not.toHaveBeenCalled();
});

it('opens only a holding that the service knows', () => {
  const { onBlockPress, hold } = setUp();
  fireEvent.press(screen.getAllByRole('button')[0]);
  hold([known, raw]);
  for (const row of screen.getAllByRole('button')) fireEvent.press(row);
  expect(onBlockPress.mock.calls).toEqual([[known]]);
});
