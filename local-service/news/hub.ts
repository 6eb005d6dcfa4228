import { DAY, dayFromText, dayOf, localTime, textFromDay } from '../market/calendar';
import { equities, type Equity, findInstrument, isEquity } from '../market/instruments';
import type { Market } from '../market/market';
import { CompanyCalendar } from './companyCalendar';
import { layOutCompanies, layOutDocuments } from './companyDay';
import { demoReleases } from './demoReleases';
import { Draft } from './draft';
import { Layout } from './layout';
import { layOutMarkets } from './marketDay';
import { layOutOutlets } from './outletDay';
import { Kind, type Plan, type Publication } from './publication';

export interface Filter {
  kinds: readonly Kind[];
  /** With neither of the two, everything of those kinds; with both, what matches either. */
  ULXs?: readonly string[];
  topics?: readonly string[];
}

/** A place in the order of all publications. */
export type Position = Pick<Publication, 'time' | 'id'>;

/** Kinds that are laid out together, and how many days back lists hold them. */
const SHELVES = [
  { kinds: [Kind.mtn] as Kind[], days: 90 },
  { kinds: [Kind.rss, Kind.newsletter] as Kind[], days: 90 },
  { kinds: [Kind.pressRelease, Kind.transcripts] as Kind[], days: 731 },
] as const;
type Shelf = (typeof SHELVES)[number];
const [WIRE, OUTLETS, DOCUMENTS] = SHELVES;

const PREFIXES: Record<string, Shelf | undefined> = {
  mtn: WIRE,
  rss: OUTLETS,
  letter: OUTLETS,
  pr: DOCUMENTS,
};

/** A transcript's number is its day times this, and the place of its company. */
const TRANSCRIPTS_A_DAY = 10_000;

/** Stories look back at prices, which begin in 1999. */
const FIRST_DAY = dayOf(2001, 1, 1);

const places = new Map(equities.map((equity, place) => [equity, place]));

const idOf = ({ kind, instruments }: Plan, day: number, date: string, place: number) => {
  if (kind === Kind.transcripts) {
    return String(day * TRANSCRIPTS_A_DAY + (places.get(instruments[0] as Equity) ?? 0));
  }
  const prefix = { mtn: 'mtn', rss: 'rss', newsletter: 'letter', pressRelease: 'pr' }[kind];
  return `${prefix}-${date}-${place}`;
};

/** Where an id says that its publication lies. */
const locate = (id: string) => {
  if (/^\d+$/.test(id))
    return { shelf: DOCUMENTS, day: Math.floor(Number(id) / TRANSCRIPTS_A_DAY) };
  const [, prefix, date] = /^(mtn|rss|letter|pr)-(\d{4}-\d\d-\d\d)-\d+$/.exec(id) ?? [];
  return { shelf: PREFIXES[prefix], day: dayFromText(date) };
};

const newestFirst = (a: Position, b: Position) =>
  b.time - a.time || Number(a.id < b.id) - Number(a.id > b.id);

const mainListing = (ULX: string) => {
  const instrument = findInstrument(ULX);
  return (instrument && isEquity(instrument) && instrument.primary) || ULX;
};

const matcherOf = ({ kinds, ULXs, topics }: Filter) => {
  const named = new Set(ULXs?.map(mainListing));
  const wanted = new Set(topics);
  return (publication: Publication) =>
    kinds.includes(publication.kind) &&
    ((!ULXs && !topics) ||
      publication.instruments.some(({ ULX }) => named.has(ULX)) ||
      publication.topics.some(topic => wanted.has(topic)));
};

/**
 * The content hub of one environment. Like the market it stores nothing: every publication follows
 * from seed and instant, exists from that instant on and never changes.
 */
export class Hub {
  private readonly calendar: CompanyCalendar;

  private readonly days = new Map(SHELVES.map(shelf => [shelf, new Map<number, Publication[]>()]));

  private readonly demoReleases: readonly Publication[];

  constructor(private readonly market: Market) {
    this.calendar = new CompanyCalendar(market.companies);
    this.demoReleases = demoReleases.map(release => ({ ...release, time: market.now }));
  }

  /** What has appeared, newest first; with `after`, only what follows that place in the list. */
  list(filter: Filter, { limit = Infinity, after }: { limit?: number; after?: Position } = {}) {
    const found: Publication[] = [];
    for (const publication of this.walk(filter, -Infinity, after?.time ?? Infinity)) {
      if (!after || newestFirst(after, publication) < 0) found.push(publication);
      if (found.length >= limit) break;
    }
    return found;
  }

  /** What has appeared later than one instant and up to another, newest first. */
  between(from: number, to: number, filter: Filter) {
    return [...this.walk(filter, from, to)];
  }

  /** Also one that is too old for the lists, since a notification may still name it. */
  find(id: string): Publication | undefined {
    const { now } = this.market;
    const { shelf, day } = locate(id);
    if (!shelf) return this.demoReleases.find(release => release.id === id);
    if (!(day >= FIRST_DAY && day <= localTime(now).day)) return undefined;
    return this.publicationsOn(shelf, day).find(entry => entry.id === id && entry.time <= now);
  }

  /** Its headline and text. */
  write(publication: Publication) {
    return publication.writer(new Draft(this.market, publication));
  }

  private *walk(filter: Filter, from: number, to: number) {
    const { now } = this.market;
    const until = Math.min(now, to);
    const today = localTime(now).day;
    const shelves = SHELVES.filter(({ kinds }) => kinds.some(kind => filter.kinds.includes(kind)));
    const oldest = Math.max(
      FIRST_DAY,
      Math.floor(from / DAY) - 1,
      today - Math.max(0, ...shelves.map(({ days }) => days)),
    );
    const matches = matcherOf(filter);
    for (let day = localTime(until).day; day >= oldest; day -= 1) {
      yield* shelves
        .filter(({ days }) => day >= today - days)
        .flatMap(shelf => this.publicationsOn(shelf, day).filter(matches))
        .filter(({ time }) => time > from && time <= until)
        .sort(newestFirst);
    }
  }

  private publicationsOn(shelf: Shelf, day: number) {
    const days = this.days.get(shelf);
    let publications = days?.get(day);
    if (!publications) {
      const date = textFromDay(day);
      publications = this.layOut(shelf, day).map((plan, place) => ({
        ...plan,
        id: idOf(plan, day, date, place),
      }));
      days?.set(day, publications);
    }
    return publications;
  }

  private layOut(shelf: Shelf, day: number) {
    const { seed, companies } = this.market;
    const layout = new Layout(day, seed + SHELVES.indexOf(shelf));
    if (shelf === OUTLETS) layOutOutlets(layout);
    else if (shelf === DOCUMENTS) layOutDocuments(layout, this.calendar.eventsOn(day));
    else {
      layOutMarkets(layout);
      layOutCompanies(layout, this.calendar.eventsOn(day), companies);
    }
    return layout.plans;
  }
}
