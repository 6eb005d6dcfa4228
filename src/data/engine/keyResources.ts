import type { ViewColumnType } from '../../core/model/dataModel';
import type { ValueOf } from '../../core/model/types';
import { CommonMarketPriceKeysEnum } from '../keys/CommonMarketPriceKeysEnum';
import type { DropdownItem } from './dataItems';
import type { KeyHandlerType } from './keyHandlerTypes';
import { getDataKeyItem, type KeyRequestDTO } from './keyRequests';

/** The kinds of resource, by what their values come from. */
export const UlmResourceType = {
  KEY_RESOURCE: 'key-resource',
  FORMULA_RESOURCE: 'formula-resource',
  CUSTOM_COLUMN_RESOURCE: 'custom-column-resource',
  GLOBAL_CUSTOM_COLUMN_RESOURCE: 'global-custom-column-resource',
  PORTFOLIO_CUSTOM_COLUMN_RESOURCE: 'portfolio-custom-column-resource',
} as const;
export type UlmResourceType = ValueOf<typeof UlmResourceType>;

/** What the service sends with each holding of a fund, unasked. None of these is ever requested. */
export const UniqEtfContextKey = {
  CONTEXT: '__context',
  WEIGHT: 'weight',
  QUANTITY: 'quantity',
  AVERAGE_COST: 'averageCost',
  RAW_COUNTRY: 'rawCountry',
  RAW_EXCHANGE: 'rawExchange',
  RAW_NAME: 'rawName',
  RAW_TICKER: 'rawTicker',
  RAW_TYPE: 'rawType',
} as const;
export type UniqEtfContextKey = ValueOf<typeof UniqEtfContextKey>;

/** A key text stands for the request of that key without parameters. */
export type KeyResourceInput = string | KeyRequestDTO;

/** The input that receives the row's own id in place of an answer value. */
export const TICKER_ULX_INPUT = 'tickerULX';

/** A list of inputs, or inputs by name: the handler receives the answer's values in the same form. */
export type KeyResourceData =
  readonly KeyResourceInput[] | Readonly<Record<string, KeyResourceInput>>;

export interface KeyResourceLoader {
  readonly handlerType: KeyHandlerType;
  readonly data: KeyResourceData;
  /** Settings of the handler. */
  readonly options?: Readonly<Record<string, unknown>>;
  /** The value is in the request's currency, so another currency loads it again. */
  readonly useCustomCurrency?: boolean;
}

/** How the value of one data key is obtained. Built once, shared, never changed: copy to vary. */
export interface UlmDataKeyResource extends KeyResourceLoader {
  readonly type: typeof UlmResourceType.KEY_RESOURCE;
  readonly key: string;
  readonly mainKeyRequestDTO?: KeyRequestDTO;
}

/** A column computed from other columns of the same row. */
export interface UlmFormulaResource {
  readonly type: typeof UlmResourceType.FORMULA_RESOURCE;
  readonly key: string;
  /** The columns that the formula calls A, B, C and so on, by position. */
  readonly requiredColumnKeys: readonly string[];
  readonly formula: string;
  readonly valueFormat?: string | null;
  /** Whether an input depends on the request's currency. The engine works it out. */
  readonly useCustomCurrency?: boolean;
}

/** A column whose values the user enters. */
export interface UlmCustomColumnResource {
  readonly type: typeof UlmResourceType.CUSTOM_COLUMN_RESOURCE;
  readonly key: string;
  readonly columnType: ViewColumnType;
  readonly dropdownItems?: readonly DropdownItem[];
}

export type UlmDataResource = UlmDataKeyResource | UlmFormulaResource | UlmCustomColumnResource;

/** The variant of a key that follows the live price. */
export const toLiveKey = (key: string) => `${key}_L`;

