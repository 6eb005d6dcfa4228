/*
 * Builds the catalogue of valuation records: yields, market values and price or enterprise value
 * multiples. Small helpers pair a live column key with the key of its reported chart and fix the
 * format and the axis for one kind of figure. Their options go to a shared record builder, which
 * supplies the category and the default asset categories, and a record's last argument adds
 * settings of its own. The order of the list is the order in which the records are exported.
 */
import { DividendsKeysGraphEnum } from '../../keys/DividendsKeysEnum';
import { EquityMarketcapFinancialKeysEnum } from '../../keys/EquityMarketcapFinancialKeysEnum';
import { LiveValuationMetricsDataKey as Key } from '../../keys/LiveValuationMetricsDataKey';
import { RatioFinancialKeysEnum as RatioKey } from '../../keys/RatioFinancialKeysEnum';
import { ValueFormatTemplates as Format } from '../../keys/ValueFormatTemplates';
import {
  COMPANY_CATEGORIES,
  UlmDataSubCategory as SubCategory,
  TRADED_CATEGORIES,
  UlmDataCategory,
} from '../categories';
import { AxisGroupCategory as Axis } from '../graphTypes';
import { type PeriodLabelPair, UlmPeriodLabels } from '../periodLabels';
import { createRecordBuilder, keyGraphPart, periodOption, tablePart } from '../recordBuilders';
import { UlmDataFavoriteId as Id } from '../UlmDataFavoriteId';
import type { UlmDataRecord } from '../UlmDataRecord';

/** A column shows the live figure; its chart the reported one, carried on by the live figure. */
const liveGraph = (liveResourceKey: string, key: string, axis: Axis) =>
  keyGraphPart(key, axis, undefined, { liveResourceKey });

/**
 * Gives a single option, not a list, so that yields with several periods can be put together from
 * it; callers with one figure wrap it in brackets. Labels are null where a record has just one
 * option and no period to tell apart. The live key is used twice, for the column and for the live
 * end of the chart.
 */
const percentage = (labels: PeriodLabelPair | null, liveKey: string, graphKey: string) =>
  periodOption(
    labels,
    Format.percentage2D,
    tablePart(liveKey),
    liveGraph(liveKey, graphKey, Axis.YIELDS),
  );

// prettier-ignore
const dividendYieldOptions = [
  percentage(UlmPeriodLabels.INDICATED, Key.DIVIDEND_YIELD_INDICATED_LIVE, DividendsKeysGraphEnum.DIV_YIELD_INDICATED),
  percentage(UlmPeriodLabels.LTM_SPECIAL, Key.DIVIDEND_YIELD_LTM_LIVE, DividendsKeysGraphEnum.DIV_YIELD_LTM),
  percentage(UlmPeriodLabels.LTM_PERIOD_ENDED, Key.DPS_LTM_YIELD, RatioKey.DPS_LTM_YIELD),
  percentage(UlmPeriodLabels.NTM, Key.DIVIDEND_YIELD_NTM_LIVE, DividendsKeysGraphEnum.DIV_YIELD_NTM),
];

/**
 * Returns a list of one option, ready to be a record's options, in the currency format and on the
 * financials axis. The optional dataItemId is handed on to periodOption as it is: enterprise value
 * passes 100060, market capitalization leaves it undefined.
 */
const amount = (liveKey: string, graphKey: string, dataItemId?: number) => [
  periodOption(
    null,
    Format.currency,
    tablePart(liveKey),
    liveGraph(liveKey, graphKey, Axis.FINANCIALS),
    dataItemId,
  ),
];

/**
 * For ratios with a single figure, without the split by period that multiples makes. The format
 * can be replaced: PEG is shown with the price2D format, while P/B keeps the default.
 */
const multiple = (liveKey: string, graphKey: string, valueFormat: string = Format.multiple) => [
  periodOption(null, valueFormat, tablePart(liveKey), liveGraph(liveKey, graphKey, Axis.MULTIPLES)),
];

/**
 * The literal types of "as const" are what let the year be built into the label and key names
 * below; with plain numbers those lookups would not type-check. The count starts at 0 because the
 * names do.
 */
const ESTIMATED_YEARS = [0, 1, 2, 3, 4, 5, 6, 7, 8, 9] as const;

/**
 * Gives twelve options in a fixed order: last twelve months, next twelve months, then ten
 * estimated years. The name is a prefix of the live keys, so each name in the union needs an LTM,
 * an NTM and ten EST_FY members in LiveValuationMetricsDataKey. Only the LTM option can receive a
 * data item id.
 */
