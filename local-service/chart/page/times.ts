const DAY = 24 * 60 * 60 * 1000;

const format = (options: Intl.DateTimeFormatOptions) => {
  const formatter = new Intl.DateTimeFormat('en-US', { timeZone: 'America/New_York', ...options });
  return (time: number) => formatter.format(time);
};

const hour = format({ hour: 'numeric' });
const date = format({ month: 'short', day: 'numeric' });
const month = format({ month: 'short' });
const year = format({ year: 'numeric' });
const monthAndYear = format({ month: 'short', year: 'numeric' });
const fullDate = format({ year: 'numeric', month: 'short', day: 'numeric' });
const dateAndHour = format({ month: 'short', day: 'numeric', hour: 'numeric', minute: '2-digit' });

/** How times are written that stand this far apart: the finest text that does not repeat itself. */
const formatsFor = (times: readonly number[]) => {
  const span = (times.at(-1) ?? 0) - (times[0] ?? 0);
  // What has one price a day has no hours to show.
  const isByHour = times.length > 2 || span < 0.9 * DAY;
  if (span <= 1.5 * DAY && isByHour) return { label: hour, full: dateAndHour };
  if (span <= 20 * DAY) return { label: date, full: dateAndHour };
  if (span <= 100 * DAY) return { label: date, full: fullDate };
  // January stands for the year that begins with it.
  const monthOrYear = (time: number) => (month(time) === 'Jan' ? year(time) : month(time));
  return { label: span <= 750 * DAY ? monthOrYear : year, full: fullDate };
};

/** For the ends of quarters and of fiscal years. */
const formatsForPeriods = (times: readonly number[]) => ({
  label: (times.at(-1) ?? 0) - (times[0] ?? 0) < 360 * DAY ? monthAndYear : year,
  full: fullDate,
});

/**
 * Puts the points of several series side by side. Of a day that is one point of a long chart, the
 * closes of all instruments stand together, though their sessions end at different hours.
 */
export const alignTimes = (all: readonly number[]) => {
  const times = [...new Set(all)].sort((a, b) => a - b);
  const isByDay = (times.at(-1) ?? 0) - (times[0] ?? 0) > 20 * DAY;
  const slots: number[] = [];
  const places = new Map<number, number>();
  let last: string | number | undefined;
  for (const time of times) {
    const slot = isByDay ? fullDate(time) : time;
    if (slot !== last) slots.push(time);
    last = slot;
    places.set(time, slots.length - 1);
  }
  return { slots, places };
};

export interface TimeAxis {
  /** Labels by the index of their time; each stands where its hour, day, month or year begins. */
  labels: ReadonlyMap<number, string>;
  describe(index: number): string;
}

/** Times are New York's. Points stand side by side, so nights and weekends leave no gaps. */
export const createTimeAxis = (
  times: readonly number[],
  maxLabels: number,
  isByPeriod = false,
): TimeAxis => {
  const { label, full } = isByPeriod ? formatsForPeriods(times) : formatsFor(times);
  const begins: [number, string][] = [];
  // Nothing begins with the first point, unless each has a text of its own, as fiscal years do.
  const isEachNamed = isByPeriod && new Set(times.map(label)).size === times.length;
  let last = times.length > 0 && !isEachNamed ? label(times[0]) : '';
  times.forEach((time, index) => {
    const text = label(time);
    if (text !== last) begins.push([index, text]);
    last = text;
  });
  const step = Math.max(1, Math.ceil(begins.length / Math.max(1, maxLabels)));
  return {
    labels: new Map(begins.filter((_, place) => place % step === 0)),
    describe: index => full(times[index]),
  };
};
