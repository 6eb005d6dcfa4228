import { MtnTopicsCode as T } from '../../src/core/model/news/codes';
import { DAY, HOUR, localTime, newYork } from '../market/calendar';
import { equities, type Equity } from '../market/instruments';
import { KeyAnswers } from '../market/keys';
import { Market } from '../market/market';
import { type Filter, Hub } from './hub';
import { Kind, type Publication } from './publication';

const open = (start: number) => {
  let now = start;
  const clock = { now: () => now, set: (time = 0) => (now = time) };
  const market = new Market(1, clock);
  return { clock, market, hub: new Hub(market) };
};

/** The night after a week without holidays. */
const SUNDAY = newYork('2026-03-15', 23);
const MONDAY = newYork('2026-03-09', 0);
const ALL = Object.values(Kind);
const { hub } = open(SUNDAY);

const stories = (...topics: string[]): Filter => ({ kinds: [Kind.mtn], topics });
const titleOf = (publication: Publication) => hub.write(publication).title;
const onWeekday = (place: number, filter: Filter) =>
  hub.between(MONDAY + place * DAY - 1, MONDAY + (place + 1) * DAY - 1, filter);
const WEEKDAYS = [0, 1, 2, 3, 4];
const toNumber = (text: string) => Number(text.replace(/[^\d.]/g, ''));

/** What the keys answer at a publication's instant. */
const then = open(0);
const keysAt = ({ time, instruments: [{ ULX }] }: Publication, ...keys: string[]) => {
  then.clock.set(time);
  const answers = new KeyAnswers(then.market);
  const requests = keys.map(key => ({ key }));
  const row = JSON.parse(answers.answer([ULX], requests, answers.question()).join(''))[ULX];
  return keys.map(key => row[key]);
};

/** A topic of each newswire feed of the news tab. */
const FEEDS =
  'TOPN GMUS GMEU GMAS IPON MERGA DVDS SBUY CNGD CNSR FINL OILG TNGY BOND COMM FORE BLCH USUS GRBR TOKY DEUT CHNA SYDN ANACI ANACU ANACD ANARE'.split(
    ' ',
  );

it.each(FEEDS)('has two stories a weekday on %s, and no headline twice on a page', code => {
  const filter = stories(`${code}.MN`);
  for (const day of WEEKDAYS) expect(onWeekday(day, filter).length).toBeGreaterThanOrEqual(2);
  expect(new Set(hub.list(filter, { limit: 41 }).map(titleOf)).size).toBe(41);
});

it('reports on the market every hour, and on the first companies every day or week', () => {
  const reports = stories(
    ...Object.entries(T).flatMap(([name, code]) => (/^(MS|TOP)/.test(name) ? [code] : [])),
  );
  const subjectsOf = (list: Publication[]) => list.map(({ instruments }) => instruments[0]);
  const withNews = (count: number) =>
    equities.slice(0, count).filter(({ ULX }) => ULX !== 'eq-newipo' && ULX !== 'eq-second');
  for (const day of WEEKDAYS) {
    const hours = onWeekday(day, reports).map(({ time }) =>
      Math.floor(localTime(time).time / HOUR),
    );
    expect(new Set(hours).size).toBe(24);
    const subjects = subjectsOf(onWeekday(day, { kinds: [Kind.mtn] }));
    expect(withNews(12).filter(equity => !subjects.includes(equity))).toEqual([]);
  }
  // Also in a week with a holiday.
  const christmas = newYork('2025-12-21', 0);
  const subjects = subjectsOf(hub.between(christmas, christmas + 7 * DAY, { kinds: [Kind.mtn] }));
  expect(withNews(300).filter(equity => !subjects.includes(equity))).toEqual([]);
});

it.each([
  ['a weekday and a weekend', '2026-03-13'],
  ['a holiday and the days around it', '2025-12-31'],
])('writes whole texts on %s', (_, date) => {
  const from = newYork(date, 0);
  const publications = hub.between(from, from + 3 * DAY, { kinds: ALL });
  expect(publications.length).toBeGreaterThan(300);
  const faulty = publications.filter(publication => {
    const text = hub.write(publication);
    const { length } = text.paragraphs;
    return (
      /NaN|undefined|Infinity|null|false|\$0\.00|[ .]{2}\.| {2}/.test(JSON.stringify(text)) ||
      !/^[a-z\d-]+$/.test(publication.id) ||
      publication.instruments.length > 5 ||
      (publication.kind === Kind.mtn && (length < 3 || length > 6))
    );
  });
  expect(faulty.map(({ id }) => id)).toEqual([]);
});

it('writes the same from the id alone, years later and whatever was asked before', () => {
  const later = open(SUNDAY + 1000 * DAY).hub;
  const publications = onWeekday(1, { kinds: ALL }).filter((_, place) => place % 5 === 0);
  const again = publications.reverse().map(({ id }) => later.write(later.find(id) as Publication));
  expect(again).toEqual(publications.map(publication => hub.write(publication)));
});

it('tells each publication to exactly one of two spans that meet', () => {
  const filter = { kinds: [Kind.pressRelease] };
  const seven = newYork('2026-03-10', 7);
  const before = hub.between(seven - 1000, seven, filter);
  expect(before.length).toBeGreaterThan(0);
  expect(before.every(({ time }) => time === seven)).toBe(true);
  expect(hub.between(seven, seven + 1000, filter)).toEqual([]);
  expect(hub.between(SUNDAY, SUNDAY + 7 * DAY, { kinds: ALL })).toEqual([]);
});

