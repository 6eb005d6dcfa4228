import { ulmMathOperationsDataHandler } from './handlers/aggregates';
import { ulmEMADataHandler, ulmRSIDataHandler, ulmSMADataHandler } from './handlers/averages';
import {
  ulmArrChgPctDataHandler,
  ulmArrNumberChgDataHandler,
  ulmChgPctDataHandler,
  ulmChgPctMarketSpecificDataHandler,
  ulmNumberChgDataHandler,
  ulmNumberChgMarketSpecificDataHandler,
  ulmPrimaryPriceChgPctHandler,
} from './handlers/changes';
import { ulmDateItemDataHandler, ulmNextReportDateDataHandler } from './handlers/dates';
import { ulmMinMaxItemDataHandler } from './handlers/extremes';
import { ulmCAGRDataHandler, ulmCAGRPctDataHandler } from './handlers/growth';
import {
  ulmHdsContextDataHandler,
  ulmMetaKeyDataHandler,
  ulmNumberDateArrayDataHandler,
  ulmNumberDateArraySingleDataHandler,
  ulmRelativeIdsArrayDataHandler,
  ulmStringArrayDataHandler,
} from './handlers/lists';
import {
  ulmBoxPlotDataHandler,
  ulmExtendedMarketItemDataHandler,
  ulmMarketItemDataHandler,
  ulmPerformanceDataHandler,
  ulmRelativeVolumeDataHandler,
  ulmTickerItemDataHandler,
} from './handlers/market';
import {
  ulmAddNumbersDataHandler,
  ulmDividerValuesDataHandler,
  ulmFinancialNumberDataHandler,
  ulmNumberDataHandler,
  ulmNumberDateDataHandler,
  ulmNumberDateLabelDataHandler,
  ulmTimesValuesDataHandler,
} from './handlers/numbers';
import {
  ulmMinMaxRangeHandler,
  ulmRangeStatsDataHandler,
  ulmVolatilityDataHandler,
  ulmYearRangePctDataHandler,
  ulmZScoreDataHandler,
} from './handlers/ranges';
import {
  ulmBooleanToStringDataHandler,
  ulmHyperlinkDataHandler,
  ulmJoinStringDataHandler,
  ulmStringDataHandler,
  ulmStringDateDataHandler,
} from './handlers/text';
import { ulmUnitDataHandler } from './handlers/units';
import {
  ulmFinancialCalculationDataHandler,
  ulmLiveEVAdjustmentValueDataHandler,
  ulmLiveMarketCapAdjustmentValueDataHandler,
  ulmValuationMultipleValueDataHandler,
} from './handlers/valuation';
import { KeyHandlerType } from './keyHandlerTypes';
import type { NamedInputs, UlmDataHandler } from './types';

interface CategoryBranch {
  readonly handlerType: KeyHandlerType;
  /** The names of the branch's inputs, as a list or as the fields of a record. */
  readonly data: readonly string[] | Readonly<Record<string, unknown>>;
  readonly options?: Readonly<Record<string, unknown>>;
}

const pickInputs = (inputs: Readonly<Record<string, unknown>>, names: CategoryBranch['data']) => {
  if (Array.isArray(names)) return names.map((name: string) => inputs[name]);
  const picked: Record<string, unknown> = {};
  for (const name in names) if (name in inputs) picked[name] = inputs[name];
  return picked;
};

/**
 * Leaves the value to the handler that the options name for the instrument's category, else to the
 * one under `default`. It stands beside the registry because it reads it at each call.
 */
export const categoryAwareHandler: UlmDataHandler<
  NamedInputs<'category'> & Readonly<Record<string, unknown>>,
  Readonly<Record<string, CategoryBranch>>
> = ({ data, options = {} }) => {
  const category = data.category as string;
  // The category is text from outside: "constructor" is no branch.
  const branch = Object.hasOwn(options, category) ? options[category] : options.default;
  return resourceKeyHandlers[branch.handlerType]({
    data: pickInputs(data, branch.data),
    options: branch.options,
  });
};

