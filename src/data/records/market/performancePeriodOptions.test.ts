/*
 * Checks period options whose caller supplies the long labels and the charts, for a key with a
 * time frame and for an empty one.
 */
import { graphPart } from '../recordBuilders';
import { createPerformancePeriodOptions } from './performancePeriodOptions';

it('takes long labels and charts from its caller, and makes no column without a key', () => {
  // The empty key is falsy, so its option gets a null table, yet the chart callback still runs for
  // it.
  const items = ['chgAllPct', ''].map(resourceKey => ({ resourceKey, startLabel: 'Return' }));
  const getGraph = (key: string) => graphPart('gm', `g.${key}`, 'returns');
  expect(
    createPerformancePeriodOptions(items, undefined, '8%', () => 'ever', getGraph),
  ).toMatchObject([
    {
      periodLabels: { periodLabel: 'Return - ever', periodShortLabel: 'All' },
      valueFormat: '8%',
      table: { resourceKey: 'chgAllPct', cellType: 'value/chgPercent' },
      graph: { command: 'g.chgAllPct' },
    },
    { table: null, graph: { command: 'g.' } },
  ]);
});
