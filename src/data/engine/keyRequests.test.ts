import {
  getCustomAdjPriceDataKeyItem,
  getDataPeriodKeyItem,
  getDataRPeriodKeyItem,
  parseDataPeriodAliasKey,
  parseRelativeDataPeriodAliasKey,
} from './keyRequests';

it.each([
  [parseDataPeriodAliasKey, 'f_eps-LTM', getDataPeriodKeyItem('f_eps', 'LTM')],
  [parseDataPeriodAliasKey, 'dy-ltm-annual', getDataPeriodKeyItem('dy-ltm', 'annual')],
  [parseDataPeriodAliasKey, 'f_eps-ltm', 'f_eps-ltm'],
  [parseRelativeDataPeriodAliasKey, 'f_x_rp_fq11', getDataRPeriodKeyItem('f_x', 'fq11')],
  [parseRelativeDataPeriodAliasKey, 'f_x_rp_fq12', 'f_x_rp_fq12'],
])('%p reads %s', (parse, alias, expected) => expect(parse(alias)).toEqual(expected));

it('names a close by its day and basis', () =>
  expect(getCustomAdjPriceDataKeyItem('2010-01-01')).toEqual({
    key: 'p_c_custom',
    alias: 'p_c_custom_2010-01-01_adj',
    params: { priceFormat: 'adj', date: '2010-01-01' },
  }));