export const resourceKeyHandlers: Readonly<Record<KeyHandlerType, UlmDataHandler>> = {
  [KeyHandlerType.STRING]: ulmStringDataHandler,
  [KeyHandlerType.STRING_DATE]: ulmStringDateDataHandler,
  [KeyHandlerType.STRING_ARRAY]: ulmStringArrayDataHandler,
  [KeyHandlerType.BOOLEAN_TO_STRING]: ulmBooleanToStringDataHandler,
  [KeyHandlerType.JOIN_STRING]: ulmJoinStringDataHandler,
  [KeyHandlerType.UNIT]: ulmUnitDataHandler,
  [KeyHandlerType.DATE]: ulmDateItemDataHandler,
  [KeyHandlerType.NUMBER]: ulmNumberDataHandler,
  [KeyHandlerType.NUMBER_DATE]: ulmNumberDateDataHandler,
  [KeyHandlerType.NUMBER_DATE_ARRAY]: ulmNumberDateArrayDataHandler,
  [KeyHandlerType.NUMBER_DATE_ARRAY_SINGLE]: ulmNumberDateArraySingleDataHandler,
  [KeyHandlerType.NUMBER_DATE_LABEL]: ulmNumberDateLabelDataHandler,
  [KeyHandlerType.NUMBER_CHG]: ulmNumberChgDataHandler,
  [KeyHandlerType.NUMBER_CHG_MARKET_SPECIFIC]: ulmNumberChgMarketSpecificDataHandler,
  [KeyHandlerType.ARR_NUMBER_CHG]: ulmArrNumberChgDataHandler,
  [KeyHandlerType.ADD_NUMBERS]: ulmAddNumbersDataHandler,
  [KeyHandlerType.SIMPLE_MATH_OPERATIONS]: ulmMathOperationsDataHandler,
  [KeyHandlerType.CAGR]: ulmCAGRDataHandler,
  [KeyHandlerType.CAGR_PCT]: ulmCAGRPctDataHandler,
  [KeyHandlerType.RSI]: ulmRSIDataHandler,
  [KeyHandlerType.VOLATILITY]: ulmVolatilityDataHandler,
  [KeyHandlerType.SMA]: ulmSMADataHandler,
  [KeyHandlerType.EMA]: ulmEMADataHandler,
  [KeyHandlerType.Z_SCORE]: ulmZScoreDataHandler,
  [KeyHandlerType.YEAR_RANGE_PCT]: ulmYearRangePctDataHandler,
  [KeyHandlerType.DIVIDER_VALUES]: ulmDividerValuesDataHandler,
  [KeyHandlerType.FINANCIAL_CALCULATION]: ulmFinancialCalculationDataHandler,
  [KeyHandlerType.TIMES_VALUES]: ulmTimesValuesDataHandler,
  [KeyHandlerType.LIVE_MARKET_CAP_ADJUSTMENT_VALUE]: ulmLiveMarketCapAdjustmentValueDataHandler,
  [KeyHandlerType.LIVE_EV_ADJUSTMENT_VALUE]: ulmLiveEVAdjustmentValueDataHandler,
  [KeyHandlerType.CHG_PCT]: ulmChgPctDataHandler,
  [KeyHandlerType.CHG_PCT_MARKET_SPECIFIC]: ulmChgPctMarketSpecificDataHandler,
  [KeyHandlerType.CHG_PCT_PRIMARY_PRICE]: ulmPrimaryPriceChgPctHandler,
  [KeyHandlerType.ARR_CHG_PCT]: ulmArrChgPctDataHandler,
  [KeyHandlerType.NEXT_REPORT_DATE]: ulmNextReportDateDataHandler,
  [KeyHandlerType.MARKET_ITEM]: ulmMarketItemDataHandler,
  [KeyHandlerType.EXTENDED_MARKET_ITEM]: ulmExtendedMarketItemDataHandler,
  [KeyHandlerType.FINANCIAL_NUMBER]: ulmFinancialNumberDataHandler,
  [KeyHandlerType.PERFORMANCE]: ulmPerformanceDataHandler,
  [KeyHandlerType.RELATIVE_VOLUME]: ulmRelativeVolumeDataHandler,
  [KeyHandlerType.RANGE_STATS]: ulmRangeStatsDataHandler,
  [KeyHandlerType.TICKER_ITEM]: ulmTickerItemDataHandler,
  [KeyHandlerType.RELATIVE_IDS_ARRAY]: ulmRelativeIdsArrayDataHandler,
  [KeyHandlerType.LIVE_MULTIPLE_ESTIMATE]: ulmValuationMultipleValueDataHandler,
  [KeyHandlerType.HYPERLINK]: ulmHyperlinkDataHandler,
  [KeyHandlerType.CONTEXT]: ulmHdsContextDataHandler,
  [KeyHandlerType.BOX_PLOT_STATS]: ulmBoxPlotDataHandler,
  [KeyHandlerType.MIN_MAX_ITEM]: ulmMinMaxItemDataHandler,
  [KeyHandlerType.MIN_MAX_RANGE]: ulmMinMaxRangeHandler,
  [KeyHandlerType.META]: ulmMetaKeyDataHandler,
  [KeyHandlerType.CATEGORY_AWARE_HANDLER]: categoryAwareHandler,
};
