import { currencies } from './currencies';
import { getCurrencySections } from './getCurrencySections';

const list = (searchText: string) =>
  getCurrencySections(searchText).map(
    ({ title, data }) => `${title}: ${data.map(({ value }) => value).join(' ')}`,
  );

it('lists the suggested currencies first, and none of them twice', () => {
  expect(list('')).toEqual([
    'Suggested currencies: USD GBP EUR JPY CHF AUD CAD HKD',
    expect.stringMatching(/^All currencies: RUB AED /),
  ]);
  expect(getCurrencySections('').flatMap(({ data }) => data)).toEqual(currencies);
});

it.each([
  ['usd', ['Search results: USD']],
  ['KRONE', ['Search results: DKK NOK']],
  ['(gb', ['Search results: GBP GBX']],
  ['.*', []],
])('searches for %s letter for letter', (text, found) => expect(list(text)).toEqual(found));