const getDefaultMainKeyRequestDTO = (key: string, data: KeyResourceData): KeyRequestDTO => {
  if (Array.isArray(data)) return data.length === 1 ? getDataKeyItem(data[0]) : { key };
  const { init } = data as Readonly<Record<string, KeyResourceInput>>;
  return { key: typeof init === 'string' ? init : key };
};

export const createUlmDataKeyResource = ({
  key,
  loader,
  mainKeyRequestDTO = getDefaultMainKeyRequestDTO(key, loader.data),
}: {
  readonly key: string;
  readonly loader: KeyResourceLoader;
  /** null leaves the field out. */
  readonly mainKeyRequestDTO?: KeyRequestDTO | null;
}): UlmDataKeyResource => {
  const resource = { ...loader, key, type: UlmResourceType.KEY_RESOURCE };
  return mainKeyRequestDTO ? { ...resource, mainKeyRequestDTO } : resource;
};

export const isUlmDataKeyResource = (resource: UlmDataResource): resource is UlmDataKeyResource =>
  resource.type === UlmResourceType.KEY_RESOURCE;

export const isFormulaResource = (resource: UlmDataResource): resource is UlmFormulaResource =>
  resource.type === UlmResourceType.FORMULA_RESOURCE;

export const isUlmDataUserResource = (
  resource: UlmDataResource,
): resource is UlmCustomColumnResource => resource.type === UlmResourceType.CUSTOM_COLUMN_RESOURCE;

/** Money in the request's currency. Formula resources carry the flag too. */
export const isCurrencyKeyResource = (resource: UlmDataResource) =>
  Boolean((resource as UlmDataKeyResource).useCustomCurrency);

export const isGlobalKeyResource = (resource: UlmDataResource) => !isCurrencyKeyResource(resource);

/** The answer field that holds the value of a request. */
export const getAPIRequestDTOKey = ({ alias, key }: KeyRequestDTO) => alias || key;

export const getUlmDataKeyRequestDTOs = ({ data }: UlmDataKeyResource): KeyRequestDTO[] => {
  const inputs: readonly KeyResourceInput[] = Array.isArray(data) ? data : Object.values(data);
  return inputs.filter(input => input === '' || Boolean(input)).map(getDataKeyItem);
};

const contextKeys = new Set<string>(Object.values(UniqEtfContextKey));

/** What these resources need from the keys endpoint: each answer field once, the first one met. */
export const getUlmDataKeyResourcesAPIKeyDTOs = (
  resources: readonly UlmDataKeyResource[],
): KeyRequestDTO[] => {
  const byField = new Map<string, KeyRequestDTO>();
  for (const resource of resources) {
    for (const request of getUlmDataKeyRequestDTOs(resource)) {
      const field = getAPIRequestDTOKey(request);
      if (!byField.has(field)) byField.set(field, request);
    }
  }
  return [...byField.values()].filter(({ key }) => !contextKeys.has(key));
};

/** Prices that are always asked in the listing's own currency. */
const { LAST_PRICE, BASE_PRICE } = CommonMarketPriceKeysEnum;

/** The requests whose values are wanted in the currency that the user has chosen. */
export const getCurrencyUlmDataKeyResourcesAPIKeyDTOs = (
  resources: readonly UlmDataKeyResource[],
) =>
  getUlmDataKeyResourcesAPIKeyDTOs(resources.filter(isCurrencyKeyResource)).filter(
    ({ key }) => key !== LAST_PRICE && key !== BASE_PRICE,
  );

/** The requests that no chosen currency changes. */
export const getGlobalUlmDataKeyResourcesAPIKeyDTOs = (
  resources: readonly UlmDataKeyResource[],
) => {
  const inCurrency = new Set(
    getCurrencyUlmDataKeyResourcesAPIKeyDTOs(resources).map(getAPIRequestDTOKey),
  );
  return getUlmDataKeyResourcesAPIKeyDTOs(resources).filter(
    request => !inCurrency.has(getAPIRequestDTOKey(request)),
  );
};
