import { FrequencyEnum, reportedFinancial } from '../../vendor/reportedFinancial';

/** Such a figure has no value for the last twelve months. */
export const isReportedQuarterly = (key: string) =>
  reportedFinancial[key]?.[1] === FrequencyEnum.quarterly;