const multiples = (
  name: 'PE' | 'PE_GAAP' | 'PS' | 'PFCF' | 'EVEBIT' | 'EVEBITDA' | 'EVS' | 'EVFCF',
  ltmGraphKey: string,
  ntmGraphKey?: string,
  ltmDataItemId?: number,
) => {
  const twelveMonths = (span: 'LTM' | 'NTM', graphKey?: string, dataItemId?: number) => {
    // "PE" and "LTM" read Key.PE_LTM_LIVE, which then serves the column and, if there is one, the
    // chart.
    const key = Key[`${name}_${span}_LIVE`];
    // Without a graph key the option is a column only. This happens to the NTM option of PE_GAAP,
    // whose call passes no ntmGraphKey.
    const graph = graphKey ? liveGraph(key, graphKey, Axis.MULTIPLES) : null;
    return periodOption(UlmPeriodLabels[span], Format.multiple, tablePart(key), graph, dataItemId);
  };
  // The estimated years pass neither a chart nor a data item id. Year 0 of "PE" reads
  // PE_EST_FY0_LIVE and is labelled "EST FY1", since the labels count from 1.
  return [
    twelveMonths('LTM', ltmGraphKey, ltmDataItemId),
    twelveMonths('NTM', ntmGraphKey),
    ...ESTIMATED_YEARS.map(year =>
      periodOption(
        UlmPeriodLabels[`EST_FY${year}`],
        Format.multiple,
        tablePart(Key[`${name}_EST_FY${year}_LIVE`]),
      ),
    ),
  ];
};

/**
 * No search keywords are set here, so the records that need them bring their own, and several
 * below have none.
 */
const record = createRecordBuilder({
  category: UlmDataCategory.FINANCIALS,
  subCategory: SubCategory.VALUATION,
  availableAssetCategories: TRADED_CATEGORIES,
});

/**
 * Shared by the records that are offered for companies instead of all of TRADED_CATEGORIES.
 * Enterprise value states the same categories inline, because it has further settings to pass.
 */
const ofCompanies = { availableAssetCategories: COMPANY_CATEGORIES };

