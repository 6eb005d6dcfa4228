import { type DateValue, formatDate, ULM_TZ } from '../../../core/dates/dates';
import { Category } from '../../../core/model/category';
import { getQuoteboxDateFormat } from '../../quotes/quoteboxDateFormat';

const PLAIN_DAY = /^\d{4}-\d{2}-\d{2}$/;

/** A live quote has New York's time, a fund's price its day in UTC, any other the device's. */
export const formatQuoteDate = (date: DateValue, isLive: boolean, category?: Category) => {
  if (!date) return '';
  const format = getQuoteboxDateFormat(date);
  // It is read as the device's midnight, which is the day before in every zone further west.
  if (PLAIN_DAY.test(String(date))) return formatDate(date, format);
  if (isLive) return formatDate(date, format, ULM_TZ);
  return formatDate(date, format, undefined, category === Category.MUTUAL_FUNDS);
};
