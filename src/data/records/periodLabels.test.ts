import { getDataTimeFrameLabel, getTimeFrameLabel, getTimeFrameShortLabel } from './periodLabels';

it.each([
  ['chgAllPct_adj', ['All Available Years', 'ALL'], 'All', 'All'],
  ['cpMTD', ['Month-to-Date', 'MTD'], 'Month-to-Date', 'MTD'],
  ['3yCAGR_adj', ['3-Years', '3Y'], '3-Years', '3Y'],
  ['chg5Y_adj', ['5-Years', '5Y'], '5-Years', '5Y'],
  ['chg2023Pct', null, '', '2023'],
  // Only "All" with its capital is the whole history by itself.
  ['cpall', ['All Available Years', 'ALL'], 'All Available Years', 'ALL'],
  // What a deletion joins is not deleted in its turn.
  ['ccpp1d', null, '', 'CP1D'],
])('labels the time frame of "%s"', (key, pair, long, short) => {
  const found = getDataTimeFrameLabel(key);
  expect(found && [found.periodLabel, found.periodShortLabel]).toEqual(pair);
  expect(getTimeFrameLabel(key)).toBe(long);
  expect(getTimeFrameShortLabel(key)).toBe(short);
});
