import { Category } from '../../../core/model/category';
import { LdeAlignment } from '../../../core/model/dataModel';
import { LiveValuationMetricsDataKey as LiveKey } from '../../../data/keys/LiveValuationMetricsDataKey';
import { ValueFormatTemplates as Format } from '../../../data/keys/ValueFormatTemplates';
import {
  UlmDataSubCategory as SubCategory,
  TRADED_CATEGORIES,
  UlmDataCategory,
} from '../../../data/records/categories';
import {
  labelPair,
  type PeriodLabelPair,
  UlmPeriodLabels,
} from '../../../data/records/periodLabels';
import { createRecordBuilder } from '../../../data/records/recordBuilders';
import { LdeCellType, UlmDataTableWidth } from '../../../data/records/tableCells';
import { UlmDataFavoriteId as Id } from '../../../data/records/UlmDataFavoriteId';
import type { UlmDataRecord } from '../../../data/records/UlmDataRecord';
import { columnOption } from './columnOptions';
import { text } from './columnTexts';

const record = createRecordBuilder({
  category: UlmDataCategory.FINANCIALS,
  subCategory: SubCategory.VALUATION,
  availableAssetCategories: TRADED_CATEGORIES,
});

const LTM = labelPair('', 'LTM');
const NTM = labelPair('', 'NTM');

const options = (valueFormat: string, ...periods: (readonly [PeriodLabelPair, string])[]) =>
  periods.map(([labels, key]) => columnOption(labels, key, valueFormat));

const dividendYield = (labels: PeriodLabelPair, key: string) =>
  columnOption(labels, key, Format.percentage2D, LdeCellType.VALUE_CIQ_CELL, {
    width: UlmDataTableWidth.default,
    alignment: LdeAlignment.RIGHT,
  });

export const valuationColumns: readonly UlmDataRecord[] = [
  record(
    Id.PE_PRICE_TO_EARNINGS,
    'P/E',
    'P/E',
    options(Format.multiple, [LTM, LiveKey.PE_LTM_LIVE], [NTM, LiveKey.PE_NTM_LIVE]),
    {
      isPopular: true,
      searchKeywords: [text('price_earnings'), 'pe', text('earnings'), text('price'), 'p/e'],
    },
  ),
  record(
    Id.EV_EBITDA,
    'EV / EBITDA',
    'EV/EBITDA',
    options(Format.multiple, [LTM, LiveKey.EVEBITDA_LTM_LIVE], [NTM, LiveKey.EVEBITDA_NTM_LIVE]),
    {
      yLabel: 'EV/EBITDA',
      isPopular: true,
      searchKeywords: [
        'lev',
        'ev/ebitda',
        text('enterprise'),
        'value',
        text('total'),
        'ebitda',
        '/',
        'ltm',
        text('earnings'),
        text('interest'),
        text('taxes'),
        text('depreciation'),
        text('amortization'),
        text('trailing'),
      ],
    },
  ),
  record(
    Id.EV_EBIT,
    'EV / EBIT',
    'EV/EBIT',
    options(Format.multiple, [LTM, LiveKey.EVEBIT_LTM_LIVE], [NTM, LiveKey.EVEBIT_NTM_LIVE]),
    {
      yLabel: 'EV/EBIT',
      isPopular: false,
      searchKeywords: [
        'lev',
        'ev/ebit',
        text('enterprise'),
        'value',
        text('total'),
        'ebit',
        '/',
        'ltm',
        text('earnings'),
        text('interest'),
        text('taxes'),
        text('depreciation'),
        text('amortization'),
        text('trailing'),
      ],
    },
  ),
  record(Id.P_BOOK, text('price_book'), 'P/B', options(Format.multiple, [LTM, LiveKey.PB_LIVE]), {
    isPopular: false,
    searchKeywords: [text('price_book'), 'pb', text('book'), text('price'), 'p/b'],
  }),
  record(
    Id.EV_SALES,
    text('ev_sales'),
    text('ev_sales'),
    options(Format.multiple, [LTM, LiveKey.EVS_LTM_LIVE], [NTM, LiveKey.EVS_NTM_LIVE]),
    {
      yLabel: 'EV/S',
      isPopular: true,
      searchKeywords: [text('enterprise_value'), text('ev_sales'), text('sales'), 'revenue'],
    },
  ),
  record(
    Id.P_FREE_CASH_FLOW,
    'P/FCF',
    'P/FCF',
    options(Format.multiple, [LTM, LiveKey.PFCF_LTM_LIVE]),
    {
      searchKeywords: [
        text('price_free_cash_flow'),
        'pfcf',
        text('price'),
        'price/fcf',
        'fcf',
        text('cash'),
      ],
    },
  ),
  record(Id.PEG, 'PEG', 'PEG', options(Format.price2D, [NTM, LiveKey.PEG_NTM_LIVE]), {
    availableAssetCategories: [
      Category.EQUITY,
      Category.ETF,
      Category.PREFERRED_SECURITY,
      Category.WARRANTS,
    ],
    isPopular: true,
    searchKeywords: [
      text('price_earnings_to_growth'),
      'peg',
      text('earnings'),
      text('price'),
      'growth',
      text('price_earnings'),
    ],
  }),
  record(
    Id.SHAREHOLDER_YIELD,
    text('shareholder_yield'),
    text('shareholder_yld'),
    options(Format.percentage2D, [LTM, LiveKey.SHAREHOLDER_YIELD]),
    {
      yLabel: 'Shr Yld',
      availableAssetCategories: [
        Category.EQUITY,
        Category.ETF,
        Category.PREFERRED_SECURITY,
        Category.WARRANTS,
      ],
    },
  ),
  record(
    Id.DIVIDEND_YIELD,
    text('div_yield'),
    text('div_yield'),
    [
      dividendYield(UlmPeriodLabels.INDICATED, LiveKey.DIVIDEND_YIELD_INDICATED_LIVE),
      dividendYield(UlmPeriodLabels.LTM_PERIOD_ENDED, LiveKey.DPS_LTM_YIELD),
      dividendYield(UlmPeriodLabels.NTM, LiveKey.DIVIDEND_YIELD_NTM_LIVE),
    ],
    {
      yLabel: text('div_yield'),
      isPopular: true,
      searchKeywords: [
        text('dividend_yield'),
        'dy',
        'dividend',
        text('yield'),
        'dps',
        '%',
        text('indicated'),
        'ltm',
        'ntm',
      ],
    },
  ),
  record(
    Id.FCF_YIELD_EV,
    `FCF / EV ${text('yield')}`,
    `FCF EV ${text('yld')}`,
    options(Format.percentage2D, [LTM, LiveKey.FCF_YLD_EV_LTM]),
    {
      searchKeywords: [
        'FCF',
        text('free_cash_flow'),
        'ev',
        text('enterprise_value'),
        text('yield'),
        'FCF EV Yield',
        'FCF EV Yld',
        text('free_cash_flow_ev_yield'),
      ],
    },
  ),
];
