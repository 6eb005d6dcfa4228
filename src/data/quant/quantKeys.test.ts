import { quantCurrencyKeys } from './quantKeyGrammar';
import { allQuantKeys } from './quantKeys';

const join = (middles: string, suffixes: string) =>
  middles.split(' ').flatMap(middle => suffixes.split(' ').map(suffix => `${middle}_${suffix}`));
const COHORTS = join('g gs c cs r rs', 's avg max min 10p 25p 50p 75p 90p pr cr');
const HISTORY = join('10y 20y', 'max min 25p 50p 75p pr');

// The service answers an unknown key with an empty column, so nothing else would notice a changed letter.
it.each([
  ['f_em.LTM', [...COHORTS, ...HISTORY]],
  ['gp_mkt_yld', [...COHORTS, ...HISTORY]],
  ['peg', COHORTS],
  ['chg1yPct_adj_L', COHORTS],
])('ranks "%s" in each way that the service knows', (input, ranks) => {
  const keys = allQuantKeys.filter(key => key.startsWith(`${input}_`));
  expect(keys.sort()).toEqual(ranks.map(rank => `${input}_${rank}`).sort());
});

it('builds every key once', () => {
  expect(new Set(allQuantKeys).size).toBe(allQuantKeys.length);
});

it('says which of them are amounts of money', () => {
  expect(quantCurrencyKeys.has('mkt_g_avg')).toBe(true);
  expect(quantCurrencyKeys.has('mkt_g_s')).toBe(false);
});
