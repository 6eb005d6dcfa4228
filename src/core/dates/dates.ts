import dayjs, { type Dayjs } from 'dayjs';
import advancedFormat from 'dayjs/plugin/advancedFormat';
import customParseFormat from 'dayjs/plugin/customParseFormat';
import localizedFormat from 'dayjs/plugin/localizedFormat';
import relativeTime from 'dayjs/plugin/relativeTime';
import timezone from 'dayjs/plugin/timezone';
import updateLocale from 'dayjs/plugin/updateLocale';
import utc from 'dayjs/plugin/utc';
import { getTimeZoneData } from './timeZones';
import { installZoneConversion } from './zoneConversion';

installZoneConversion();
dayjs.extend(utc);
dayjs.extend(timezone);
dayjs.extend(relativeTime);
dayjs.extend(advancedFormat);
dayjs.extend(localizedFormat);
dayjs.extend(customParseFormat);
dayjs.extend(updateLocale);
dayjs.updateLocale('en', {
  relativeTime: {
    future: 'in %s',
    past: '%s ago',
    s: '<1 min',
    m: '1 min',
    mm: '%d min',
    h: '1 hr',
    hh: '%d hr',
    d: '1 d',
    dd: '%d d',
    M: '1 mo',
    MM: '%d mo',
    y: '1 y',
    yy: '%d y',
  },
});

/** The date facility, set up. Import it from here, never from its package. */
export { dayjs };

/** Epoch milliseconds, as a number or a text, or a date text of the service. */
export type DateValue = number | string | null | undefined;

/** The zone of market times. */
export const ULM_TZ = 'America/New_York';

const SERVICE_PATTERNS = ['YYYY-MM-DDTHH:mm:ss.SSSZZ', 'YYYY-MM-DDTHH:mm:ssZZ', 'YYYY-MM-DD'];

/** The instant that a date value names. 0 counts as no date. */
const parse = (value: DateValue): Dayjs | undefined => {
  if (!value) return undefined;
  const milliseconds = Number(value);
  const candidates = Number.isNaN(milliseconds)
    ? SERVICE_PATTERNS.map(pattern => dayjs(value, pattern))
    : [dayjs(milliseconds)];
  return candidates.find(date => date.isValid());
};

/** A date value in a zone. An unknown zone throws. */
export const buildDateTime = (value: DateValue, zone = dayjs.tz.guess()) => parse(value)?.tz(zone);

/** Writes the pattern's first zone token out, since the date facility knows no abbreviations. */
const replaceZoneToken = (pattern: string, date: Dayjs, zone: string) =>
  pattern.replace(/zzz|z/, token => {
    const names = getTimeZoneData(date, zone);
    if (!names) return '';
    return `[${token === 'z' ? names.shortName : names.longName}]`;
  });

/** A date as text; the empty text when there is none. */
export const formatDate = (
  value: DateValue,
  pattern = 'dddd, MMMM D, YYYY h:mm a z',
  zone = dayjs.tz.guess(),
  isUTC = false,
): string => {
  let date: Dayjs | undefined;
  try {
    date = buildDateTime(value, zone);
  } catch {
    console.log('Error parsing timezone', zone);
    return zone === ULM_TZ ? '' : formatDate(value, pattern, ULM_TZ);
  }
  if (!date) return '';
  return isUTC
    ? date.utc().format(replaceZoneToken(pattern, date, 'UTC'))
    : date.format(replaceZoneToken(pattern, date, zone));
};

export const getFormattedTime = (value: DateValue, pattern = 'LT') =>
  formatDate(value, pattern) || '00:00';

/** The distance from now, such as "5 min ago" or, without suffix, "5 min". */
export const formatRelativeDate = (value: DateValue, withoutSuffix = false) =>
  parse(value)?.fromNow(withoutSuffix) ?? '';

/** Whether a time lies less than a moment ago. One to come counts too. */
export const isLive = (value: DateValue, window = 60000) => {
  const date = parse(value);
  return !!date && Date.now() - date.valueOf() < window;
};
