/*
 * Turns a data key into the period options of a financial record, each pairing a label and format
 * with a table column, a chart or both. Reported figures go through createFiscalPeriodOption once
 * for each fiscal period. Estimate comparisons go through quarterlySeries and price reactions are
 * built directly; both have charts but no column.
 */
import { getDataPeriodAliasKey, KeyRequestPeriod } from '../../engine/keyRequests';
import { ValueFormatTemplates as Format } from '../../keys/ValueFormatTemplates';
import { AxisGroupCategory as Axis, GraphType } from '../graphTypes';
import { generateCustomPeriodLabel, type PeriodLabelPair, UlmPeriodLabels } from '../periodLabels';
import { graphPart, keyGraphPart, periodOption, tablePart } from '../recordBuilders';
import type { UlmDataRecordPeriodOption } from '../UlmDataRecord';
import { CommandPeriod } from './CommandPeriod';
import { generatePeriodOptionsCommand } from './generatePeriodOptionsCommand';

interface SeriesParams {
  /** The data key that the chart plots. */
  readonly key: string;
  /** An amount of money when missing or empty. */
  readonly valueFormat?: string | null;
  /**
   * The financials axis when left out.
   */
  readonly axisGroupCategory?: Axis;
}

export interface FinancialPeriodOptionsParams extends SeriesParams {
  /** The data key that the columns load, without its period. */
  readonly resourceBaseKey: string;
  /**
   * Goes unchanged into the option of each period.
   */
  readonly dataItemId?: number;
}

/**
 * Has no column key, because these series are only charted.
 */
export interface EstVsActualPeriodOptionsParams extends SeriesParams {
  /**
   * Read by createEstVsActualPeriodOptions alone; the surprise charts set their own types.
   */
  readonly graphType?: GraphType;
}

/**
 * The command period is a plain string because growth rates put a length before it, as in "5ltm".
 */
export type FiscalPeriod = readonly [
  period: KeyRequestPeriod,
  commandPeriod: string,
  labels: PeriodLabelPair,
];

/**
 * The last twelve months must stay first, since the variant without them drops the first option by
 * position.
 */
const FISCAL_PERIODS: readonly FiscalPeriod[] = [
  [KeyRequestPeriod.LTM, CommandPeriod.LTM, UlmPeriodLabels.LTM],
  [KeyRequestPeriod.QUARTERLY, CommandPeriod.QUARTER, UlmPeriodLabels.QUARTERLY],
  [KeyRequestPeriod.ANNUAL, CommandPeriod.ANNUAL, UlmPeriodLabels.ANNUAL],
];

/** Users' saved columns hold the resource keys made here. */
export const createFiscalPeriodOption = (
  {
    resourceBaseKey,
    key,
    dataItemId,
    valueFormat,
    axisGroupCategory = Axis.FINANCIALS,
  }: FinancialPeriodOptionsParams,
  [financialPeriodType, commandPeriod, labels]: FiscalPeriod,
): UlmDataRecordPeriodOption =>
  periodOption(
    labels,
    valueFormat || Format.currency,
    tablePart(getDataPeriodAliasKey(resourceBaseKey, financialPeriodType)),
    keyGraphPart(key, axisGroupCategory, commandPeriod, { financialPeriodType }),
    dataItemId,
  );

/** The last twelve months, the quarter and the fiscal year. */
export const createFinancialPeriodOptions = (params: FinancialPeriodOptionsParams) =>
  FISCAL_PERIODS.map(fiscalPeriod => createFiscalPeriodOption(params, fiscalPeriod));

/**
 * Leaves the quarter and the year, for figures without a value for the last twelve months.
 */
export const createFinancialQuaterlyAndAnnualPeriodOptions = (
  params: FinancialPeriodOptionsParams,
) => createFinancialPeriodOptions(params).slice(1);

/**
 * The data stays quarterly whatever the command ends in: the key "f_est_act_eps" with "surprise"
 * gives "gf.est_act_eps-surprise".
 */
const quarterlySeries = (
  { key, valueFormat, axisGroupCategory = Axis.FINANCIALS }: SeriesParams,
  labels: PeriodLabelPair,
  type: GraphType,
  commandPeriod: string,
) =>
  periodOption(
    labels,
    valueFormat || Format.currency,
    null,
    keyGraphPart(key, axisGroupCategory, commandPeriod, {
      type,
      financialPeriodType: KeyRequestPeriod.QUARTERLY,
    }),
  );

export const createEstVsActualPeriodOptions = (params: EstVsActualPeriodOptionsParams) => [
  quarterlySeries(
    params,
    UlmPeriodLabels.QUARTERLY,
    params.graphType ?? GraphType.LOW_HIGH_MEAN_ACTUAL,
    CommandPeriod.QUARTER,
  ),
];

/**
 * The first series keeps the caller's format and axis. The second takes only the key and sets
 * percent and the returns axis, as its unit no longer depends on the figure.
 */
export const createEstVsActualSurpriseChangePeriodOptions = (
  params: EstVsActualPeriodOptionsParams,
) => [
  quarterlySeries(
    params,
    UlmPeriodLabels.SURPRISE_CHANGE,
    GraphType.SURPRISE_CHANGE_VALUE,
    'surprise',
  ),
  quarterlySeries(
    { key: params.key, valueFormat: Format.percentage2D, axisGroupCategory: Axis.RETURNS },
    UlmPeriodLabels.SURPRISE_CHANGE_PCT,
    GraphType.SURPRISE_CHANGE_PCT_VALUE,
    'surprisePct',
  ),
];

/** How the price moved in the days after a report. */
export const createPriceEarningsPeriodOptions = (key: string) =>
  [1, 2, 3, 5, 10, 20, 30].map(days =>
    periodOption(
      generateCustomPeriodLabel(days, 'Days', 'D'),
      Format.percentage2D,
      null,
      graphPart(
        GraphType.PRICE_EARNINGS_REACTION,
        generatePeriodOptionsCommand('px-reaction', days),
        Axis.RETURNS,
        { key, periods: days },
      ),
    ),
  );
