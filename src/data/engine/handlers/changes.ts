import { getChangeInValue } from '../changeMath';
import { createNumberDateItem, createPctChgItem } from '../dataItems';
import { MarketPeriodStatus } from '../marketPeriod';
import type { NamedInputs, UlmDataHandler } from '../types';
import { containsValue, type ValuedRecord } from '../values';

type LastAndBase = NamedInputs<'last' | 'base'>;

export const ulmNumberChgDataHandler: UlmDataHandler<LastAndBase> = ({
  data: { last, base },
  metadata,
}) =>
  containsValue(last) && containsValue(base)
    ? createNumberDateItem(getChangeInValue(last.value, base.value), last.date, metadata)
    : null;

/** Prices and targets are never negative, so a negative one has no relative change. */
export const ulmChgPctDataHandler: UlmDataHandler<LastAndBase> = ({
  data: { last, base },
  metadata,
}) => {
  if (!containsValue(last) || !containsValue(base)) return null;
  const change = getChangeInValue(last.value, base.value);
  const ratio = change / Math.abs(base.value);
  if (last.value < 0 || base.value < 0 || !Number.isFinite(ratio)) return null;
  return createPctChgItem(ratio, change, base.date, metadata);
};

type ExtendedHours = NamedInputs<'market' | 'last' | 'base' | 'periodStatus'>;

/**
 * A pre- or post-market price is measured against the last regular price, but during the session
 * against the base of the day.
 */
const toMarketSpecific = ({ market, last, base, periodStatus }: ExtendedHours): LastAndBase => ({
  last: market,
  base: periodStatus === MarketPeriodStatus.MARKET ? base : last,
});

export const ulmNumberChgMarketSpecificDataHandler: UlmDataHandler<ExtendedHours> = ({
  data,
  metadata,
}) => ulmNumberChgDataHandler({ data: toMarketSpecific(data), metadata });

export const ulmChgPctMarketSpecificDataHandler: UlmDataHandler<ExtendedHours> = ({
  data,
  metadata,
}) => ulmChgPctDataHandler({ data: toMarketSpecific(data), metadata });

/** The price that the primary listing's market value and share count imply. */
const toPrimaryPrice = (mkt: ValuedRecord, so: ValuedRecord): ValuedRecord => ({
  ...mkt,
  value: mkt.value / so.value,
  date: mkt.date! > so.date! ? mkt.date : so.date,
});

/**
 * The upside to a price target. Targets are for the primary listing, so any other listing compares
 * them with the price implied there, not with its own.
 */
export const ulmPrimaryPriceChgPctHandler: UlmDataHandler<
  NamedInputs<'last' | 'base' | 'mkt' | 'so' | 'isPrimary'>
> = ({ data: { last, base, mkt, so, isPrimary }, metadata }) => {
  if (isPrimary) return ulmChgPctDataHandler({ data: { last, base }, metadata });
  if (!containsValue(last) || !containsValue(mkt) || !containsValue(so)) return null;
  return ulmChgPctDataHandler({ data: { last, base: toPrimaryPrice(mkt, so) }, metadata });
};

type LastAndSeries = NamedInputs<'arr' | 'last'>;
interface IndexOption {
  /** The position in the series, 0 being the newest. */
  readonly index: number;
}

const getElement = (arr: unknown, options?: IndexOption): ValuedRecord | null => {
  const element: unknown = Array.isArray(arr) ? arr[options?.index ?? -1] : null;
  return containsValue(element) ? element : null;
};

export const ulmArrNumberChgDataHandler: UlmDataHandler<LastAndSeries, IndexOption> = ({
  data: { arr, last },
  options,
}) => {
  const base = getElement(arr, options);
  return base && containsValue(last)
    ? createNumberDateItem(getChangeInValue(last.value, base.value), last.date)
    : null;
};

/** Earnings can be negative: from -2 to -1 is a rise of one half. */
export const ulmArrChgPctDataHandler: UlmDataHandler<LastAndSeries, IndexOption> = ({
  data: { arr, last },
  options,
}) => {
  const base = getElement(arr, options);
  if (!base || !containsValue(last)) return null;
  const change = getChangeInValue(last.value, base.value);
  return createPctChgItem(change / Math.abs(base.value), change, base.date);
};
