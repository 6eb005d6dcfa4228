import type { ULX } from '../../core/model/types';
import type { IdentifierRequestType, KeyRequestDTO } from './keyRequests';
import type { MarketPeriodStatus } from './marketPeriod';

export interface KeysRequestId {
  readonly type: IdentifierRequestType;
  readonly id: ULX;
}

/** The body of POST "/keys". */
export interface KeysRequestBody {
  readonly ids: readonly KeysRequestId[];
  readonly keys: readonly KeyRequestDTO[];
  /** Only present when money values are wanted in this currency. */
  readonly currency?: string;
}

/** "YYYY-MM-DD", possibly with a time behind it, or epoch milliseconds. */
export type KeyDate = string | number;

/** One dated value, as the service sends it and as live quotes are written. */
export interface KeyValueRecord {
  readonly value?: number | string | null;
  readonly date?: KeyDate | null;
  readonly label?: string | null;
  /** Facts about the value, such as a dividend's days or the averages behind an RSI. */
  readonly _meta?: Readonly<Record<string, unknown>> | null;
}

/**
 * What the service answered for one instrument: a value for each answer field (a request's alias,
 * else its key). The shape of a value is that of its key; `null` is no value, a missing field has
 * not been loaded.
 */
export type KeyDataRecord = Readonly<Record<string, unknown>>;

export interface KeysResponseBody {
  readonly ULX?: Readonly<Record<ULX, KeyDataRecord>> | null;
  /** By fund, then by holding. */
  readonly holdings?: Readonly<Record<ULX, Readonly<Record<string, KeyDataRecord>>>> | null;
}

export interface KeyErrorRecord {
  readonly code: string;
  readonly message: string;
}

/** The service's own texts, misprints and the repeated code included. */
export const KEY_ERRORS = {
  E_GRAPH_UNAVAILABLE: { code: 'ULM_001', message: 'Graph not available' },
  E_GRAPH_UNPROCESSABLE: { code: 'ULM_002', message: 'Provided key doesn`t have graph resolver' },
  E_GRAPH_NO_DATA: { code: 'ULM_003', message: 'No data in selected time range' },
  E_GRAPH_FORMULA_INCOMPLETE: { code: 'ULM_004', message: 'Provided key missing formula data' },
  E_GRAPH_FORMULA_MISSING_CURRENCY: {
    code: 'ULM_005',
    message: 'Missing currency to handle financial calculation',
  },
  E_GRAPH_FORMULA_MISSING_CALC_TYPE: {
    code: 'ULM_005',
    message: 'Missing calculation type to handle financial calculation',
  },
  E_KEY_NO_DATA: { code: 'ULM_101', message: 'Not found data for this key' },
  E_KEY_PROCESSING_ERROR: {
    code: 'ULM_102',
    message: 'Error during process this key. Contact with BE team',
  },
  E_KEY_UNPROCESSABLE: {
    code: 'ULM_103',
    message: 'Provided key doesn`t have latest value resolver',
  },
  E_KEY_ID_NOT_FOUND: { code: 'ULM_104', message: 'Provided id doesn`t exists' },
  E_KEY_NOT_ACCESSIBLE: { code: 'ULM_105', message: 'User has not access to this key.' },
  E_FINANCIAL_ANALYSIS_MISSING_COMPANY: { code: 'ULM_501', message: 'Cannot find company ids.' },
  E_FINANCIAL_ANALYSIS_NO_MNEMONICS: { code: 'ULM_502', message: 'Invalid template selected.' },
  E_FINANCIAL_ANALYSIS_NO_DATA: {
    code: 'ULM_503',
    message: 'There is no financial data available.',
  },
} as const satisfies Record<string, KeyErrorRecord>;

/** One live quote. */
export interface WSULXDataItem {
  readonly id: ULX;
  readonly date?: KeyDate | null;
  /** The price from which the day's change is measured. */
  readonly basePrice?: number | null;
  readonly baseDate?: KeyDate | null;
  /** The same for the time before the regular session. */
  readonly basePriceBefore?: number | null;
  readonly baseDateBefore?: KeyDate | null;
  readonly prePrice?: number | null;
  readonly preVolume?: number | null;
  readonly preTime?: KeyDate | null;
  readonly marketPrice?: number | null;
  readonly marketVolume?: number | null;
  readonly marketTime?: KeyDate | null;
  readonly postPrice?: number | null;
  readonly postVolume?: number | null;
  readonly postTime?: KeyDate | null;
  readonly avgVolume?: number | null;
  readonly period?: MarketPeriodStatus | null;
}

/** Names the positions of a live message. A short array leaves the rest undefined. */
export const formatWSULXDataItem = (message: readonly unknown[]): WSULXDataItem =>
  // By index: taking the array apart by name costs several times more, with every quote.
  ({
    id: message[0],
    date: message[1],
    basePrice: message[2],
    baseDate: message[3],
    basePriceBefore: message[4],
    baseDateBefore: message[5],
    prePrice: message[6],
    preVolume: message[7],
    preTime: message[8],
    marketPrice: message[9],
    marketVolume: message[10] || 0,
    marketTime: message[11],
    postPrice: message[12],
    postVolume: message[13],
    postTime: message[14],
    avgVolume: message[15],
    period: message[16],
  }) as WSULXDataItem;
