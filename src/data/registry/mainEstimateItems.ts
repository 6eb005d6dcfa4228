import {
  EquityReportedEstimateNrelCidKeys,
  EquityReportedEstimateNrelTidKeys,
  EquityReportedEstimateRelCidKeys,
  EquityReportedEstimateRelTidKeys,
  EquityReportedEstimatesNrelPrevAnnualKeys,
  QuarterEquityReportedEstimateNrelCidKeys,
  QuarterEquityReportedEstimateNrelTidKeys,
} from '../keys/EquityReportedEstimateKeys';

/**
 * The five figures whose growth and past quarters the app shows. Amounts of the company follow the
 * currency asked for, per-share values don't.
 */
export const mainEstimateItems = [
  {
    name: 'EPS',
    estimate: EquityReportedEstimateRelTidKeys.EPS_NORM_EST,
    actual: EquityReportedEstimateNrelTidKeys.EST_ACT_EPS_NORM,
    previousAnnualActual: EquityReportedEstimatesNrelPrevAnnualKeys.EST_ACT_EPS_NORM_PREV,
    quarterlyActuals: QuarterEquityReportedEstimateNrelTidKeys.QUARTER_EST_ACT_EPS_NORM,
    useCustomCurrency: false,
  },
  {
    name: 'EPS_GAAP',
    // Not EPS_GAAP, which is the number of estimates.
    estimate: EquityReportedEstimateRelTidKeys.EPS_GAAP_MEAN,
    actual: EquityReportedEstimateNrelTidKeys.EST_ACT_EPS_REPORTED,
    previousAnnualActual: EquityReportedEstimatesNrelPrevAnnualKeys.EST_ACT_EPS_REPORTED_PREV,
    quarterlyActuals: QuarterEquityReportedEstimateNrelTidKeys.QUARTER_EST_ACT_EPS_REPORTED,
    useCustomCurrency: false,
  },
  {
    name: 'REVENUE',
    estimate: EquityReportedEstimateRelCidKeys.REVENUE_EST,
    actual: EquityReportedEstimateNrelCidKeys.EST_ACT_REVENUES,
    previousAnnualActual: EquityReportedEstimatesNrelPrevAnnualKeys.EST_ACT_REVENUES_PREV,
    quarterlyActuals: QuarterEquityReportedEstimateNrelCidKeys.QUARTER_EST_ACT_REVENUES,
    useCustomCurrency: true,
  },
  {
    name: 'EBITDA',
    estimate: EquityReportedEstimateRelCidKeys.EBITDA_EST,
    actual: EquityReportedEstimateNrelCidKeys.EST_ACT_EBITDA,
    previousAnnualActual: EquityReportedEstimatesNrelPrevAnnualKeys.EST_ACT_EBITDA_PREV,
    quarterlyActuals: QuarterEquityReportedEstimateNrelCidKeys.QUARTER_EST_ACT_EBITDA,
    useCustomCurrency: true,
  },
  {
    name: 'EBIT',
    estimate: EquityReportedEstimateRelCidKeys.EBIT_EST,
    actual: EquityReportedEstimateNrelCidKeys.EST_ACT_EBIT,
    previousAnnualActual: EquityReportedEstimatesNrelPrevAnnualKeys.EST_ACT_EBIT_PREV,
    quarterlyActuals: QuarterEquityReportedEstimateNrelCidKeys.QUARTER_EST_ACT_EBIT,
    useCustomCurrency: true,
  },
] as const;
