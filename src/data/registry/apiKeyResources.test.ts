import isEqual from 'fast-deep-equal';
import { KeyHandlerType } from '../engine/keyHandlerTypes';
import { getAPIRequestDTOKey, getUlmDataKeyRequestDTOs } from '../engine/keyResources';
import { allQuantKeys } from '../quant/quantKeys';
import { apiKeyResources, apiKeyResourcesMap } from './apiKeyResources';
import { screenKeys } from './testing/screenKeys';

const resources = apiKeyResources();
const lastOfEachKey = new Map(resources.map(resource => [resource.key, resource]));

it('holds a resource for every key', () => {
  const wanted = [...Object.values(screenKeys).flat(), ...allQuantKeys];
  expect(wanted.filter(key => !lastOfEachKey.has(key))).toEqual([]);
});

it('finds by its key what the lists hold last, and always the same object', () => {
  const wrong = [...lastOfEachKey.values()].filter(
    resource =>
      !isEqual(apiKeyResourcesMap.get(resource.key), resource) ||
      apiKeyResourcesMap.get(resource.key) !== apiKeyResourcesMap.get(resource.key),
  );
  expect(wrong).toEqual([]);
});

it.each([
  'macd',
  'beta1Y',
  'chg1999',
  'mktex',
  'TODAY_PRICE_RANGE',
  'rangePct52Week-adj',
  'fest_actsales-ltm',
  'fest_actebit_rp_all',
  'fest_actcapex_rp_fy0',
  'fest_estfcf_1w_rp_fy0_chg',
  'fest_estsales_1w_rp_all_chg',
  'f_shareout-LTM',
  'dy-ltm_10y_pr',
  'f_em.LTM_10y_avg',
  'constructor',
  '',
])('has nothing for "%s"', key => {
  expect(apiKeyResourcesMap.get(key)).toBeUndefined();
});

// Two requests under one field would get each other's answer.
it('lets each answer field stand for one request', () => {
  const byField = new Map<string, object>();
  const conflicts = resources.flatMap(getUlmDataKeyRequestDTOs).filter(request => {
    const field = getAPIRequestDTOKey(request);
    const { key, params } = request;
    const known = byField.get(field);
    if (!known) byField.set(field, { key, params });
    return known && !isEqual(known, { key, params });
  });
  expect(conflicts).toEqual([]);
});

it.each([
  // Listed twice; the later list holds.
  ['cik', { handlerType: KeyHandlerType.BOOLEAN_TO_STRING }],
  ['eed_n', { handlerType: KeyHandlerType.DATE }],
  ['f_aum', { handlerType: KeyHandlerType.NUMBER_DATE, options: { field: 'value' } }],
  ['mf_avg_quality', { handlerType: KeyHandlerType.STRING, options: { field: 'value' } }],
  // Without a period, balances stand for the latest quarter and all else for twelve months.
  [
    'f_accdep',
    { data: [{ key: 'f_accdep', alias: 'f_accdep-quarterly', params: { period: 'quarterly' } }] },
  ],
  ['f_payout', { data: [{ key: 'f_payout', alias: 'f_payout-LTM', params: { period: 'LTM' } }] }],
  ['ev_g_avg', { useCustomCurrency: true }],
  ['ev_g_s', { useCustomCurrency: false }],
  ['cp1d_adj', { data: [{ key: 'p_b', alias: 'p_b_adj', params: { priceFormat: 'adj' } }] }],
  [
    'chg2000',
    {
      data: {
        last: { key: 'p_c_custom', alias: 'p_c_custom_2001-01-01', params: { date: '2001-01-01' } },
        base: { key: 'p_c_custom', alias: 'p_c_custom_2000-01-01', params: { date: '2000-01-01' } },
      },
    },
  ],
  [
    'EPS_EST_FQ0_YOY_PCT',
    {
      handlerType: KeyHandlerType.ARR_CHG_PCT,
      data: {
        arr: 'fest_quarter_acteps',
        last: {
          key: 'fest_esteps',
          alias: 'fest_esteps_rp_fq0',
          params: { relativePeriod: 'fq0' },
        },
      },
      options: { index: 3 },
    },
  ],
  [
    'EBIT_EST_FQ7_YOY_CHG',
    {
      data: {
        last: {
          key: 'fest_estebit',
          alias: 'fest_estebit_rp_fq7',
          params: { relativePeriod: 'fq7' },
        },
        base: {
          key: 'fest_estebit',
          alias: 'fest_estebit_rp_fq3',
          params: { relativePeriod: 'fq3' },
        },
      },
      useCustomCurrency: true,
    },
  ],
  [
    'TARGET_PRICE_NUM_1Y_CHG',
    {
      data: { last: 'fest_estpt_num', base: 'fest_estpt_num_1y' },
      useCustomCurrency: false,
    },
  ],
  [
    'FINANCIAL_REPORT_DATE_YR',
    {
      data: [{ key: 'f_eps', alias: 'f_eps-annual', params: { period: 'annual' } }],
    },
  ],
])('obtains "%s" in its own way', (key, expected) => {
  expect(apiKeyResourcesMap.get(key)).toMatchObject(expected);
});
