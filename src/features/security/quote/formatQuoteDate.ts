import { type DateValue, formatDate, ULM_TZ } from '../../../core/dates/dates';
import { Category } from '../../../core/model/category';
import { getQuoteboxDateFormat, QuoteboxDateFormat } from '../../quotes/quoteboxDateFormat';

/** What has one price a day is dated with that day alone, a fund's with UTC's midnight. */
const PLAIN_DAY = /^(\d{4}-\d\d-\d\d)(T00:00:00(\.0+)?Z)?$/;

/** A live quote has New York's time, a fund's price its day in UTC, any other the device's. */
export const formatQuoteDate = (date: DateValue, isLive: boolean, category?: Category) => {
  if (!date) return '';
  // It is read as the device's midnight, which is the day before in every zone further west.
  const day = PLAIN_DAY.exec(String(date))?.[1];
  const format = getQuoteboxDateFormat(day ?? date);
  if (day) {
    const hasTime = format === QuoteboxDateFormat.THIS_DAY;
    return formatDate(day, hasTime ? QuoteboxDateFormat.THIS_YEAR : format);
  }
  if (isLive) return formatDate(date, format, ULM_TZ);
  return formatDate(date, format, undefined, category === Category.MUTUAL_FUNDS);
};
