import { dayjs } from '../../core/dates/dates';
import type { ValueOf } from '../../core/model/types';

/** How much of a moment is written: the nearer it is, the finer. */
export const QuoteboxDateFormat = {
  THIS_DAY: 'h:mma z',
  THIS_YEAR: 'MMM D',
  NOT_THIS_YEAR: 'MMM D, YYYY',
} as const;
export type QuoteboxDateFormat = ValueOf<typeof QuoteboxDateFormat>;

export const getQuoteboxDateFormat = (date: string | number | Date): QuoteboxDateFormat => {
  const moment = dayjs(date);
  if (moment.isSame(dayjs(), 'day')) return QuoteboxDateFormat.THIS_DAY;
  return moment.isSame(dayjs(), 'year')
    ? QuoteboxDateFormat.THIS_YEAR
    : QuoteboxDateFormat.NOT_THIS_YEAR;
};
