import { MtnTopicsCode as T } from '../../src/core/model/news/codes';
import { epochOf, HOUR, weekdayOf } from '../market/calendar';
import type { Companies } from '../market/companies';
import { analystsOf } from '../market/estimates';
import type { Equity } from '../market/instruments';
import type { CompanyEvent } from './companyCalendar';
import type { Layout } from './layout';
import { Kind, type Topic, type Writer } from './publication';
import { followed, isListedOn, leading } from './subjects';
import { topicsOf } from './trades';
import { inTurn } from './words';
import { downgrade, initiation, reiteration, upgrade } from './writers/analystStories';
import {
  agreement,
  appearance,
  buyback,
  creditRating,
  dividendNews,
  dividendProfile,
  launch,
  results,
  shareMove,
  takeover,
} from './writers/companyStories';
import { dividendRelease, resultsRelease, weeklyRelease } from './writers/releases';
import { transcript } from './writers/transcripts';

interface Subject {
  writer: Writer;
  topic: Topic;
  /** The first of New York's hours in which it appears, and how many they are. */
  hours: readonly [from: number, count: number];
  needs?: 'analysts' | 'dividend';
}

const news = (writer: Writer, topic: Topic): Subject => ({ writer, topic, hours: [6.5, 11] });
const note = (writer: Writer, topic: Topic): Subject => ({
  writer,
  topic,
  hours: [5.5, 9],
  needs: 'analysts',
});

const MOVE: Subject = { writer: shareMove, topic: T.EQUITIES_STOK, hours: [10, 7] };
const LAUNCH = news(launch, T.NEWPROJECTSORVENTURES_NEWPV);
const AGREEMENT = news(agreement, T.OPERATIONSUPDATE_OPUP);
const APPEARANCE = news(appearance, T.OPERATIONSUPDATE_OPUP);
const REITERATION = note(reiteration, T.ANALYSTREITERATED_ANARE);

/** Thirteen, so that each comes once a quarter for a company. */
const WEEKLY: readonly Subject[] = [
  note(initiation, T.ANALYSTINITIATES_ANACI),
  news(buyback, T.STOCKBUYBACKS_SBUY),
  MOVE,
  note(upgrade, T.ANALYSTUPGRADE_ANACU),
  news(takeover, T.MERGERS_ACQUISITIONS_MERGA),
  { ...news(dividendProfile, T.DIVIDENDS_DVDS), needs: 'dividend' },
  REITERATION,
  LAUNCH,
  news(creditRating, T.CREDITRATINGS_CDRT),
  note(downgrade, T.ANALYSTDOWNGRADE_ANACD),
  AGREEMENT,
  { ...news(dividendProfile, T.DIVIDENDS_DVDS), needs: 'dividend' },
  MOVE,
];

/** The leading companies have a story on the four other days as well, and one reiteration a week. */
const leadingSubjectOf = ({ day, week }: Layout, place: number, weekly?: Subject) => {
  if (weekly) return weekly === REITERATION ? MOVE : weekly;
  const other = inTurn([LAUNCH, APPEARANCE, AGREEMENT], week + place);
  return inTurn([MOVE, MOVE, REITERATION, other, MOVE], weekdayOf(day) + 4 - (place % 5));
};

const peersOf = (equity: Equity, day: number) =>
  followed
    .filter(other => other !== equity && other.industry === equity.industry)
    .filter(other => other.schedule === equity.schedule && isListedOn(day)(other))
    .slice(0, 3);

/** The newswire's stories on single companies. */
export const layOutCompanies = (
  layout: Layout,
  events: readonly CompanyEvent[],
  companies: Companies,
) => {
  const { day, week } = layout;
  const add = (time: number, writer: Writer, topic: Topic, ...equities: Equity[]) =>
    layout.story(time, writer, equities, [topic, ...topicsOf(equities[0])]);

  for (const { type, equity, quarter } of events) {
    if (type === 'results') add(layout.after(7.05, 50), results, T.CORPORATEEARNINGS_EARN, equity);
    else if (followed.includes(equity)) {
      add(layout.after(16.6, 40), dividendNews(quarter), T.DIVIDENDS_DVDS, equity);
    }
  }
  if (!layout.isWorkday) return;

  followed.forEach((equity, place) => {
    const weekly = layout.isDayOf(place) ? inTurn(WEEKLY, week + Math.floor(place / 5)) : undefined;
    const wanted = leading.includes(equity) ? leadingSubjectOf(layout, place, weekly) : weekly;
    if (!wanted || !isListedOn(day)(equity)) return;
    const company = companies.of(equity);
    const has = { analysts: analystsOf(company) > 0, dividend: !!company.dividends };

    const subject = !wanted.needs || has[wanted.needs] ? wanted : MOVE;
    const [from, count] = subject.hours;
    const peers = subject === MOVE ? peersOf(equity, day) : [];
    add(layout.after(from, 60 * count), subject.writer, subject.topic, equity, ...peers);
  });
};

/** What companies publish themselves. */
export const layOutDocuments = (layout: Layout, events: readonly CompanyEvent[]) => {
  const { day, week } = layout;
  const [morning, call, evening] = [7, 10, 16.5].map(hour => epochOf(day, hour * HOUR));
  for (const { type, equity, quarter } of events) {
    if (type === 'results') {
      layout.add(Kind.pressRelease, morning, resultsRelease, [equity]);
      layout.add(Kind.transcripts, call, transcript, [equity]);
    } else layout.add(Kind.pressRelease, evening, dividendRelease(quarter), [equity]);
  }
  leading.forEach((equity, place) => {
    if (layout.isDayOf(place + 2) && isListedOn(day)(equity)) {
      layout.add(Kind.pressRelease, layout.after(8, 420), weeklyRelease(week + place), [equity]);
    }
  });
};
