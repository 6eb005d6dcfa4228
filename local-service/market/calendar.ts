/** Days are counted from 1 January 1970; clock and calendar are those of New York. */

export const HOUR = 60 * 60 * 1000;
export const DAY = 24 * HOUR;

/** When an instrument trades. */
export type Schedule =
  /** Before, during and after the regular session. */
  | 'listed'
  /** Only in the regular session. */
  | 'session'
  /** Without a break from Sunday evening to Friday afternoon. */
  | 'global'
  | 'always'
  /** Not live: one price a day. */
  | 'daily';

const SUNDAY = 3;
/** 0 for Sunday to 6 for Saturday; 1 January 1970 was a Thursday. */
export const weekdayOf = (day: number) => (((day - SUNDAY) % 7) + 7) % 7;

export const dayOf = (year: number, month: number, date: number) =>
  Date.UTC(year, month - 1, date) / DAY;

export const dayFromText = (text: string) => Math.floor(Date.parse(`${text}T00:00:00Z`) / DAY);

const texts: string[] = [];
/** "YYYY-MM-DD" */
export const textFromDay = (day: number) =>
  (texts[day] ??= new Date(day * DAY).toISOString().slice(0, 10));

export const partsOf = (day: number) => {
  const date = new Date(day * DAY);
  return { year: date.getUTCFullYear(), month: date.getUTCMonth() + 1, date: date.getUTCDate() };
};

/** The same date some months later; a date that the month lacks becomes its last one. */
export const addMonths = (day: number, months: number) => {
  const { year, month, date } = partsOf(day);
  const length = new Date(Date.UTC(year, month + months, 0)).getUTCDate();
  return dayOf(year, month + months, Math.min(date, length));
};

export const isToDate = (frame: string) => /^[mqy]td$/.test(frame);

/** The first day of the month ("mtd"), quarter ("qtd") or year to which a day belongs. */
export const startOf = (frame: string, day: number) => {
  const { year, month } = partsOf(day);
  if (frame === 'mtd') return dayOf(year, month, 1);
  return dayOf(year, frame === 'qtd' ? month - ((month - 1) % 3) : 1, 1);
};

const summerTimes = new Map<number, readonly [start: number, end: number]>();
/** From the second Sunday of March to the first of November, both at two o'clock. */
const summerTimeOf = (year: number) => {
  const found = summerTimes.get(year);
  if (found) return found;
  const sundayFrom = (day: number) => day + ((7 - weekdayOf(day)) % 7);
  const range = [
    sundayFrom(dayOf(year, 3, 8)) * DAY + 7 * HOUR,
    sundayFrom(dayOf(year, 11, 1)) * DAY + 6 * HOUR,
  ] as const;
  summerTimes.set(year, range);
  return range;
};

const offsetAt = (epochMs: number) => {
  const [start, end] = summerTimeOf(new Date(epochMs).getUTCFullYear());
  return epochMs >= start && epochMs < end ? -4 * HOUR : -5 * HOUR;
};

/** The day and the milliseconds since its midnight that New York's clocks show. */
export const localTime = (epochMs: number) => {
  const local = epochMs + offsetAt(epochMs);
  const day = Math.floor(local / DAY);
  return { day, time: local - day * DAY };
};

export const epochOf = (day: number, time: number) => {
  const winter = day * DAY + time + 5 * HOUR;
  return offsetAt(winter - HOUR) === -4 * HOUR ? winter - HOUR : winter;
};

/** The instant of a time of day, given in hours. */
export const newYork = (date: string, hours: number) => epochOf(dayFromText(date), hours * HOUR);

/** The days on which something trades, by index. */
export interface Calendar {
  readonly days: Int32Array;
  /** The index of the last of them up to this day. */
  indexAt(day: number): number;
}

const FIRST_DAY = dayOf(1999, 1, 4);
const LAST_DAY = dayOf(2060, 12, 31);

const createCalendar = (isOpen: (day: number) => boolean): Calendar => {
  const all = Array.from({ length: LAST_DAY - FIRST_DAY + 1 }, (_, place) => FIRST_DAY + place);
  const indices = new Int32Array(all.length);
  let index = -1;
  all.forEach((day, place) => {
    if (isOpen(day)) index += 1;
    indices[place] = index;
  });
  return {
    days: Int32Array.from(all.filter(isOpen)),
    indexAt: day => (day < FIRST_DAY ? -1 : indices[Math.min(day, LAST_DAY) - FIRST_DAY]),
  };
};

const holidays = new Set(
  Array.from({ length: 62 }, (_, place) => 1999 + place).flatMap(year => [
    dayOf(year, 1, 1),
    dayOf(year, 7, 4),
    dayOf(year, 12, 25),
  ]),
);
const isWorkday = (day: number) => weekdayOf(day) % 6 !== 0 && !holidays.has(day);

export const workdays = createCalendar(isWorkday);
export const everyDay = createCalendar(() => true);

export const calendarOf = (schedule: Schedule) => (schedule === 'always' ? everyDay : workdays);

export type Period = 'pre' | 'market' | 'post';
export type Span = readonly [start: number, end: number];

/** Where an instrument's trading stands at one instant. Days are indices of its calendar. */
export interface Moment {
  readonly now: number;
  readonly calendar: Calendar;
  /** The day whose trading began last. */
  readonly day: number;
  /** The day to which the last regular price belongs. */
  readonly priced: number;
  /** The last day whose regular session is over. */
  readonly finished: number;
  readonly period: Period | null;
}

const OPEN = 9.5 * HOUR;
const CLOSE = 16 * HOUR;
const GLOBAL_CLOSE = 17 * HOUR;

/** The regular session of a day, and the trading before and after it. */
export const spanOf = (schedule: Schedule, day: number, period: Period): Span => {
  if (schedule === 'always') {
    return [epochOf(day - 1, GLOBAL_CLOSE), epochOf(day, GLOBAL_CLOSE)];
  }
  if (schedule === 'global') {
    const opening = weekdayOf(day) === 1 ? 18 * HOUR : GLOBAL_CLOSE;
    return [epochOf(day - 1, opening), epochOf(day, GLOBAL_CLOSE)];
  }
  if (period === 'pre') return [epochOf(day, 4 * HOUR), epochOf(day, OPEN)];
  if (period === 'post') return [epochOf(day, CLOSE), epochOf(day, 20 * HOUR)];
  return [epochOf(day, OPEN), epochOf(day, CLOSE)];
};

export const momentOf = (schedule: Schedule, now: number): Moment => {
  const calendar = calendarOf(schedule);
  const { day: today, time } = localTime(now);

  if (schedule === 'always' || schedule === 'global') {
    const next = time >= GLOBAL_CLOSE ? today + 1 : today;
    const isOpen =
      calendar.days[calendar.indexAt(next)] === next && now >= spanOf(schedule, next, 'market')[0];
    const day = calendar.indexAt(isOpen ? next : today);
    const finished = isOpen ? day - 1 : day;
    return { now, calendar, day, priced: day, finished, period: 'market' };
  }

  const opening = { listed: 4 * HOUR, session: OPEN, daily: 18 * HOUR }[schedule];
  const day = calendar.indexAt(time >= opening ? today : today - 1);
  if (schedule === 'daily') {
    return { now, calendar, day, priced: day, finished: day, period: null };
  }
  const isToday = calendar.days[day] === today;
  const period = !isToday || time >= CLOSE ? 'post' : time >= OPEN ? 'market' : 'pre';
  return {
    now,
    calendar,
    day,
    priced: period === 'pre' ? day - 1 : day,
    finished: period === 'post' ? day : day - 1,
    period,
  };
};
