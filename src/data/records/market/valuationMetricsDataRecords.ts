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
import {
  createRecordBuilder,
  keyGraphPart,
  onlyColumn,
  periodOption,
  tablePart,
} from '../recordBuilders';
import { UlmDataFavoriteId as Id } from '../UlmDataFavoriteId';
import type { UlmDataRecord } from '../UlmDataRecord';

/** A column shows the live figure; its chart the reported one, carried on by the live figure. */
const liveGraph = (liveResourceKey: string, key: string, axis: Axis) =>
  keyGraphPart(key, axis, undefined, { liveResourceKey });

const dividendYield = (labels: PeriodLabelPair, liveKey: string, graphKey: string) =>
  periodOption(
    labels,
    Format.percentage2D,
    tablePart(liveKey),
    liveGraph(liveKey, graphKey, Axis.YIELDS),
  );

// prettier-ignore
const dividendYieldOptions = [
  dividendYield(UlmPeriodLabels.INDICATED, Key.DIVIDEND_YIELD_INDICATED_LIVE, DividendsKeysGraphEnum.DIV_YIELD_INDICATED),
  dividendYield(UlmPeriodLabels.LTM_SPECIAL, Key.DIVIDEND_YIELD_LTM_LIVE, DividendsKeysGraphEnum.DIV_YIELD_LTM),
  dividendYield(UlmPeriodLabels.LTM_PERIOD_ENDED, Key.DPS_LTM_YIELD, RatioKey.DPS_LTM_YIELD),
  dividendYield(UlmPeriodLabels.NTM, Key.DIVIDEND_YIELD_NTM_LIVE, DividendsKeysGraphEnum.DIV_YIELD_NTM),
];

const enterpriseValueOptions = [
  periodOption(
    null,
    Format.currency,
    tablePart(Key.EV_LIVE),
    liveGraph(Key.EV_LIVE, EquityMarketcapFinancialKeysEnum.EV, Axis.FINANCIALS),
    100060,
  ),
];

const ESTIMATED_YEARS = [0, 1, 2, 3, 4, 5, 6, 7, 8, 9] as const;

const multiples = (
  name: 'PE' | 'EVEBIT' | 'EVEBITDA' | 'EVS',
  ltmGraphKey: string,
  ntmGraphKey: string,
  ltmDataItemId: number,
) => {
  const twelveMonths = (span: 'LTM' | 'NTM', graphKey: string, dataItemId?: number) => {
    const key = Key[`${name}_${span}_LIVE`];
    const graph = liveGraph(key, graphKey, Axis.MULTIPLES);
    return periodOption(UlmPeriodLabels[span], Format.multiple, tablePart(key), graph, dataItemId);
  };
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

const record = createRecordBuilder({
  category: UlmDataCategory.FINANCIALS,
  subCategory: SubCategory.VALUATION,
  availableAssetCategories: TRADED_CATEGORIES,
});

// prettier-ignore
export const valuationMetricsDataRecords: readonly UlmDataRecord[] = [
  record(Id.DIVIDEND_YIELD, 'Dividend Yield', 'Div Yield', dividendYieldOptions, { isPopular: true, yLabel: 'Div Yld', searchKeywords: ['Dividend Yield', 'dy', 'Dividend', 'yield', 'dps', '%', 'indicated', 'ltm', 'ntm'] }),
  record(Id.PE_PRICE_TO_EARNINGS, 'Price / Earnings - P/E', 'P/E', multiples('PE', RatioKey.PELTM, RatioKey.PE, 100066), { isPopular: true, searchKeywords: ['Price/Earnings', 'pe', 'earnings', 'price', 'p/e', 'price / earnings'] }),
  record(Id.ENTERPRISE_VALUE, 'Enterprise Value - EV', 'Enterprise Value', enterpriseValueOptions, { isPopular: false, availableAssetCategories: COMPANY_CATEGORIES, yLabel: 'EV', searchKeywords: ['Enterprise Value', 'EV', 'tev'] }),
  record(Id.EV_EBIT, 'EV / EBIT', 'EV/EBIT', multiples('EVEBIT', RatioKey.EVEBITLTM, RatioKey.EVEBIT, 100062), { isPopular: false, yLabel: 'EV/EBIT', searchKeywords: ['ev', 'ev/ebit', 'Enterprise', 'value', 'total', 'ebit', '/', 'ltm', 'earnings', 'interest', 'taxes', 'trailing'] }),
  record(Id.EV_EBITDA, 'EV / EBITDA', 'EV/EBITDA', multiples('EVEBITDA', RatioKey.EVEBITDALTM, RatioKey.EVEBITDA, 100063), { isPopular: true, yLabel: 'EV/EBITDA', searchKeywords: ['ev', 'ev/ebitda', 'Enterprise', 'value', 'total', 'ebitda', '/', 'ltm', 'earnings', 'interest', 'taxes', 'depreciation', 'Amortization', 'trailing'] }),
  record(Id.EV_SALES, 'EV / Sales', 'EV/Sales', multiples('EVS', RatioKey.EVSLTM, RatioKey.EVS, 100061), { isPopular: true, yLabel: 'EV/S', searchKeywords: ['EV / Sales', 'Enterprise Value', 'EV/Sales', 'Sales', 'Revenues'] }),
  // Without this one a formula would read the enterprise value in plain units and the market cap in millions.
  record(Id.MARKET_CAP, 'Market Capitalization', 'Market Cap', onlyColumn(Key.MARKET_CAP_LIVE, Format.currency), { availableAssetCategories: COMPANY_CATEGORIES }),
];
