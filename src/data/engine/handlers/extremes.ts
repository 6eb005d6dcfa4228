import { KeyHandlerType } from '../keyHandlerTypes';
import type { NamedInputs, UlmDataHandler } from '../types';
import { containsValue, getMaxValue, getMinValue } from '../values';
import type { KeyValueRecord } from '../wireFormats';
import { ulmChgPctDataHandler, ulmNumberChgDataHandler } from './changes';
import { ulmDateItemDataHandler } from './dates';
import { ulmNumberDateDataHandler } from './numbers';

interface ExtremeOptions {
  /** What to show of the extreme: itself, its day, or the last price's distance from it. */
  readonly handlerType?: KeyHandlerType;
  readonly isMax?: boolean;
}

/**
 * A low or high that moves with live prices. It starts from the stored one and then travels in the
 * item itself, or in its metadata where the item shows something else.
 */
export const ulmMinMaxItemDataHandler: UlmDataHandler<
  NamedInputs<'init' | 'last'>,
  ExtremeOptions
> = ({ data: { init, last }, options, prevItemValue }) => {
  if (!containsValue(init) || !containsValue(last)) return null;
  const known = (prevItemValue?.metadata?.item ?? prevItemValue ?? init) as KeyValueRecord;
  const item = options?.isMax
    ? getMaxValue<KeyValueRecord>(last, known)
    : getMinValue<KeyValueRecord>(last, known);
  switch (options?.handlerType) {
    case KeyHandlerType.NUMBER_DATE:
      return ulmNumberDateDataHandler({ data: [item] });
    case KeyHandlerType.DATE: {
      const date = ulmDateItemDataHandler({ data: [item] });
      return date && { ...date, metadata: { item } };
    }
    case KeyHandlerType.NUMBER_CHG:
      return ulmNumberChgDataHandler({ data: { last, base: item }, metadata: { item } });
    case KeyHandlerType.CHG_PCT:
      return ulmChgPctDataHandler({ data: { last, base: item }, metadata: { item } });
    default:
      return null;
  }
};
