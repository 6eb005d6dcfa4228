/*
 * Builds the two sparkline records, one for unadjusted and one for adjusted prices. Both run
 * through the same five time frames, each of which becomes a period option with a wide, centred
 * column and no chart of its own.
 */
import { LdeAlignment } from '../../../core/model/dataModel';
import { NumberDateArrayDataKey } from '../../registry/NumberDateArrayDataKey';
import {
  ALL_CATEGORIES_LIST,
  UlmDataSubCategory as SubCategory,
  UlmDataCategory,
} from '../categories';
import { type PeriodLabelPair, UlmPeriodLabels } from '../periodLabels';
import { createRecordBuilder, tablePart } from '../recordBuilders';
import { LdeCellType as Cell, UlmDataTableWidth as Width } from '../tableCells';
import { UlmDataFavoriteId as Id } from '../UlmDataFavoriteId';
import type { UlmDataRecord, UlmDataRecordPeriodOption } from '../UlmDataRecord';

/**
 * The frame is a part of the data key's name and the labels are what is shown. "as const" keeps
 * the frames literal, so that the key lookup is checked.
 */
const frames = [
  ['1M', UlmPeriodLabels.MONTH],
  ['3M', UlmPeriodLabels.QUARTER],
  ['6M', UlmPeriodLabels.SEMI_YEAR],
  ['YTD', UlmPeriodLabels.YTD],
  ['1Y', UlmPeriodLabels.YEAR],
] as const;

const generatePeriodOptions = (
  resourceKey: string,
  periodLabels: PeriodLabelPair,
): UlmDataRecordPeriodOption => ({
  periodLabels,
  valueFormat: null,
  table: tablePart(resourceKey, Cell.SPARK_LINE_COLORED, {
    width: Width.large,
    alignment: LdeAlignment.CENTER,
  }),
});

/**
 * "1M" with "_ADJ" reads SPARKLINE_1M_ADJ, so a new frame needs a key for both endings.
 */
const sparklines = (ending: '' | '_ADJ') =>
  frames.map(([frame, labels]) =>
    generatePeriodOptions(NumberDateArrayDataKey[`SPARKLINE_${frame}${ending}`], labels),
  );

/**
 * The search keywords are shared, so a search matches both records alike.
 */
const record = createRecordBuilder({
  category: UlmDataCategory.MARKET_DATA,
  subCategory: SubCategory.BASIC_MARKET_DATA,
  availableAssetCategories: ALL_CATEGORIES_LIST,
  searchKeywords: ['Sparkline Graphs', 'spark', 'sparklines', 'mini', 'charts'],
});

/**
 * The short label is null in both. Only the unadjusted record is marked popular.
 */
export const visualizationsDataRecords: readonly UlmDataRecord[] = [
  record(Id.PRICE_SPARKLINE, 'Sparkline Graphs', null, sparklines(''), {
    isPopular: true,
    description: 'Mini price chart of historical performance for unadjusted prices',
  }),
  record(Id.PRICE_SPARKLINE_ADJ, 'Sparkline Graphs, Adjusted Prices', null, sparklines('_ADJ'), {
    description: 'Mini price chart of historical performance for adjusted prices',
  }),
];
