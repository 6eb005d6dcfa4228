import { Observable, type OperatorFunction } from 'rxjs';
import type { ULX } from '../../core/model/types';
import { CommonMarketPriceKeysEnum } from '../keys/CommonMarketPriceKeysEnum';
import { CommonMetaKeysEnum } from '../keys/CommonMetaKeysEnum';
import { CommonPriceKeysEnum as Close } from '../keys/CommonPriceKeysEnum';
import {
  type VirtualTickerRecord,
  virtualTickers,
  type VirtualValue,
} from '../virtual/virtualTickers';
import type { KeyRequestDTO } from './keyRequests';
import { getAPIRequestDTOKey } from './keyResources';
import type { KeyDataRecord, KeysResponseBody, KeyValueRecord, WSULXDataItem } from './wireFormats';

/*
 * The service knows no virtual ticker. Its components are asked in its place, and from what comes
 * for them it gets a record of its own.
 */

/** The prices that are computed. All other values of a virtual ticker are none. */
export const VIRTUAL_PRICE_KEYS: readonly string[] = [
  CommonMarketPriceKeysEnum.LAST_PRICE,
  CommonMarketPriceKeysEnum.BASE_PRICE,
  Close.CLOSE_PRICE_5D,
  Close.CLOSE_PRICE_1W,
  Close.CLOSE_PRICE_1M,
  Close.CLOSE_PRICE_3M,
  Close.CLOSE_PRICE_6M,
  Close.CLOSE_PRICE_1Y,
  Close.CLOSE_PRICE_3Y,
  Close.CLOSE_PRICE_5Y,
  Close.CLOSE_PRICE_10Y,
  Close.CLOSE_PRICE_MTD,
  Close.CLOSE_PRICE_QTD,
  Close.CLOSE_PRICE_YTD,
  Close.CLOSE_PRICE_ALL,
];
const priceKeys = new Set(VIRTUAL_PRICE_KEYS);

export const getVirtualItems = (ULXs: readonly ULX[]): VirtualTickerRecord[] =>
  ULXs.flatMap(ULX => virtualTickers.get(ULX) ?? []);

/** The instruments to ask the service for: virtual tickers are replaced by their components. */
export const extendULXsList = (ULXs: readonly ULX[]): ULX[] => {
  const components = getVirtualItems(ULXs).flatMap(({ virtual }) => virtual.data);
  return [...new Set([...ULXs, ...components])].filter(ULX => !virtualTickers.has(ULX));
};

/** null unless the components have numbers and the result is one. */
export const calculateVirtualNumberValue = (
  virtual: VirtualValue,
  first: unknown,
  second?: unknown,
): number | null => {
  if (typeof first !== 'number') return null;
  let value: number;
  if (virtual.type === 'reversed') value = 1 / first;
  else if (typeof second !== 'number') return null;
  else if (virtual.operator === '/') value = first / second;
  else if (virtual.operator === '*') value = first * second;
  else value = first - second;
  return Number.isFinite(value) ? value : null;
};

const calculateVirtualItemNumberValue = (
  virtual: VirtualValue,
  components: readonly unknown[],
): KeyValueRecord | null => {
  const [first, second] = components as readonly (KeyValueRecord | null | undefined)[];
  const value = calculateVirtualNumberValue(virtual, first?.value, second?.value);
  return value === null ? null : { value, date: first?.date };
};

const getVirtualKeyItemValue = (
  key: string,
  components: readonly unknown[],
  { name, category, ticker, virtual }: VirtualTickerRecord,
) => {
  switch (key) {
    case CommonMetaKeysEnum.COMPANY_NAME:
      return name;
    case CommonMetaKeysEnum.CATEGORY:
      return category;
    case CommonMetaKeysEnum.TICKER:
      return ticker;
    default:
      return priceKeys.has(key) ? calculateVirtualItemNumberValue(virtual, components) : null;
  }
};

/** Adds the records of virtual tickers to an answer that has those of their components. */
export const withVirtualULXsData =
  (tickers: readonly VirtualTickerRecord[], keys: readonly KeyRequestDTO[]) =>
  (answer: KeysResponseBody | null | undefined): { ULX: Record<ULX, KeyDataRecord> } => {
    const records: Record<ULX, KeyDataRecord> = { ...answer?.ULX };
    for (const ticker of tickers) {
      const components = ticker.virtual.data.map(ULX => answer?.ULX?.[ULX]);
      const record: Record<string, unknown> = { id: ticker.ULX };
      for (const request of keys) {
        const field = getAPIRequestDTOKey(request);
        const values = components.map(component => component?.[field]);
        record[field] = getVirtualKeyItemValue(request.key, values, ticker);
      }
      records[ticker.ULX] = record;
    }
    return { ULX: records };
  };

const COMPUTED_FIELDS = [
  'basePrice',
  'basePriceBefore',
  'prePrice',
  'preVolume',
  'marketPrice',
  'marketVolume',
  'postPrice',
  'postVolume',
  'avgVolume',
] as const satisfies readonly (keyof WSULXDataItem)[];

const processVirtualWSItem = (
  { ULX, virtual }: VirtualTickerRecord,
  [first, second]: readonly WSULXDataItem[],
): WSULXDataItem => {
  const item: Record<string, unknown> = { ...first, id: ULX };
  for (const field of COMPUTED_FIELDS) {
    item[field] = calculateVirtualNumberValue(virtual, first[field], second?.[field]);
  }
  return item as unknown as WSULXDataItem;
};

/**
 * Lets every quote pass and follows each quote of a component with one of the virtual tickers that
 * are made of it, as soon as all their components have been quoted.
 */
export const withWSVirtualULXs = (
  ULXs: readonly ULX[],
): OperatorFunction<WSULXDataItem, WSULXDataItem> => {
  const tickersByComponent = new Map<ULX, VirtualTickerRecord[]>();
  for (const ticker of getVirtualItems(ULXs)) {
    for (const component of ticker.virtual.data) {
      tickersByComponent.set(component, [...(tickersByComponent.get(component) ?? []), ticker]);
    }
  }
  const latest = new Map<ULX, WSULXDataItem>();

  return quotes$ =>
    new Observable(subscriber =>
      quotes$.subscribe({
        next: quote => {
          subscriber.next(quote);
          const tickers = tickersByComponent.get(quote.id);
          if (!tickers) return;
          latest.set(quote.id, quote);
          for (const ticker of tickers) {
            const components = ticker.virtual.data.flatMap(ULX => latest.get(ULX) ?? []);
            if (components.length === ticker.virtual.data.length) {
              subscriber.next(processVirtualWSItem(ticker, components));
            }
          }
        },
        error: error => subscriber.error(error),
        complete: () => subscriber.complete(),
      }),
    );
};
