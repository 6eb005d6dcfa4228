/*
 * Defines the price target statistics and turns each into a record with today's value and its
 * values at earlier times. Items are built first, with their chart command, and are exported along
 * with the time frames. The records are then mapped from the items, so both lists keep the same
 * order. The resource key links it all: it is the record's id, the column key, the chart key and
 * the source of the command.
 */
import { EquityReportedEstimateNperTidKeys as Key } from '../../keys/EquityReportedEstimateNperKeys';
import { ValueFormatTemplates as Format } from '../../keys/ValueFormatTemplates';
import { UlmDataSubCategory as SubCategory } from '../categories';
import { AxisGroupCategory as Axis, generateGFCommand, GraphType } from '../graphTypes';
import { labelPair, type PeriodLabelPair, UlmPeriodLabels } from '../periodLabels';
import { graphPart, periodOption, tablePart } from '../recordBuilders';
import { LdeCellType as Cell } from '../tableCells';
import type { UlmDataRecord } from '../UlmDataRecord';
import { createEstimatesBuilder } from './createEstimatesBuilder';

export interface RevisionsTimeFrameLabel extends PeriodLabelPair {
  /** Makes a key that of its value at this earlier time. */
  readonly keyPostFix: string;
}

/**
 * The order here is the order of the options in a record, after the current value.
 */
export const RevisionsTimeFrameLabels: readonly RevisionsTimeFrameLabel[] = [
  { periodLabel: '1-Week', periodShortLabel: '1W Ago', keyPostFix: '1w' },
  { periodLabel: '1-Month', periodShortLabel: '1M Ago', keyPostFix: '1m' },
  { periodLabel: '3-Months', periodShortLabel: '3M Ago', keyPostFix: '3m' },
  { periodLabel: '6-Months', periodShortLabel: '6M Ago', keyPostFix: '6m' },
  { periodLabel: 'Month-to-Date', periodShortLabel: 'MTD Ago', keyPostFix: 'mtd' },
  { periodLabel: 'Quarter-to-Date', periodShortLabel: 'QTD Ago', keyPostFix: 'qtd' },
  { periodLabel: 'Year-to-Date', periodShortLabel: 'YTD Ago', keyPostFix: 'ytd' },
  { periodLabel: '1-Year', periodShortLabel: '1Y Ago', keyPostFix: '1y' },
];

export interface PriceTargetItem {
  readonly label: string;
  readonly shortLabel: string;
  readonly isPopular?: boolean;
  readonly resourceKey: string;
  readonly dataItemId?: number;
  readonly command: string;
}

/**
 * The own fields are spread last. Without them nothing is added, so isPopular and dataItemId are
 * then absent from the item.
 */
const item = (
  resourceKey: string,
  label: string,
  shortLabel: string,
  own?: Pick<PriceTargetItem, 'isPopular' | 'dataItemId'>,
): PriceTargetItem => ({
  label,
  shortLabel,
  resourceKey,
  command: generateGFCommand(resourceKey),
  ...own,
});

// prettier-ignore
export const PRICE_TARGET_ITEMS: readonly PriceTargetItem[] = [
  item(Key.PRICE_TARGET, 'Price Target - Average', 'Price Target', { isPopular: true, dataItemId: 100161 }),
  item(Key.TARGET_PRICE_NUM, 'Price Target - Number of Targets', 'Price Target - #'),
  item(Key.LOW_TARGET_PRICE, 'Price Target - Lowest', 'Price Target - Low'),
  item(Key.HIGH_TARGET_PRICE, 'Price Target - Highest', 'Price Target - High'),
  item(Key.MEDIAN_TARGET_PRICE, 'Price Target - Median', 'Price Target - Median'),
  item(Key.TARGET_PRICE_STDDEV, 'Price Target - Standard Deviation', 'Price Target - StdDev'),
];

/**
 * A key "x" and the postfix "1w" give "x_1w", the column key of the value a week ago.
 */
const generateEstimateResourceKey = (key: string, postfix: string) => `${key}_${postfix}`;

/**
 * Gives nine options: the current value, then one for each time frame. Only the current one has a
 * chart and carries the dataItemId; the earlier ones are table columns alone.
 */
const createPeriodOptions = (key: string, command: string, dataItemId?: number) => [
  periodOption(
    UlmPeriodLabels.CURRENT,
    Format.price2D,
    tablePart(key, Cell.VALUE_PRICE_CELL),
    graphPart(GraphType.GF_PRICE_FREQUENCY, command, Axis.PRICE, { key }),
    dataItemId,
  ),
  ...RevisionsTimeFrameLabels.map(({ periodLabel, periodShortLabel, keyPostFix }) =>
    periodOption(
      labelPair(`${periodLabel} Ago Price Target`, periodShortLabel),
      Format.price2D,
      tablePart(generateEstimateResourceKey(key, keyPostFix), Cell.VALUE_PRICE_CELL),
    ),
  ),
];

const record = createEstimatesBuilder(SubCategory.PRICE_TARGETS);

/**
 * The resource key doubles as the record id, so two items must not share one.
 */
export const priceTargetDataRecords: readonly UlmDataRecord[] = PRICE_TARGET_ITEMS.map(
  ({ resourceKey, label, shortLabel, command, dataItemId, isPopular }) =>
    record(resourceKey, label, shortLabel, createPeriodOptions(resourceKey, command, dataItemId), {
      isPopular,
    }),
);
