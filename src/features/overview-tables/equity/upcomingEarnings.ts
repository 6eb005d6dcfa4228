import { weakMapMemoize } from 'reselect';
import { formatDate } from '../../../core/dates/dates';
import type { UlmDataItem, UlmDataRow } from '../../../data/engine/dataItems';
import {
  getRelativePeriodAliasKey,
  KeyRequestRelativePeriod,
} from '../../../data/engine/keyRequests';
import { CommonDataKey } from '../../../data/keys/CommonDataKey';
import {
  EquityReportedEstimateRelCidKeys,
  EquityReportedEstimateRelTidKeys,
} from '../../../data/keys/EquityReportedEstimateKeys';
import { readEntry, TABLES_NO_VALUE } from '../cellValue';
import { createTableView } from '../createTableView';
import { AMOUNT, DECIMAL, labelRow, TEXT, withRules } from '../layoutBuilders';
import { OverviewDataProvider } from '../OverviewDataProvider';

const ofThisQuarter = (key: string) => getRelativePeriodAliasKey(key, KeyRequestRelativePeriod.FQ0);

const { NEXT_EARNINGS_DATE } = CommonDataKey;
const EPS_NORM_EST = ofThisQuarter(EquityReportedEstimateRelTidKeys.EPS_NORM_EST);
const REVENUE_EST = ofThisQuarter(EquityReportedEstimateRelCidKeys.REVENUE_EST);
const EBITDA_EST = ofThisQuarter(EquityReportedEstimateRelCidKeys.EBITDA_EST);

export const UpcomingEarningsProfileKeys = [
  NEXT_EARNINGS_DATE,
  EPS_NORM_EST,
  REVENUE_EST,
  EBITDA_EST,
];

const TABLE_TEMPLATE_UPCOMING_EARNINGS = {
  layout: {
    vBlocks: withRules([
      labelRow('next_date', NEXT_EARNINGS_DATE, { ...TEXT, wraps: true }),
      labelRow('EPS_Estimates', EPS_NORM_EST, DECIMAL),
      labelRow('revenue_estimates', REVENUE_EST, AMOUNT),
      labelRow('EBITDA_estimates', EBITDA_EST, AMOUNT),
    ]),
  },
};

/**
 * "Friday, May 1st 2026 (Estimated)": the item's value is the status of its date. Written once for
 * each item, since every quote compares it.
 */
const formatNextEarningsDate = weakMapMemoize(({ date, value: status }: UlmDataItem) => {
  const day =
    date && formatDate(date instanceof Date ? date.getTime() : date, 'dddd, MMMM Do YYYY');
  return day && status ? `${day} (${status})` : day;
});

class UpcomingEarningsDataProvider extends OverviewDataProvider {
  /** An estimate of 0 is none, also when it is notified. */
  protected getCellValue(row: UlmDataRow | undefined, dataId: string) {
    const entry = row?.[dataId];
    const value =
      entry && dataId === NEXT_EARNINGS_DATE ? formatNextEarningsDate(entry) : readEntry(entry);
    return value || TABLES_NO_VALUE;
  }
}

export const UIUpcomingEarningsTableView = createTableView(
  TABLE_TEMPLATE_UPCOMING_EARNINGS,
  UpcomingEarningsProfileKeys,
  data => new UpcomingEarningsDataProvider(data, UpcomingEarningsProfileKeys),
);
