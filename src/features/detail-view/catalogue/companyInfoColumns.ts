/*
 * Describes the columns of the company info group as records, which the catalogue later converts
 * into picker entries. Each builder fixes a category and its asset categories, and each call adds
 * an id, a long label, a short label, the period options and the search settings. Texts are looked
 * up while the module is evaluated, so the labels keep the language of that moment.
 */
import { Category } from '../../../core/model/category';
import { LdeAlignment } from '../../../core/model/dataModel';
import { CommonDataKey } from '../../../data/keys/CommonDataKey';
import { EquityReportedEstimateNperCidKeys as EstimateKey } from '../../../data/keys/EquityReportedEstimateNperKeys';
import { LiveValuationMetricsDataKey as LiveKey } from '../../../data/keys/LiveValuationMetricsDataKey';
import { RatioFinancialKeysEnum } from '../../../data/keys/RatioFinancialKeysEnum';
import { ValueFormatTemplates as Format } from '../../../data/keys/ValueFormatTemplates';
import {
  ALL_CATEGORIES_LIST,
  COMPANY_CATEGORIES,
  ESTIMATED_CATEGORIES,
  UlmDataSubCategory as SubCategory,
  UlmDataCategory,
} from '../../../data/records/categories';
import { labelPair } from '../../../data/records/periodLabels';
import { createRecordBuilder } from '../../../data/records/recordBuilders';
import { LdeCellType as Cell, UlmDataTableWidth as Width } from '../../../data/records/tableCells';
import { UlmDataFavoriteId as Id } from '../../../data/records/UlmDataFavoriteId';
import type { UlmDataRecord } from '../../../data/records/UlmDataRecord';
import { columnOption, singleColumn } from './columnOptions';
import { capitalized, text } from './columnTexts';

/**
 * Has no subcategory, unlike the other builders here, and covers the full list of asset categories
 * because a name is not tied to companies.
 */
const security = createRecordBuilder({
  category: UlmDataCategory.SECURITY_INFO,
  availableAssetCategories: ALL_CATEGORIES_LIST,
});
const equity = createRecordBuilder({
  category: UlmDataCategory.ASSET_SPECIFIC,
  subCategory: SubCategory.EQUITY_SPECIAL,
  availableAssetCategories: COMPANY_CATEGORIES,
});
/**
 * Market cap and enterprise value are filed under financials but appear in the company info group.
 * The picker's group comes from the list a record stands in, not from its category.
 */
const valuation = createRecordBuilder({
  category: UlmDataCategory.FINANCIALS,
  subCategory: SubCategory.VALUATION,
  availableAssetCategories: COMPANY_CATEGORIES,
});
/**
 * Uses the narrower list for estimates, not the company list that `equity` and `valuation` share.
 */
const rating = createRecordBuilder({
  category: UlmDataCategory.ESTIMATES,
  subCategory: SubCategory.EST_RATINGS,
  availableAssetCategories: ESTIMATED_CATEGORIES,
});
/**
 * Names its two asset categories directly, so a change to the shared lists does not reach short
 * interest.
 */
const market = createRecordBuilder({
  category: UlmDataCategory.MARKET_DATA,
  subCategory: SubCategory.BASIC_MARKET_DATA,
  availableAssetCategories: [Category.EQUITY, Category.ETF],
});

/**
 * The order here is the order of the rows in the picker. The conversion takes an entry's key from
 * its first option and shows the short label on the column. Most records use `singleColumn`, which
 * leaves the period label null. The earnings date and short interest use `labelPair` instead, to
 * get a second label on the column: the earnings date shows "Next Earnings" with "Date" as its
 * period. Where `searchKeywords` are given, the long and short labels are joined to them, so a
 * search for "(1-5)" finds the analyst ratings by their label although no keyword holds it.
 */
export const companyInfoColumns: readonly UlmDataRecord[] = [
  security(
    Id.SECURITY_NAME,
    'Security Name',
    'Name',
    singleColumn(CommonDataKey.NAME, null, Cell.STRING_DEFAULT_CELL, {
      width: Width.extended,
      alignment: LdeAlignment.LEFT,
    }),
    { isPopular: true, searchKeywords: ['Security Name', 'security', 'name', 'company', 'title'] },
  ),
  equity(
    Id.EQUITY_SECTOR,
    text('sector'),
    text('sector'),
    singleColumn(CommonDataKey.SECTOR, null, Cell.STRING_DEFAULT_CELL),
    {
      isPopular: true,
      searchKeywords: [
        text('equity_sector'),
        text('sector'),
        text('classification'),
        text('stock'),
        text('group'),
      ],
    },
  ),
  equity(
    Id.EQUITY_INDUSTRY,
    text('industry'),
    text('industry'),
    singleColumn(CommonDataKey.INDUSTRY, null, Cell.STRING_DEFAULT_CELL),
    {
      isPopular: true,
      searchKeywords: [
        text('equity_sector'),
        text('industry'),
        text('classification'),
        text('stock'),
        text('group'),
      ],
    },
  ),
  equity(
    Id.NEXT_EARNINGS_DATE,
    text('next_earnings_date'),
    text('next_earnings'),
    [
      columnOption(
        labelPair(text('reported_date'), capitalized('date')),
        CommonDataKey.NEXT_EARNINGS_DATE,
        null,
        Cell.REPORT_DATE_CELL,
      ),
    ],
    {
      isPopular: true,
      searchKeywords: [
        text('next'),
        text('earnings'),
        text('date'),
        text('reporting'),
        text('call'),
      ],
    },
  ),
  valuation(
    Id.MARKET_CAP,
    text('market_capitalization'),
    text('market_cap'),
    singleColumn(LiveKey.MARKET_CAP_LIVE, Format.currency),
    {
      isPopular: true,
      searchKeywords: [
        text('market_capitalization'),
        text('market_cap'),
        text('market'),
        text('capitalization'),
        text('mkt'),
        text('cap'),
      ],
    },
  ),
  valuation(
    Id.ENTERPRISE_VALUE,
    text('enterprise_value_ev'),
    text('enterprise_value'),
    singleColumn(LiveKey.EV_LIVE, Format.currency),
    { isPopular: false, searchKeywords: [text('enterprise_value'), text('ev'), text('tev')] },
  ),
  rating(
    Id.EST_AR_AVG_NO,
    text('average_analyst_ratings'),
    text('analyst_ratings'),
    singleColumn(EstimateKey.EST_AR_AVG_NO, Format.price2D),
    {
      searchKeywords: [
        text('average'),
        text('recommendations'),
        text('ratings'),
        text('analyst'),
        text('buy'),
        text('consensus'),
        text('sell'),
        text('hold'),
      ],
    },
  ),
  market(
    Id.SHORT_INTEREST,
    text('short_interest'),
    text('short_int'),
    [
      columnOption(
        labelPair(text('percents_of_shares_outstanding'), '%'),
        RatioFinancialKeysEnum.SIP,
        Format.percentage2D,
        Cell.VALUE_CIQ_CELL,
      ),
    ],
    {
      isPopular: true,
      searchKeywords: [
        text('short_interest'),
        text('short'),
        text('interest'),
        text('si'),
        text('percent'),
        text('shares'),
      ],
    },
  ),
];
