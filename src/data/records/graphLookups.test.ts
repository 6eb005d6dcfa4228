import { Category } from '../../core/model/category';
import {
  getUlmDataGraphOptionByMnemonicAndPeriod,
  getUlmGraphDataByCategory,
  getUlmGraphDataByPeriodOption,
  getUlmGraphDataRecord,
  getUlmGraphDataRecordByKeyAndCommand,
} from './graphLookups';

it('finds the first record that charts a key, whole or with the series of that key', () => {
  expect(getUlmGraphDataByPeriodOption('f_si')).toMatchObject({
    favoriteId: 'short-interest',
    periodOptions: [{ graph: { command: 'gf.si' } }],
  });
  const commands = getUlmGraphDataRecord('f_si')?.periodOptions.map(({ graph }) => graph?.command);
  expect(commands).toEqual(expect.arrayContaining(['gf.si', 'gf.sip']));
  expect(getUlmGraphDataRecord('f_nav')?.favoriteId).toBe('etf-nav');
});

it('wants key and command on the same series', () => {
  expect(getUlmGraphDataRecordByKeyAndCommand('f_nav', 'g.premdiscnavpct')?.favoriteId).toBe(
    'nav-prem-dis',
  );
  expect(getUlmGraphDataRecordByKeyAndCommand('f_si', 'gf.sip')).toBeNull();
});

it('lists the charts of one kind of security', () => {
  const ids = getUlmGraphDataByCategory(Category.AB_TICKER).map(({ favoriteId }) => favoriteId);
  expect(ids.filter(id => ['sma', 'macd', 'rsi', 'rsi-10d'].includes(id))).toEqual(['sma', 'rsi']);
});

it.each(['', 'constructor', 'lastPrice'])('finds no chart of "%s"', key => {
  expect(getUlmGraphDataRecord(key)).toBeNull();
  expect(getUlmGraphDataByPeriodOption(key)).toBeNull();
  expect(getUlmDataGraphOptionByMnemonicAndPeriod(key, 'LTM')).toBeNull();
  expect(getUlmGraphDataByCategory(key as Category)).toEqual([]);
});