it('gives the price of its instant, with the verb that goes with the change', () => {
  const UP = /^(edged up|inched up|ticked up|rose|gained|climbed|advanced|jumped|surged)$/;
  const moves = onWeekday(2, stories(T.EQUITIES_STOK)).concat(
    onWeekday(3, stories(T.EQUITIES_STOK)),
  );
  const told = moves.flatMap(story => {
    const match = /\) ([a-z ]+) ([\d.]+)% to \D+([\d,]+\.\d\d)/.exec(
      hub.write(story).paragraphs[0],
    );
    return match ? [{ story, match }] : [];
  });
  expect(told.length).toBeGreaterThan(20);
  for (const {
    story,
    match: [, verb, size, price],
  } of told) {
    then.clock.set(story.time);
    const view = then.market.viewOf(story.instruments[0]);
    const [last] = keysAt(story, 'p_l');
    const change = 100 * (last.value / (then.market.baseOf(view, true)?.value ?? NaN) - 1);
    expect([toNumber(price), `${UP.test(verb) ? '' : '-'}${size}`]).toEqual([
      last.value,
      change.toFixed(2),
    ]);
  }
});

it("keeps a broker's target between the lowest and the highest of all", () => {
  const notes = onWeekday(1, stories('ANACI.MN', 'ANACU.MN', 'ANACD.MN', 'ANARE.MN'));
  expect(notes.length).toBeGreaterThan(15);
  for (const note of notes) {
    const [, target] =
      /target (?:of|to|at) \D+([\d,]+(\.\d\d)?)/.exec(hub.write(note).paragraphs[0]) ?? [];
    const [low, high] = keysAt(note, 'pfest_estpt_low', 'pfest_estpt_high');
    expect(toNumber(target)).toBeGreaterThan(low.value);
    expect(toNumber(target)).toBeLessThan(high.value);
  }
});

it('denies no rating that the same story tells of', () => {
  const notes = hub.list(stories('ANACI.MN', 'ANACU.MN', 'ANACD.MN', 'ANARE.MN'));
  const DENIED = /(to|its|an) Outperform.*no buy rating|to Underperform.*no sell rating/;
  expect(notes.length).toBeGreaterThan(500);
  const faulty = notes.filter(note => DENIED.test(hub.write(note).paragraphs.join(' ')));
  expect(faulty.map(({ id }) => id)).toEqual([]);
});

it('calls a rise or fall larger or smaller than expected as its figures are', () => {
  const told = hub.list(stories(T.ECONOMICBRIEFS_ECON)).flatMap(story => {
    const { title, paragraphs } = hub.write(story);
    const match = / to ([\d.]+).*, a (\w+) (rise|fall) than expected/.exec(title);
    return match ? [{ match, forecast: Number(/\d+\.\d/.exec(paragraphs[1])) }] : [];
  });
  expect(told.length).toBeGreaterThan(20);
  for (const { match, forecast } of told) {
    const [, level, size, way] = match;
    const isBeyond = way === 'rise' ? Number(level) > forecast : Number(level) < forecast;
    expect(size).toBe(isBeyond ? 'larger' : 'smaller');
  }
});

it('declares a dividend on the day and of the size that the keys give', () => {
  const [release] = hub
    .list({ kinds: [Kind.pressRelease], ULXs: ['eq-usfull'] })
    .filter(entry => titleOf(entry).includes('dividend'));
  const [{ value, _meta }] = keysAt({ ...release, time: release.time + 30 * DAY }, 'div_amt');
  expect(titleOf(release)).toContain(`$${value.toFixed(2)} a share`);
  expect(new Date(release.time).toISOString()).toContain(_meta.announceDate);
});

it('writes nothing that the market contradicts', () => {
  const on = (ULX: string, ...kinds: Kind[]) =>
    hub.list({ kinds, ULXs: [ULX] }).filter(({ instruments }) => instruments[0].ULX === ULX);
  const uncovered = on('eq-nocovr', Kind.mtn, Kind.rss, Kind.transcripts);
  expect(uncovered.length).toBeGreaterThan(60);
  expect(JSON.stringify(uncovered.map(entry => hub.write(entry)))).not.toMatch(
    /analyst|target of/i,
  );
  expect(on('eq-nodivs', Kind.mtn, Kind.pressRelease).map(titleOf).join()).not.toContain(
    'dividend',
  );

  const young = equities.reduce((a: Equity, b) => ((b.listed ?? 0) > (a.listed ?? 0) ? b : a));
  const listed = (young.listed ?? 0) * DAY;
  const own = open(listed + 300 * DAY).hub.list({ kinds: ALL, ULXs: [young.ULX] });
  expect(own.at(-1)?.time).toBeGreaterThan(listed);

  const roots = new Set(equities.map(({ name }) => name.split(' ')[0]));
  const unlisted = hub.list(stories(T.IPONEWS_IPON, T.BANKRUPTCYORLIQUIDATION_BKLQ));
  const names = unlisted.map(entry => hub.write(entry).paragraphs[0].split(' ')[0]);
  expect(names.filter(name => roots.has(name))).toEqual([]);
  expect(unlisted.flatMap(({ instruments }) => instruments)).toEqual([]);
});
