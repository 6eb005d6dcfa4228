/*
 * Translates a row of the store into the props of the quote box, so that the box itself handles
 * finished texts. Each number goes through `write`, which leaves a missing one undefined; the box
 * can then tell an unknown number from a zero.
 */
import type { Category } from '../../../core/model/category';
import type { SecurityAnalysisRouteParams } from '../../../core/navigation/navigator';
import type { UlmDataRow } from '../../../data/engine/dataItems';
import { hasValues } from '../../../data/engine/hasValues';
import { CommonDataKey } from '../../../data/keys/CommonDataKey';
import { MarketDataKey } from '../../../data/registry/MarketDataKey';
import {
  formatChangePercent,
  formatChangeValue,
  formatValue,
  getChangeSuffix,
  getValueSuffix,
} from '../../quotes/securityFormatters';

/** Nothing for a number that is missing, which the formatters would write as "NaN". */
const write = (value: unknown, format: (value: number) => string) =>
  typeof value === 'number' && Number.isFinite(value) ? format(value) : undefined;

/** What the quote box shows of a row. Until there is one, the route's item names the security. */
export const readQuote = (
  row: UlmDataRow | undefined,
  item: SecurityAnalysisRouteParams['item'],
) => {
  const ticker = row?.[CommonDataKey.TICKER];
  const category = row?.[CommonDataKey.CATEGORY]?.value as Category | undefined;
  const unit = row?.[CommonDataKey.UNIT]?.value as string | undefined;
  // The price entry can be null as well as absent, and taking fields out of either would throw
  // without the empty object.
  const { value: price, date } = row?.[CommonDataKey.LAST_PRICE] ?? {};
  // Loading depends on the row having values, not on its existence, since a row may hold nothing
  // but its id. An empty ticker or name also falls back to the route's item, hence `||`. A bond in
  // percent at 4.2567 after 4.2255 gives the value "4.257" and the change "3.1", with their units
  // apart. Only an explicit `isLive` of true lets the date show a time.
  return {
    isLoading: !hasValues(row),
    ticker: String(ticker?.value || item.tickerValue || ''),
    companyName: ticker?.name || item.name || '',
    category,
    value: write(price, value => formatValue(value, unit, category)),
    valueUnit: getValueSuffix(unit, category) ?? undefined,
    change: write(row?.[CommonDataKey.TODAY_CHANGE_VALUE]?.value, change =>
      formatChangeValue(Number(price), change, unit, category),
    ),
    changeUnit: getChangeSuffix(unit, category),
    changePercent: write(
      row?.[MarketDataKey.MARKET_OBJ]?.changedValuePercentage,
      formatChangePercent,
    ),
    date: date instanceof Date ? date.getTime() : date,
    displayDateOnly: row?.[CommonDataKey.LAST_UPDATED]?.isLive !== true,
  };
};