// prettier-ignore
export const valuationMetricsDataRecords: readonly UlmDataRecord[] = [
  record(Id.DIVIDEND_YIELD, 'Dividend Yield', 'Div Yield', dividendYieldOptions, { isPopular: true, yLabel: 'Div Yld', searchKeywords: ['Dividend Yield', 'dy', 'Dividend', 'yield', 'dps', '%', 'indicated', 'ltm', 'ntm'] }),
  record(Id.PE_PRICE_TO_EARNINGS, 'Price / Earnings - P/E', 'P/E', multiples('PE', RatioKey.PELTM, RatioKey.PE, 100066), { isPopular: true, searchKeywords: ['Price/Earnings', 'pe', 'earnings', 'price', 'p/e', 'price / earnings'] }),
  record(Id.ENTERPRISE_VALUE, 'Enterprise Value - EV', 'Enterprise Value', amount(Key.EV_LIVE, EquityMarketcapFinancialKeysEnum.EV, 100060), { isPopular: false, availableAssetCategories: COMPANY_CATEGORIES, yLabel: 'EV', searchKeywords: ['Enterprise Value', 'EV', 'tev'] }),
  record(Id.EV_EBIT, 'EV / EBIT', 'EV/EBIT', multiples('EVEBIT', RatioKey.EVEBITLTM, RatioKey.EVEBIT, 100062), { isPopular: false, yLabel: 'EV/EBIT', searchKeywords: ['ev', 'ev/ebit', 'Enterprise', 'value', 'total', 'ebit', '/', 'ltm', 'earnings', 'interest', 'taxes', 'trailing'] }),
  record(Id.EV_EBITDA, 'EV / EBITDA', 'EV/EBITDA', multiples('EVEBITDA', RatioKey.EVEBITDALTM, RatioKey.EVEBITDA, 100063), { isPopular: true, yLabel: 'EV/EBITDA', searchKeywords: ['ev', 'ev/ebitda', 'Enterprise', 'value', 'total', 'ebitda', '/', 'ltm', 'earnings', 'interest', 'taxes', 'depreciation', 'Amortization', 'trailing'] }),
  record(Id.EV_SALES, 'EV / Sales', 'EV/Sales', multiples('EVS', RatioKey.EVSLTM, RatioKey.EVS, 100061), { isPopular: true, yLabel: 'EV/S', searchKeywords: ['EV / Sales', 'Enterprise Value', 'EV/Sales', 'Sales', 'Revenues'] }),
  record(Id.MARKET_CAP, 'Market Capitalization', 'Market Cap', amount(Key.MARKET_CAP_LIVE, EquityMarketcapFinancialKeysEnum.MKT), ofCompanies),
  record(Id.PEG, 'Price / Earnings to Growth - PEG', 'PEG', multiple(Key.PEG_NTM_LIVE, RatioKey.PEG, Format.price2D)),
  record(Key.PE_GAAP_LTM_LIVE, 'Price / Earnings - P/E (GAAP)', 'P/E GAAP', multiples('PE_GAAP', RatioKey.PE_GAAP), ofCompanies),
  record(Id.P_SALES, 'Price / Sales - P/S', 'P/S', multiples('PS', RatioKey.PSLTM, RatioKey.PS)),
  record(Id.P_BOOK, 'Price / Book - P/B', 'P/B', multiple(Key.PB_LIVE, RatioKey.PB)),
  record(Id.P_TANG_BOOK, 'Price / Tangible Book Value - P/TBV', 'P/TBV', multiple(Key.PTB_LTM_LIVE, RatioKey.PTB)),
  record(Id.P_FREE_CASH_FLOW, 'Price / Free Cash Flow - P/FCF', 'P/FCF', multiples('PFCF', RatioKey.PFCFLTM, RatioKey.PFCF), ofCompanies),
  record(Key.EVFCF_LTM_LIVE, 'EV / Free Cash Flow', 'EV/FCF', multiples('EVFCF', RatioKey.EVFCFLTM, RatioKey.EVFCF), ofCompanies),
  record(Id.FCF_YIELD_MKT, 'Free Cash Flow / Market Cap Yield', 'FCF Mkt Cap Yld', [percentage(UlmPeriodLabels.LTM, Key.FCF_YLD_MKTCAP_LTM, RatioKey.FCF_YIELD_MARKETCAP), percentage(UlmPeriodLabels.NTM, Key.FCF_YLD_MKTCAP_NTM, RatioKey.FCF_YIELD_MARKETCAP_NTM)], ofCompanies),
  record(Id.FCF_YIELD_EV, 'Free Cash Flow / EV Yield', 'FCF EV Yld', [percentage(UlmPeriodLabels.LTM, Key.FCF_YLD_EV_LTM, RatioKey.FCF_YIELD_EV), percentage(UlmPeriodLabels.NTM, Key.FCF_YLD_EV_NTM, RatioKey.FCF_YIELD_EV_NTM)], ofCompanies),
  record(Id.BUYOUT_YIELD, 'Buyback Yield', 'Buyback Yield', [percentage(null, Key.BUYBACK_YIELD, RatioKey.BUYOUT_YIELD)], ofCompanies),
  record(Id.DEBT_PAYBACK_YIELD, 'Debt Payback Yield', 'Debt Payback %', [percentage(null, Key.DEBT_PAYBACK_YIELD, RatioKey.DEBT_PAYBACK_YIELD)], ofCompanies),
  record(Id.SHAREHOLDER_YIELD, 'Shareholder Yield', 'Shareholder Yld', [percentage(null, Key.SHAREHOLDER_YIELD, RatioKey.SHAREHOLDER_YIELD)], ofCompanies),
  record(Id.SHAREHOLDER_YIELD_EX, 'Shareholder Yield excluding Debt', 'Shareholder Yld xDebt', [percentage(null, Key.SHAREHOLDER_YIELD_EX, RatioKey.SHAREHOLDER_YIELD_EX)], ofCompanies),
  record(Id.MARKET_CAP_GROSS_PROFIT, 'Price / Gross Profit', 'P/GP', multiple(Key.MARKET_CAP_GROSS_PROFIT, RatioKey.MARKET_CAP_GROSS_PROFIT), ofCompanies),
  record(Id.GROSS_PROFIT_MARKET_CAP_YIELD, 'Gross Profit / Market Cap Yield', 'GP / Mkt Cap Yield', [percentage(null, Key.GROSS_PROFIT_MARKET_CAP_YIELD, RatioKey.GROSS_PROFIT_MARKET_CAP_YIELD)], ofCompanies),
  record(Id.EV_GROSS_PROFIT, 'EV / Gross Profit', 'EV/GP', multiple(Key.EV_GROSS_PROFIT, RatioKey.EV_GROSS_PROFIT), ofCompanies),
  record(Id.GROSS_PROFIT_EV_YIELD, 'Gross Profit / Enterprise Value Yield', 'GP / EV Yield', [percentage(null, Key.GROSS_PROFIT_EV_YIELD, RatioKey.GROSS_PROFIT_EV_YIELD)], ofCompanies),
];
