// Makes the table of the time zones' abbreviations from the time zone database of this machine, which
// also knows those that `Intl` leaves out, such as CET. Call it with `npx tsx scripts/timeZones.ts`;
// TZDIR names the folder of another release.
import { execFileSync } from 'node:child_process';
import { readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

const database = readFileSync(
  join(process.env.TZDIR ?? '/usr/share/zoneinfo', 'tzdata.zi'),
  'utf8',
);
const [, release] = database.match(/^# version (\S+)/)!;
/** With the former names, which devices report as well. */
const zones = [...database.matchAll(/^(?:Z|L \S+) (\S+)/gm)]
  .map(([, zone]) => zone)
  .filter(zone => zone !== 'Factory')
  .sort();

/** A local time such as "1990-03-25" and "03:30", and what it is ahead of UTC, such as "+0530". */
const toMinutes = (day: string, time: string, offset: string) => {
  const [, sign, hours, minutes = '00'] = offset.match(/^([+-])(\d\d)(\d\d)?/)!;
  const local = `${day}T${time.includes(':') ? time : `${time}:00`}${sign}${hours}:${minutes}`;
  return Date.parse(local) / 60000;
};

const pack = (changes: string) => {
  const names: string[] = [];
  const packed: string[] = [];
  let latest = Date.UTC(1990, 0, 1) / 60000;
  let current = '';
  for (const change of changes.split('\n')) {
    // Without a name a zone's clocks are called by their offset.
    const [day, time, offset, name = ''] = change.split('\t');
    const abbreviation = name || offset;
    if (abbreviation === current) continue;
    current = abbreviation;
    if (!names.includes(abbreviation)) names.push(abbreviation);
    const start = day === '-' ? latest : toMinutes(day, time, offset);
    packed.push(names.indexOf(abbreviation).toString(36) + (start - latest).toString(36));
    latest = start;
  }
  return `${names.join(' ')}|${packed.join(' ')}`;
};

const zonesByClocks = new Map<string, string[]>();
const listing = execFileSync('zdump', ['-i', '-c', '1990,2038', ...zones], { encoding: 'utf8' });
for (const [, zone, changes] of listing.matchAll(/^TZ="(.+)"\n((?:.+\n)+)/gm)) {
  const clocks = pack(changes.trimEnd());
  zonesByClocks.set(clocks, [...(zonesByClocks.get(clocks) ?? []), zone]);
}

const rows = [...zonesByClocks].map(([clocks, names]) => `  '${names.join(' ')}|${clocks}',\n`);
writeFileSync(
  'src/core/dates/timeZoneTable.ts',
  `/*
 * What the clocks of every time zone were called since 1990, up to the end of 2037. Made from the
 * public time zone database (its release of ${release}) by \`npx tsx scripts/timeZones.ts\`.
 *
 * One line holds the zones that share their clocks, their abbreviations, and the changes: the place
 * of the abbreviation, then the minutes since the former change in base 36.
 */
export const packedTimeZones = [
${rows.join('')}];
`,
);
