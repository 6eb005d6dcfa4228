import type { KeyRequestParams } from '../../src/data/engine/keyRequests';
import type { Instrument } from './instruments';
import type { Market, View } from './market';

/** What one request asks for besides ids and keys. */
export interface Question {
  readonly market: Market;
  readonly currency?: string;
  readonly now: number;
  /** The day of the request in New York. */
  readonly today: number;
  /** The index of the day at whose close the currencies are converted. */
  readonly rateIndex: number;
  /** An amount in another currency, at one rate for the whole answer; by default as asked for. */
  convert(amount: number, from: string | null, to?: string | null): number;
}

export interface KeyDefinition {
  /** Whether the key says anything about such an instrument; by default about all. */
  isFor?(instrument: Instrument): boolean;
  /** A `Buffer` stands for a value that is already written as JSON, as long lists are. */
  value(view: View, params: KeyRequestParams, question: Question): unknown;
  /** The value changes with every quote. All others stay the same through the day. */
  isLive?: boolean;
}

export type KeyTable = Record<string, KeyDefinition>;
