import type { Dayjs } from 'dayjs';
import { weakMapMemoize } from 'reselect';
import { packedTimeZones } from './timeZoneTable';

interface TimeZoneEntry {
  zoneName: string;
  abbreviation: string;
  /** The epoch second from which the zone's clocks go by this abbreviation. */
  timeStart: number;
}

const TABLE_START = Date.UTC(1990, 0, 1) / 1000;

const getEntries = weakMapMemoize((zoneName: string): TimeZoneEntry[] => {
  const row = packedTimeZones.find(packed =>
    packed.slice(0, packed.indexOf('|')).split(' ').includes(zoneName),
  );
  if (!row) return [];
  const [, names, changes] = row.split('|');
  const abbreviations = names.split(' ');
  let timeStart = TABLE_START;
  return changes.split(' ').map(change => {
    timeStart += parseInt(change.slice(1), 36) * 60;
    return { zoneName, abbreviation: abbreviations[parseInt(change[0], 36)], timeStart };
  });
});

/** What the clocks of a zone are called at an instant. */
export const getTimeZoneData = (dateTime: Dayjs, zoneName: string) => {
  const entries = getEntries(zoneName);
  const second = dateTime.unix();
  for (let i = entries.length - 1; i >= 0; i--) {
    if (entries[i].timeStart <= second) {
      return { shortName: entries[i].abbreviation, longName: entries[i].zoneName };
    }
  }
  console.warn(`Time zone ${zoneName} not found`);
  return undefined;
};
