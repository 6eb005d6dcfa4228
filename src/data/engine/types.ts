import type { ULX } from '../../core/model/types';
import type { UlmDataEntry, UlmDataItem, UlmDataRow } from './dataItems';
import type { UlmDataResource } from './keyResources';

/** What a caller of the engine asks for. */
export interface UlmDataParams {
  readonly ULXs: readonly ULX[];
  readonly resources: readonly UlmDataResource[];
  readonly currency?: string;
  readonly watchlistId?: string;
  /** No live updates. */
  readonly disableWSData?: boolean;
}

/** One answer of a loader: rows, and the resources whose entries they carry anew. */
export interface UlmDataLoaderResponse {
  readonly data: readonly UlmDataRow[];
  readonly changedResources: readonly UlmDataResource[];
}

/** Named inputs, the second group optional. Each is whatever the service sent. */
export type NamedInputs<Names extends string, Optional extends string = never> = {
  readonly [Name in Names]: unknown;
} & { readonly [Name in Optional]?: unknown };
/** Inputs in the order of the resource's list. */
export type ListedInputs = readonly unknown[];

interface UlmDataHandlerInput<Data = unknown, Options = unknown> {
  /**
   * The values of the resource's inputs, as a list or by name. null is no value. An item may hold
   * these values, but not `data` itself: the next call finds its own in there.
   */
  readonly data: Data;
  readonly options?: Options;
  /** What the resource gave for this row before a live quote; null after a fresh answer. */
  readonly prevItemValue?: UlmDataItem | null;
  /** From one handler to another: what the item is to carry along. */
  readonly metadata?: UlmDataItem['metadata'];
}

/**
 * Turns the values of a resource's inputs into its item, or null when there is none to give.
 * Handlers keep no state and change nothing that they receive. (Declared as a method so that each
 * can name the inputs that it expects.)
 */
export type UlmDataHandler<Data = unknown, Options = unknown> = {
  handle(input: UlmDataHandlerInput<Data, Options>): UlmDataEntry;
}['handle'];
