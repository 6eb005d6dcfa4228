import type { ULX, ValueOf } from '../../core/model/types';
import { toPointInTime } from './dates';
import type { KeyDate } from './wireFormats';

/** The kinds of data item. */
export const UlmDataItemType = {
  UNKNOWN: 'unknown',
  TICKER_NAME_RECORD: 'ticker-name-record',
  TICKER_NUMBER_DATE_RECORD: 'ticker-number-date-record',
  NUMBER_RECORD: 'number-record',
  NUMBER_DATE_RECORD: 'number-date-record',
  NUMBER_DATE_LABEL_RECORD: 'number-date-label-record',
  STRING_DATE_LABEL_RECORD: 'string-date-label-record',
  NUMBER_DIFFERENCE_PERCENTAGE_RECORD: 'number-difference-percentage-record',
  STRING_RECORD: 'string-record',
  OPTIONAL_NUMBER_RECORD: 'optional-number-record',
  OPTIONAL_STRING_RECORD: 'optional-string-record',
  DROPDOWN_LABEL_RECORD: 'dropdown-label-record',
  DATE_RECORD: 'date-record',
  REPORT_RECORD: 'report-record',
  PERFORMANCE_RECORD: 'performance-record',
  RANGE_RECORD: 'range-record',
  NUMBER_DATE_ARRAY_RECORD: 'number-date-array-record',
  PCT_CHANGE_RECORD: 'pct-change-record',
  MARKET_RECORD: 'market-record',
  VOLUME_RECORD: 'volume-record',
  STRING_ARRAY_RECORD: 'string-array-record',
  RELATIVE_IDS_ARRAY_RECORD: 'relative-ids-array-record',
  ARRAY_OF_OBJECT_RECORD: 'etf-holdings-record',
  TOGGLE_RECORD: 'toggle',
  HYPERLINK_RECORD: 'hyperlink-record',
  BOX_PLOT_RECORD: 'box-plot-record',
} as const;
export type UlmDataItemType = ValueOf<typeof UlmDataItemType>;

export type UlmDataItemValue = string | number | boolean | Date | null;

/** One option of a dropdown column. */
export interface DropdownItem {
  readonly value: string | null;
  readonly color: string;
}

/**
 * One value of one instrument. Readers take the field that their key has by its name and find
 * undefined where the kind lacks it; `type` is for the engine alone.
 */
export interface UlmDataItem {
  readonly type: UlmDataItemType;
  readonly value?: UlmDataItemValue;
  readonly date?: KeyDate | Date | null;
  readonly label?: string | null;
  /** What a handler keeps for its own next run. */
  readonly metadata?: Readonly<Record<string, unknown>>;
  readonly error?: unknown;

  readonly tickerULX?: ULX;
  readonly name?: string | null;
  readonly category?: string | null;

  /** Changes: the change itself; `value` is the same as a fraction of the base. */
  readonly chg?: number;
  readonly baseDate?: KeyDate | null;
  readonly difference?: number;
  readonly differencePct?: number;

  /** Quotes of a session. */
  readonly closePrice?: number;
  readonly changedValue?: number;
  /** A fraction; null when the base is 0. */
  readonly changedValuePercentage?: number | null;
  readonly adjDate?: KeyDate | null;
  readonly volume?: number | null;
  readonly unit?: string | null;
  readonly status?: string | null;

  readonly open?: number;
  readonly high?: number | null;
  readonly low?: number | null;
  readonly leftRange?: number;
  readonly rightRange?: number;
  readonly priceOffset?: number;

  readonly mean?: number | null;
  readonly median?: number | null;
  readonly stddev?: number | null;
  readonly num?: number | null;

  readonly arr?: readonly unknown[];
  readonly items?: readonly DropdownItem[];
  readonly color?: string;
  readonly isLive?: boolean;
  readonly confirmed?: boolean;
  readonly when?: string | null;
}

/** An item, null (the key has no value) or undefined (not loaded yet): screens tell them apart. */
export type UlmDataEntry = UlmDataItem | null | undefined;

/** One instrument: its id and an entry for each resource key. Before any answer it is `id` alone. */
export type UlmDataRow = { readonly id: ULX } & { readonly [key: string]: UlmDataEntry };

/** Rows are built here: no literal can satisfy the text `id` and the entries at once. */
export const createUlmDataRow = (id: ULX, entries?: Record<string, UlmDataEntry>) =>
  ({ id, ...entries }) as unknown as UlmDataRow;

type Fields<K extends keyof UlmDataItem> = Pick<UlmDataItem, K>;

export const createNumberItem = (value: number | null): UlmDataItem => ({
  type: UlmDataItemType.NUMBER_RECORD,
  value,
});

export const createNumberDateItem = (
  value: UlmDataItemValue | undefined,
  date?: UlmDataItem['date'],
  metadata?: UlmDataItem['metadata'],
): UlmDataItem => ({ type: UlmDataItemType.NUMBER_DATE_RECORD, value, date, metadata });

export const createNumberDateLabelItem = ({
  value,
  date,
  label,
}: Fields<'value' | 'date' | 'label'>): UlmDataItem => ({
  type: UlmDataItemType.NUMBER_DATE_LABEL_RECORD,
  value,
  date,
  label,
});

