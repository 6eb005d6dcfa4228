import { KeyHandlerType } from './keyHandlerTypes';
import { getAdjDataKeyItem } from './keyRequests';
import {
  createUlmDataKeyResource,
  getCurrencyUlmDataKeyResourcesAPIKeyDTOs,
  getGlobalUlmDataKeyResourcesAPIKeyDTOs,
  getUlmDataKeyResourcesAPIKeyDTOs,
  type KeyResourceData,
} from './keyResources';
import { isLiveDataKeyResource } from './liveQuotes';

const resource = (data: KeyResourceData, useCustomCurrency = false) =>
  createUlmDataKeyResource({
    key: 'k',
    loader: { handlerType: KeyHandlerType.NUMBER, data, useCustomCurrency },
  });
const adjustedBase = getAdjDataKeyItem('p_b');

it.each([
  ['its only input', ['vol'], { key: 'vol' }],
  ['its only request', [adjustedBase], adjustedBase],
  ['the first value of a running extreme', { init: 'p_min_1d', last: 'p_l' }, { key: 'p_min_1d' }],
  ['else its own key', { init: adjustedBase }, { key: 'k' }],
])('a resource stands for %s', (_, data, expected) =>
  expect(resource(data).mainKeyRequestDTO).toEqual(expected),
);

it('leaves the main request out when told so', () =>
  expect(
    createUlmDataKeyResource({
      key: 'k',
      loader: { handlerType: KeyHandlerType.NUMBER, data: ['vol'] },
      mainKeyRequestDTO: null,
    }),
  ).not.toHaveProperty('mainKeyRequestDTO'));

it('asks each answer field once and never the context of a holding', () =>
  expect(
    getUlmDataKeyResourcesAPIKeyDTOs([
      resource(['p_b', adjustedBase, '__context']),
      resource({ a: 'p_b', b: { key: 'weight', alias: 'w' }, c: 'vol' }),
    ]),
  ).toEqual([{ key: 'p_b' }, adjustedBase, { key: 'vol' }]));

it('splits what depends on the currency from the rest', () => {
  const resources = [resource(['p_l', 'f_ev'], true), resource(['f_ev'])];
  expect(getCurrencyUlmDataKeyResourcesAPIKeyDTOs(resources)).toEqual([{ key: 'f_ev' }]);
  expect(getGlobalUlmDataKeyResourcesAPIKeyDTOs(resources)).toEqual([{ key: 'p_l' }]);
});

it('knows what a live quote can change', () => {
  expect(isLiveDataKeyResource(resource([adjustedBase]))).toBe(true);
  expect(isLiveDataKeyResource(resource(['avol_10d', 'p_l_curr']))).toBe(false);
});
