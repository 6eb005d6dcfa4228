import { LiveValuationMetricsDataKey as Live } from '../../keys/LiveValuationMetricsDataKey';
import { resourceKeyHandlers } from '../handlerRegistry';
import {
  getAPIRequestDTOKey,
  getUlmDataKeyRequestDTOs,
  type UlmDataKeyResource,
} from '../keyResources';
import { liveValuationApiKeyResources } from './liveValuationApiKeyResources';

const resources = liveValuationApiKeyResources();

/** The value that a resource gives for an answer of the service. */
const getValue = (resource: UlmDataKeyResource, getAnswer: (field: string) => unknown) => {
  const fields = getUlmDataKeyRequestDTOs(resource).map(getAPIRequestDTOKey);
  const names = Object.keys(resource.data);
  const data = Object.fromEntries(names.map((name, i) => [name, getAnswer(fields[i])]));
  const { handlerType, options } = resource;
  return resourceKeyHandlers[handlerType]({ data, options, prevItemValue: null })?.value ?? null;
};

const dated = (value: number) => ({ value, date: '2025-05-01' });

// A formula whose live figure lacks an input computes nothing, and no error tells of it.
it.each(['Equity', 'ETF'])('computes every metric of an instrument of category %s', category => {
  const withoutValue = resources.filter(resource => {
    const value = getValue(resource, field => {
      if (field === 't_cat') return category;
      return dated(field === 'f_so' ? 10_000_000 : 10);
    });
    return typeof value !== 'number' || !Number.isFinite(value);
  });
  expect(withoutValue.map(({ key }) => key)).toEqual([]);
});

const answer: Record<string, unknown> = {
  t_cat: 'Equity',
  f_mkt: dated(100_000),
  f_ev: dated(120_000),
  f_so: dated(2_000_000_000),
  p_b: dated(200),
  p_l: dated(206),
  f_eps: dated(1.6),
  'f_epsinclgaap-LTM': dated(2.5),
  'f_ebitda-LTM': dated(10_000),
  f_peltm: dated(28),
  fest_estebit_rp_fy0: dated(6000),
  fest_estebit_rp_fy9: dated(10_000),
  fest_estebitda_rp_fy0: dated(12_000),
};

it.each<[key: string, changes: Readonly<Record<string, unknown>>, expected: number | null]>([
  ['peltm', {}, 32.1875],
  ['peltm', { f_mkt: { value: 100_000, date: '2025-04-30' } }, 31.25],
  ['peltm', { f_eps: dated(0.1) }, null],
  ['peltm', { t_cat: 'ETF' }, 28],
  ['peltm-gaap', {}, 20.6],
  ['mkt', {}, 103_000],
  ['ev', {}, 123_000],
  ['evebitdaltm', {}, 12.3],
  [Live.EVEBIT_EST_FY0_LIVE, {}, 20.5],
  [Live.EVEBIT_EST_FY9_LIVE, {}, 12.3],
  [Live.EVEBITDA_EST_FY0_LIVE, {}, 10.25],
  [Live.PEG_NTM_LIVE, { fest_est_eps_growth_5y: dated(0.65) }, 32.1875 / 0.65],
  [Live.PEG_NTM_LIVE, { fest_est_eps_growth_5y: dated(0.64) }, null],
])('moves "%s" with the price, given %o', (key, changes, expected) => {
  const resource = resources.find(candidate => candidate.key === key)!;
  const value = getValue(resource, field => ({ ...answer, ...changes })[field] ?? null);
  if (expected === null) expect(value).toBeNull();
  else expect(value).toBeCloseTo(expected, 6);
});
