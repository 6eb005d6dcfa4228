import { Category } from '../../../core/model/category';
import { GRAPH_GROUPS } from '../../../core/model/graphs/graphCatalogue';
import { GraphType } from '../../../core/model/graphs/graphKinds';
import { changeSelection, type GraphSelection } from './graphSelection';
import { getOfferedGroups } from './offeredGraphs';

type Values = [GraphSelection['type'], GraphSelection['subType'], GraphSelection['frame']];
const toSelection = ([type, subType, frame]: Values) => ({ type, subType, frame });

it.each<[Values, Values]>([
  [
    ['price', undefined, '-1 years'],
    ['p-e', 'ntm', '-10 years'],
  ],
  [
    ['p-e', 'ltm', '-5 years'],
    ['revenue', 'ltm', '-5 years'],
  ],
  [
    ['dividend-yield', 'indicated', '-20 years'],
    ['ev-sales', 'ntm', '-20 years'],
  ],
  [
    ['p-e', 'ntm', '-10 years'],
    ['price', undefined, '-1 years'],
  ],
  [
    ['price', undefined, '-1 day'],
    ['price-change-pct', undefined, '-1 years'],
  ],
  [
    ['price', undefined, 'ytd'],
    ['total-return-pct', undefined, 'ytd'],
  ],
])('another type keeps what it offers: %j becomes %j', (before, after) => {
  expect(changeSelection(toSelection(before), { type: after[0] })).toEqual(toSelection(after));
});

it('each type stands in one group', () => {
  expect(Object.values(GRAPH_GROUPS).flat().sort()).toEqual(Object.values(GraphType).sort());
});

it.each([
  [Category.EQUITY, ['price', 'total-return-pct', 'p-e', 'revenue']],
  [Category.ETF, ['price', 'total-return-pct', 'p-e']],
  [Category.MUTUAL_FUNDS, ['price', 'total-return-pct']],
  [Category.WARRANTS, ['price']],
  ['Unheard of', []],
  [undefined, []],
])('%s is offered what makes sense for it, and no empty group', (category, expected) => {
  const groups = getOfferedGroups(category as Category).map(({ types }) => types);
  const offered = groups.flat();
  const some = [GraphType.PRICE, GraphType.TOTAL_RETURN_PCT, GraphType.P_E, GraphType.REVENUE];
  expect(some.filter(type => offered.includes(type))).toEqual(expected);
  expect(groups.filter(types => types.length === 0)).toEqual([]);
});
