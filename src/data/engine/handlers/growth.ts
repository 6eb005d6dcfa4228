import { getCAGR } from '../changeMath';
import { createNumberDateItem } from '../dataItems';
import { toPointInTime } from '../dates';
import type { ListedInputs, NamedInputs, UlmDataHandler } from '../types';
import { containsDate, containsValue } from '../values';
import type { KeyDate } from '../wireFormats';

const MINUTE = 60_000;
const DAY = 24 * 60 * MINUTE;
const DAYS_IN_YEAR = 365;

/** A growth rate that the service sends in percent. */
export const ulmCAGRDataHandler: UlmDataHandler<ListedInputs> = ({ data: [input] }) =>
  containsValue(input) ? createNumberDateItem(input.value / 100, input.date) : null;

/** Local clock time, so that a change to summer time takes no hour from a day. */
const toLocalClock = (date: KeyDate) => {
  const instant = toPointInTime(date);
  return instant ? instant.getTime() - instant.getTimezoneOffset() * MINUTE : NaN;
};

export const ulmCAGRPctDataHandler: UlmDataHandler<NamedInputs<'last' | 'base'>> = ({
  data: { last, base },
}) => {
  if (!containsValue(last) || !containsValue(base)) return null;
  if (!containsDate(last) || !containsDate(base)) return null;
  const days = Math.trunc((toLocalClock(last.date) - toLocalClock(base.date)) / DAY);
  return createNumberDateItem(getCAGR(last.value, base.value, days / DAYS_IN_YEAR), last.date);
};
