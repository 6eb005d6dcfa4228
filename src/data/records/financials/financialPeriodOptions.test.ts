/*
 * Pins the exact keys, commands and labels that the period options produce, since saved columns
 * depend on the resource keys.
 */
import {
  createEstVsActualSurpriseChangePeriodOptions,
  createFinancialPeriodOptions,
} from './financialPeriodOptions';

// All three values are falsy, so each must fall back to the currency format.
it.each([undefined, null, ''])(
  'offers three periods of an amount for the format %p',
  valueFormat => {
    const periods = [
      ['Last Twelve Months', 'LTM', 'LTM', 'f_r-LTM', 'gf.r-ltm'],
      ['Quarter', 'FQ', 'quarterly', 'f_r-quarterly', 'gf.r-fq'],
      ['Annual', 'FY', 'annual', 'f_r-annual', 'gf.r-fy'],
    ];
    // Strict equality also rejects keys set to undefined, so an option without a dataItemId must
    // leave that field out.
    expect(
      createFinancialPeriodOptions({ resourceBaseKey: 'f_r', key: 'f_r', valueFormat }),
    ).toStrictEqual(
      periods.map(([periodLabel, periodShortLabel, financialPeriodType, resourceKey, command]) => ({
        periodLabels: { periodLabel, periodShortLabel },
        valueFormat: '$888.8B',
        table: { resourceKey, cellType: 'value/ciq', width: 100, alignment: 'right' },
        graph: {
          type: 'gf',
          key: 'f_r',
          financialPeriodType,
          command,
          axisGroupCategory: 'financials',
        },
      })),
    );
  },
);

it("shows a surprise in the figure's own unit, then in percent", () => {
  const figure = { key: 'f_est_act_eps', valueFormat: '8.88', axisGroupCategory: 'price' } as const;
  // Matches only the listed fields, but the array must still hold exactly two options, in this
  // order.
  expect(createEstVsActualSurpriseChangePeriodOptions(figure)).toMatchObject([
    {
      valueFormat: '8.88',
      table: null,
      graph: { command: 'gf.est_act_eps-surprise', axisGroupCategory: 'price' },
    },
    {
      valueFormat: '8.88%',
      table: null,
      graph: { command: 'gf.est_act_eps-surprisePct', axisGroupCategory: 'returns' },
    },
  ]);
});
