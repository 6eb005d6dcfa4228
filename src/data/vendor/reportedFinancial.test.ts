import { reportedEstimates } from './estimateItemIds';
import { reportedFinancial } from './reportedFinancial';

it('knows how often a reported figure appears', () => {
  expect(reportedFinancial.f_r?.[1]).toBe('LTM');
  expect(reportedFinancial.f_accdep?.[1]).toBe('Quarterly');
  expect(reportedFinancial.f_workers?.[1]).toBe('Annual');
  // One year of growth and the longer lengths may differ.
  expect(reportedFinancial.f_avgintbealia1yranngro?.[1]).toBe('LTM');
  expect(reportedFinancial.f_avgintbealia2yranncag?.[1]).toBe('Quarterly');
  expect(reportedFinancial.f_shareout).toEqual(['SHARESOUTSTANDING', 'Quarterly']);
  expect(reportedFinancial.f_ep).toBeUndefined();
  expect(reportedFinancial.f_quarter_ebitda).toBeUndefined();
});

it.each(['constructor', 'toString', '__proto__'])('finds nothing under %s', key =>
  expect([reportedFinancial[key], reportedEstimates[key]]).toEqual([undefined, undefined]),
);
