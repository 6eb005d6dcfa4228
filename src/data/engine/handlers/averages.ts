import { createNumberDateItem } from '../dataItems';
import { calculateEMAValue, calculateRSIWithPrev, getEMAMultiplier } from '../indicators';
import type { NamedInputs, UlmDataHandler } from '../types';
import {
  containsValue,
  createMANumberDateItem,
  isDatesSameDay,
  type ValuedRecord,
} from '../values';

/*
 * Indicators that the service computed at the last close, carried forward to the live price. Each
 * quote starts again from the service's state, so the moves of a day never add up. An indicator of
 * the price's own day already holds that day's close and stands as it is.
 */

type IndicatorAndLast = NamedInputs<'indicator' | 'last'>;

export const ulmRSIDataHandler: UlmDataHandler<IndicatorAndLast, { readonly period: number }> = ({
  data: { indicator, last },
  options,
}) => {
  if (!containsValue(indicator) || !containsValue(last)) return null;
  const { _meta: state } = indicator;
  if (!state || isDatesSameDay(indicator, last)) {
    return createNumberDateItem(indicator.value, indicator.date);
  }
  const { value } = calculateRSIWithPrev(
    last.value,
    state.close as number,
    state.avgGain as number,
    state.avgLoss as number,
    options?.period ?? NaN,
  );
  return createNumberDateItem(value, last.date);
};

interface AverageOptions {
  readonly period: number;
  /** Gives how far the price is from the average, in place of the average. */
  readonly isDifferenceValue?: boolean;
}

const createAverageHandler =
  (
    carryForward: (indicator: ValuedRecord, last: ValuedRecord, period: number) => number | null,
  ): UlmDataHandler<IndicatorAndLast, AverageOptions> =>
  ({ data: { indicator, last }, options }) => {
    if (!containsValue(indicator) || !containsValue(last)) return null;
    const value = isDatesSameDay(indicator, last)
      ? null
      : carryForward(indicator, last, options?.period ?? NaN);
    return createMANumberDateItem({
      isDifferenceValue: Boolean(options?.isDifferenceValue),
      last,
      indicator: value === null ? indicator : { value, date: last.date },
    });
  };

/** The service sends the sum of the window without its newest day. */
export const ulmSMADataHandler = createAverageHandler((indicator, last, period) => {
  const total = indicator._meta?.total;
  return total ? (last.value + (total as number)) / period : null;
});

export const ulmEMADataHandler = createAverageHandler((indicator, last, period) =>
  calculateEMAValue(last.value, indicator.value, getEMAMultiplier(period)),
);
