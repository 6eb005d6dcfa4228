/*
 * Turns lists of return keys into the period options of a record, one option for each item and in
 * the same order. The general function joins labels, format, column and chart, and leaves the long
 * label and the chart to callbacks that receive the key. The annualised variant goes through it
 * with fixed callbacks.
 */
import { ValueFormatTemplates } from '../../keys/ValueFormatTemplates';
import { AxisGroupCategory, type GraphType } from '../graphTypes';
import { getTimeFrameLabel, getTimeFrameShortLabel, labelPair } from '../periodLabels';
import { graphPart, periodOption, tablePart } from '../recordBuilders';
import { LdeCellType } from '../tableCells';
import type { UlmDataGraphOption, UlmDataRecordPeriodOption } from '../UlmDataRecord';
import type { PerformanceDataItem } from './performanceDataItems';
import type { YearInterval } from './returnPeriods';

/**
 * Passing undefined as cellType selects the percentage change cell, which keeps the required
 * valueFormat behind it reachable. With the default callbacks "chgAllPct" and the start "Return"
 * give "Return - All" and no chart.
 */
export const createPerformancePeriodOptions = (
  items: readonly PerformanceDataItem[],
  cellType: LdeCellType = LdeCellType.VALUE_CHG_PCT_CELL,
  valueFormat: string,
  getEndLabel: (key: string) => string = getTimeFrameShortLabel,
  getGraph: (key: string) => UlmDataGraphOption | null = () => null,
): UlmDataRecordPeriodOption[] =>
  items.map(({ resourceKey, startLabel }) =>
    periodOption(
      labelPair(`${startLabel} - ${getEndLabel(resourceKey)}`, getTimeFrameShortLabel(resourceKey)),
      valueFormat,
      resourceKey ? tablePart(resourceKey, cellType) : null,
      getGraph(resourceKey),
    ),
  );

/** The options of annualised returns, each a column and a series. */
export const createCustomPerformancePeriodOptions = (
  startLabel: string,
  intervals: readonly { readonly resourceKey: string; readonly graphPeriod: YearInterval }[],
  graphType: GraphType,
): UlmDataRecordPeriodOption[] =>
  createPerformancePeriodOptions(
    intervals.map(({ resourceKey }) => ({ resourceKey, startLabel })),
    LdeCellType.VALUE_CHG_PCT_CELL,
    ValueFormatTemplates.percentage2D_adj,
    getTimeFrameLabel,
    key => {
      // The callback gets the key alone, so the interval is looked up again; of duplicate keys the
      // first one decides.
      const periods = intervals.find(({ resourceKey }) => resourceKey === key)?.graphPeriod;
      return graphPart(graphType, `g.pcagr-${periods}`, AxisGroupCategory.RETURNS, { periods });
    },
  );
