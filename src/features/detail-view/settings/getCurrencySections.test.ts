import { currencies, SUGGESTED_CURRENCIES } from './currencies';
import { getCurrencySections } from './getCurrencySections';

const list = (searchText: string) =>
  getCurrencySections(searchText).map(
    ({ title, data }) => `${title}: ${data.map(({ value }) => value).join(' ')}`,
  );

it('lists the suggested currencies first, and none of them twice', () => {
  const sections = getCurrencySections('');
  expect(sections.map(({ title }) => title)).toEqual(['Suggested currencies', 'All currencies']);
  const [suggested, others] = sections.map(({ data }) => data.map(({ value }) => value));
  expect([...suggested].sort()).toEqual([...SUGGESTED_CURRENCIES].sort());
  expect([...suggested, ...others].sort()).toEqual(currencies.map(({ value }) => value).sort());
});

it.each([
  ['usd', ['Search results: USD']],
  ['KRONE', ['Search results: DKK NOK']],
  ['(gb', ['Search results: GBP GBX']],
  ['.*', []],
])('searches for %s letter for letter', (text, found) => expect(list(text)).toEqual(found));
