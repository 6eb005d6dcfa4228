import { formatDate } from '../../core/dates/dates';
import { getQuoteboxDateFormat } from '../quotes/quoteboxDateFormat';

/** The time for today, else the day. Empty when there is no date, or none that can be read. */
export const formatNewsDate = (date?: string | number) =>
  date ? formatDate(date, getQuoteboxDateFormat(date)) : '';