export const createStringDateLabelItem = ({
  value,
  date,
  label,
}: Fields<'value' | 'date' | 'label'>): UlmDataItem => ({
  type: UlmDataItemType.STRING_DATE_LABEL_RECORD,
  value,
  date,
  label,
});

export const createTickerNameDateItem = ({
  value,
  tickerULX,
  name,
  date,
}: Fields<'value' | 'tickerULX' | 'name' | 'date'>): UlmDataItem => ({
  type: UlmDataItemType.TICKER_NAME_RECORD,
  value,
  tickerULX,
  name,
  date,
});

export const createTickerNumberDateItem = ({
  value,
  tickerULX,
  date,
  category,
}: Fields<'value' | 'tickerULX' | 'date' | 'category'>): UlmDataItem => ({
  type: UlmDataItemType.TICKER_NUMBER_DATE_RECORD,
  value,
  tickerULX,
  date,
  category,
});

export const createStringItem = (value: UlmDataItemValue): UlmDataItem => ({
  type: UlmDataItemType.STRING_RECORD,
  value,
});

export const createHyperlinkItem = (value: string, label?: string): UlmDataItem => ({
  type: UlmDataItemType.HYPERLINK_RECORD,
  value,
  label,
});

export const createBoxPlotItem = (
  record: Fields<'mean' | 'low' | 'median' | 'high' | 'stddev' | 'num'>,
): UlmDataItem => ({ type: UlmDataItemType.BOX_PLOT_RECORD, ...record });

export const createOptionalNumberItem = (value: number | null, error?: unknown): UlmDataItem => ({
  type: UlmDataItemType.OPTIONAL_NUMBER_RECORD,
  value,
  error,
});

export const createOptionalStringItem = (value: string | null, error?: unknown): UlmDataItem => ({
  type: UlmDataItemType.OPTIONAL_STRING_RECORD,
  value,
  error,
});

export const createDropdownLabelItem = (
  value: string | null,
  items: readonly DropdownItem[],
  error?: unknown,
): UlmDataItem => ({
  type: UlmDataItemType.DROPDOWN_LABEL_RECORD,
  value,
  color: items.find(item => item.value === value)?.color ?? 'transparent',
  items,
  error,
});

export const createNumberDifferencePercentageItem = (
  record: Fields<'value' | 'date' | 'difference' | 'differencePct'>,
): UlmDataItem => ({ type: UlmDataItemType.NUMBER_DIFFERENCE_PERCENTAGE_RECORD, ...record });

export const createVolumeItem = (record: Omit<UlmDataItem, 'type'>): UlmDataItem => ({
  type: UlmDataItemType.VOLUME_RECORD,
  ...record,
});

/** `date` keeps what was given, `value` is its point in time. */
export const createOptionalDateItem = (
  date: KeyDate | Date | null | undefined,
  isLive?: boolean,
  error?: unknown,
): UlmDataItem => ({
  type: UlmDataItemType.DATE_RECORD,
  value: toPointInTime(date),
  date,
  isLive,
  error,
});

export const createReportItem = (
  value: string | null,
  date: KeyDate | null | undefined,
  confirmed: boolean,
  when: string | null | undefined,
): UlmDataItem => ({ type: UlmDataItemType.REPORT_RECORD, value, date, confirmed, when });

export const createPerformanceItem = (
  record: Fields<
    'open' | 'high' | 'low' | 'closePrice' | 'leftRange' | 'rightRange' | 'priceOffset'
  >,
): UlmDataItem => ({ type: UlmDataItemType.PERFORMANCE_RECORD, ...record });

export const createRangeItem = ({
  value,
  low,
  high,
}: Fields<'value' | 'low' | 'high'>): UlmDataItem => ({
  type: UlmDataItemType.RANGE_RECORD,
  value,
  low,
  high,
});

export const createStringArrayItem = (arr: readonly unknown[]): UlmDataItem => ({
  type: UlmDataItemType.STRING_ARRAY_RECORD,
  arr,
});

export const createRelativeIdsArrayItem = (arr: readonly unknown[]): UlmDataItem => ({
  type: UlmDataItemType.RELATIVE_IDS_ARRAY_RECORD,
  arr,
});

export const createArrayOfObjectsItem = (arr: readonly unknown[]): UlmDataItem => ({
  type: UlmDataItemType.ARRAY_OF_OBJECT_RECORD,
  arr,
});

export const createNumberDateArrayItem = (arr: readonly unknown[]): UlmDataItem => ({
  type: UlmDataItemType.NUMBER_DATE_ARRAY_RECORD,
  arr,
});

export const createPctChgItem = (
  value: number,
  chg: number,
  baseDate?: KeyDate | null,
  metadata?: UlmDataItem['metadata'],
): UlmDataItem => ({ type: UlmDataItemType.PCT_CHANGE_RECORD, value, chg, baseDate, metadata });

export const createMarketItem = (
  record: Fields<
    | 'closePrice'
    | 'changedValue'
    | 'changedValuePercentage'
    | 'date'
    | 'adjDate'
    | 'volume'
    | 'unit'
    | 'status'
  >,
): UlmDataItem => ({ type: UlmDataItemType.MARKET_RECORD, ...record });

export const createToggleItem = (value: UlmDataItemValue, color?: string): UlmDataItem => ({
  type: UlmDataItemType.TOGGLE_RECORD,
  value,
  color,
});
