import { dayjs } from '../../../core/dates/dates';
import type { ValueOf } from '../../../core/model/types';
import type { EstimatePeriod } from '../../../services/TickerService';

/** The service's numbers for the lengths of a period. */
export enum CiqFinacialAnalysisTypeId {
  ANNUAL = 1,
  QUARTERLY = 2,
  LTM = 4,
  SEMI_ANNUAL = 10,
}

export const PeriodTypeFormat = { fiscal: 'fiscal', calendar: 'calendar' } as const;
export type PeriodTypeFormat = ValueOf<typeof PeriodTypeFormat>;

export type KeyedPeriod = [key: string, period: EstimatePeriod];

/** Of periods in the order of their dates, the three around the one that ends this year. */
export const filterPeriods = (periods: KeyedPeriod[]) => {
  const thisYear = dayjs().year();
  // Unlike `Date`, dayjs takes a plain day as a local one.
  const current = periods.find(([, { date }]) => dayjs(date).year() === thisYear)?.[1];
  if (!current) return periods;
  return periods.filter(([, period]) => {
    if (period === current) return true;
    const ahead = period.fy - current.fy;
    if (current.actual) return !period.actual && ahead > 0 && ahead <= 2;
    return period.actual ? ahead === -1 : ahead <= 1;
  });
};

/** Such as "FY 2025A" or "3Q CY 2026E". */
export const getPeriodLabel = (
  { fy, fq, cy, cq }: Pick<EstimatePeriod, 'fy' | 'fq' | 'cy' | 'cq'>,
  periodType: CiqFinacialAnalysisTypeId,
  format: PeriodTypeFormat,
  actual = false,
) => {
  const [quarter, year] = format === PeriodTypeFormat.fiscal ? [fq, `FY ${fy}`] : [cq, `CY ${cy}`];
  const prefix = periodType === CiqFinacialAnalysisTypeId.QUARTERLY ? `${quarter}Q ` : '';
  return `${prefix}${year}${actual ? 'A' : 'E'}`;
};
