/*
 * Creates the records for analysts' ratings: the average on a scale from 1 to 5, and the number of
 * analysts behind each grade and behind no opinion. Each record has a single option with a null
 * label, because a rating is not split by period. That option joins a narrow table column, a graph
 * series and the data item id. The counts use the default integer format, while the average passes
 * a format with decimals; all of them are drawn on the count axis.
 */
import { EquityReportedEstimateNperCidKeys as Key } from '../../keys/EquityReportedEstimateNperKeys';
import { ValueFormatTemplates as Format } from '../../keys/ValueFormatTemplates';
import { UlmDataSubCategory as SubCategory } from '../categories';
import { AxisGroupCategory as Axis } from '../graphTypes';
import { keyGraphPart, periodOption, tablePart } from '../recordBuilders';
import { LdeCellType as Cell, UlmDataTableWidth as Width } from '../tableCells';
import { UlmDataFavoriteId as Id } from '../UlmDataFavoriteId';
import type { UlmDataRecord, ValueFormat } from '../UlmDataRecord';
import { createEstimatesBuilder } from './createEstimatesBuilder';

/** A number of analysts, unless another format is given. */
const generateEstRatingsPeriodOptions = (
  key: string,
  dataItemId: number,
  valueFormat: ValueFormat = Format.integer,
) => [
  periodOption(
    null,
    valueFormat,
    tablePart(key, Cell.VALUE_CIQ_CELL, { width: Width.small }),
    keyGraphPart(key, Axis.COUNT),
    dataItemId,
  ),
];

/**
 * The search words are given once for the whole group, since the records below pass only a yLabel.
 * A user looking for "buy" or "hold" is thus meant to find the group, not just the grade of that
 * name.
 */
const record = createEstimatesBuilder(SubCategory.EST_RATINGS, {
  // prettier-ignore
  searchKeywords: ['average', 'recommendation', 'ratings', 'analyst', 'buy', 'consensus', 'sell', 'hold'],
});

// prettier-ignore
export const estimatesRatingsDataRecords: readonly UlmDataRecord[] = [
  record(Id.EST_AR_AVG_NO, 'Average Analyst Ratings (1-5)', 'Analyst Rating', generateEstRatingsPeriodOptions(Key.EST_AR_AVG_NO, 100160, Format.price2D), { yLabel: 'Rating' }),
  record(Id.EST_AR_HIGHEST, '# Analyst Ratings - Strong Buy (5)', '# Strong Buys Ratings', generateEstRatingsPeriodOptions(Key.EST_AR_HIGHEST, 100316), { yLabel: '# Strong Buys' }),
  record(Id.EST_AR_HIGH, '# Analyst Ratings - Buy (4)', '# Buys Ratings', generateEstRatingsPeriodOptions(Key.EST_AR_HIGH, 100313), { yLabel: '# Buys' }),
  record(Id.EST_AR_NEUTRAL, '# Analyst Ratings - Hold (3)', '# Hold Ratings', generateEstRatingsPeriodOptions(Key.EST_AR_NEUTRAL, 100315), { yLabel: '# Hold' }),
  record(Id.EST_AR_LOW, '# Analyst Ratings - Sell (2)', '# Sell Ratings', generateEstRatingsPeriodOptions(Key.EST_AR_LOW, 100314), { yLabel: '# Sell' }),
  record(Id.EST_AR_LOWEST, '# Analyst Ratings - Strong Sell (1)', '# Strong Sell Ratings', generateEstRatingsPeriodOptions(Key.EST_AR_LOWEST, 100317), { yLabel: '# Strong Sell' }),
  record(Id.EST_AR_NO_OPINION, '# Analyst Ratings - No Opinion', '# No Opinion Ratings', generateEstRatingsPeriodOptions(Key.EST_AR_NO_OPINION, 100312), { yLabel: '# No Opinion' }),
];
