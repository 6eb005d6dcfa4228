import { createHash } from 'node:crypto';
import { quantCurrencyKeys } from './quantKeyGrammar';
import {
  allQuantKeys,
  QuantCompanyCohortKeys,
  QuantCompanyUlxKeys,
  QuantSelfHistoryKeys,
  QuantTradingCohortKeys,
  QuantTradingUlxKeys,
} from './quantKeys';

it('builds every ranking key of the service once, in order', () => {
  const tables = [
    QuantCompanyCohortKeys,
    QuantCompanyUlxKeys,
    QuantTradingCohortKeys,
    QuantTradingUlxKeys,
    QuantSelfHistoryKeys,
  ];
  expect(tables.map(table => Object.keys(table).length)).toEqual([2430, 540, 1620, 360, 504]);
  expect(new Set(allQuantKeys).size).toBe(5454);
  expect(createHash('sha256').update(allQuantKeys.join('\n')).digest('hex')).toMatch(
    /^c67258b06097/,
  );
  expect(QuantCompanyCohortKeys.QUANT_GP_MKT_YLD_R_AVG).toBe('gp_mkt_yld_r_avg');
});

it('says which of them are amounts of money', () => {
  expect(quantCurrencyKeys.size).toBe(192);
  expect(allQuantKeys.filter(key => quantCurrencyKeys.has(key))).toHaveLength(164);
  expect(quantCurrencyKeys.has('mkt_g_avg')).toBe(true);
  expect(quantCurrencyKeys.has('mkt_g_s')).toBe(false);
});
