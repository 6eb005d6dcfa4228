import { weakMapMemoize } from 'reselect';
import { isIOS } from '../platform/device';

/** iOS knows this zone by its former name only. */
export const replaceTimeZone = (timeZone: string) =>
  isIOS && timeZone === 'Asia/Kolkata' ? 'Asia/Calcutta' : timeZone;

const getFormat = weakMapMemoize(
  (timeZone: string) =>
    new Intl.DateTimeFormat('en-US', {
      timeZone: replaceTimeZone(timeZone),
      hourCycle: 'h23',
      year: 'numeric',
      month: '2-digit',
      day: '2-digit',
      hour: '2-digit',
      minute: '2-digit',
      second: '2-digit',
    }),
);

/** An instant's local time in a zone, such as "2024-03-15 10:05:00". */
export const toZoneText = (date: Date, timeZone: string) =>
  getFormat(timeZone)
    .format(date)
    .replace(/^(\d+)\/(\d+)\/(\d+), /, '$3-$1-$2 ');

/**
 * dayjs moves an instant into a zone by asking for its local text and reading that back. The phones'
 * script engine cannot read what it writes itself ("3/15/2024, 10:05:00 AM"), so this very request
 * gets a text that every engine reads. All others go on to the platform.
 */
export const installZoneConversion = () => {
  const toPlatformText = Date.prototype.toLocaleString;
  Date.prototype.toLocaleString = function (
    this: Date,
    locales?: Intl.LocalesArgument,
    options?: Intl.DateTimeFormatOptions,
  ) {
    return locales === 'en-US' &&
      options?.timeZone &&
      Object.keys(options).length === 1 &&
      !Number.isNaN(this.getTime())
      ? toZoneText(this, options.timeZone)
      : toPlatformText.call(this, locales as string, options);
  };
};
