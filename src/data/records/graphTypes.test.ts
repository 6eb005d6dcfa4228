import { generateGFCommand } from './graphTypes';

it.each([
  ['f_ebitda', 'fq', 'gf.ebitda-fq'],
  ['f_div_yield_ltm', undefined, 'gf.div_yield_ltm'],
  ['f_r', '', 'gf.r'],
  ['abc_', 'fq', 'gf.abc_-fq'],
  ['_abc', undefined, 'gf.abc'],
  ['abc', 'fq', 'gf.abc-fq'],
  ['', 'fq', 'g.empty'],
  [undefined, 'fq', 'g.empty'],
])('makes the command of %p and %p', (key, period, command) =>
  expect(generateGFCommand(key, period)).toBe(command),
);
