import { createHash } from 'node:crypto';
import { bondYields, currencyNames, quotedPairs } from './components';
import { virtualTickerRecords, virtualTickers } from './virtualTickers';

it('holds every virtual ticker once and none that the service quotes', () => {
  const quoted = [...Object.values(quotedPairs), ...Object.values(bondYields)];
  const ULXs = [...virtualTickerRecords.map(({ ULX }) => ULX), ...quoted];
  const tickers = virtualTickerRecords.map(({ ticker }) => ticker);
  for (const ids of [ULXs, tickers]) {
    expect(ids.filter((id, index) => ids.indexOf(id) !== index)).toEqual([]);
  }
  expect(virtualTickers.get('fx-mbj0ff')).toEqual({
    ULX: 'fx-mbj0ff',
    category: 'Forex',
    identifier: 'HUFKRW:CUR',
    ticker: 'HUFKRW',
    name: 'Hungarian Forint / South Korean Won',
    virtual: { type: 'compound', operator: '/', data: ['fx-c4u6vv', 'fx-2botqg'] },
  });
});

it('keeps the id of every virtual ticker', () => {
  const pairs = virtualTickerRecords.map(({ ULX, ticker }) => `${ULX} ${ticker}`);
  // Watchlists store these ids. Write a new digest here for new rows, never for those that are there.
  expect(createHash('sha1').update(pairs.sort().join()).digest('hex')).toBe(
    '7fb431c23a24f12f98a102966c49524252de44df',
  );
});

it('builds each row from components that give its value', () => {
  // A price for every currency and a yield for every bond: what each row must come to follows.
  const worth = (code: string) => 2 + Object.keys(currencyNames).indexOf(code);
  const bonds = Object.keys(bondYields);
  const quotes = new Map<string, number>([
    ...Object.entries(quotedPairs).map(
      ([pair, ULX]) => [ULX, worth(pair.slice(0, 3)) / worth(pair.slice(3))] as const,
    ),
    ...Object.entries(bondYields).map(([bond, ULX]) => [ULX, bonds.indexOf(bond)] as const),
  ]);

  const wrong = virtualTickerRecords.filter(({ ticker, virtual }) => {
    const [first, second] = virtual.data.map(ULX => quotes.get(ULX) ?? NaN);
    const value =
      virtual.type === 'reversed'
        ? 1 / first
        : { '/': first / second, '*': first * second, '-': first - second }[virtual.operator];
    const spread = /^(..)YC(\d+[MY])(\d+[MY])$/.exec(ticker);
    const expected = spread
      ? bonds.indexOf(spread[1] + spread[2]) - bonds.indexOf(spread[1] + spread[3])
      : worth(ticker.slice(0, 3)) / worth(ticker.slice(3));
    return !(Math.abs(value - expected) < 1e-9);
  });
  expect(wrong.map(row => row.ticker)).toEqual([]);
});
