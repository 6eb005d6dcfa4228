import { TimeFrame } from '../../src/core/model/appTypes';
import { addMonths, isToDate, localTime, startOf } from '../market/calendar';

const trading = new Map<string, number>([
  [TimeFrame.FRAME_1D, 1],
  [TimeFrame.FRAME_5D, 5],
  [TimeFrame.FRAME_10D, 10],
]);

/** How many trading days a short frame has; nothing for a longer one, which is drawn by day. */
export const tradingDaysOf = (frame: string) => trading.get(frame);

/** The day whose close a longer frame begins with. */
export const baseDayOf = (frame: string, now: number): number => {
  const { day } = localTime(now);
  const [, count, unit] = /^-(\d+) (months|years)$/.exec(frame) ?? [];
  if (unit && Object.values<string>(TimeFrame).includes(frame)) {
    return addMonths(day, -Number(count) * (unit === 'years' ? 12 : 1));
  }
  if (isToDate(frame)) return startOf(frame, day) - 1;
  return frame === TimeFrame.FRAME_ALL ? 0 : addMonths(day, -12);
};
