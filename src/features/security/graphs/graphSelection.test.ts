import { Category } from '../../../core/model/category';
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

it.each([
  [Category.EQUITY, 6, 27],
  [Category.ETF, 2, 10],
  [Category.MUTUAL_FUNDS, 1, 4],
  ['Warrants', 1, 1],
  ['Unheard of', 0, 0],
  [undefined, 0, 0],
])('%s is offered %d groups with %d types', (category, groupCount, typeCount) => {
  const groups = getOfferedGroups(category as Category);
  expect(groups).toHaveLength(groupCount);
  expect(groups.flatMap(({ types }) => types)).toHaveLength(typeCount);
});
