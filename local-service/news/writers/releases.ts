/*
 * Turns a draft into a company's press release: a title, paragraphs and, for quarterly results, a
 * table. Each writer starts from factsOf, whose names and phrases are set into fixed sentences,
 * and then takes what its occasion needs from helpers such as reportOf, dividendOf or agreementOf.
 * Where a sentence has several wordings, draft.pick chooses one. Some writers need more than the
 * draft, so dividendRelease, appointment and weeklyRelease take an argument first and return the
 * writer.
 */
import type { Draft } from '../draft';
import { lastName, personOf } from '../names';
import type { Writer } from '../publication';
import { type Quarter, quarterOf, reportOf } from '../quarters';
import { nameOf } from '../subjects';
import { amount, capital, date, figure, fullDate, inTurn, percent, possessive } from '../words';
import { agreementOf, dividendOf, factsOf, launchOf } from './companyStories';

/* What companies say themselves. The page adds the dateline, the company's profile and contacts. */

const millions = (value: number) => figure(value, 1);

/**
 * Each row pairs a heading with the function that prints its cell for one quarter. Money is
 * already held in millions, the unit that the table's header names, so it is printed without
 * conversion; earnings per share is the exception. The functions take item out of the quarter by
 * destructuring, so item has to work without the quarter as its "this".
 */
const ROWS: readonly (readonly [string, (quarter: Quarter) => string])[] = [
  ['Revenue', ({ revenue }) => millions(revenue)],
  ['Gross profit', ({ item }) => millions(item('gp'))],
  ['Operating income', ({ item }) => millions(item('ebit'))],
  ['Net income', ({ netIncome }) => millions(netIncome)],
  ['Earnings per share', ({ eps }) => figure(eps)],
  ['Operating cash flow', ({ operatingCash }) => millions(operatingCash)],
];

const tableOf = ({ company }: Draft, last: number) => {
  // Counts back from the given quarter, so the newest comes first: with last at 20 the columns are
  // 20, 19, 18, 17, 16 and 15. The header and the rows all map over this one array, which keeps
  // each figure under its own label.
  const quarters = [0, 1, 2, 3, 4, 5].map(back => quarterOf(company, last - back));
  return [
    [`${company.currency} millions, except per share`, ...quarters.map(({ label }) => label)],
    ...ROWS.map(([name, cell]) => [name, ...quarters.map(cell)]),
  ];
};

export const resultsRelease: Writer = draft => {
  const { name, fullName, currency, chief, finance, business, customers, costs } = factsOf(draft);
  const { last, now, yearAgo, next, growth, outlook } = reportOf(draft.company, draft.day);
  const period = `${now.ordinal} quarter ${now.year}`;
  // Revenue equal to last year's counts as no growth and gets the sober remarks. The transcripts
  // make the same comparison in callOf, so a release and a call about the same quarter strike the
  // same tone. The remarks carry no final stop, because the paragraph sets a comma and the speaker
  // after them.
  const remark =
    now.revenue > yearAgo.revenue
      ? draft.pick(
          `Demand from ${customers} carried ${name} through the quarter, above all in ${business}`,
          `The investment of ${name} in ${business} is showing in our revenue`,
          `${name} grew again, and we did so without losing sight of our costs`,
        )
      : draft.pick(
          `${capital(customers)} were cautious this quarter, and the revenue of ${name} shows it`,
          `We are not satisfied with this quarter, but the plans of ${name} in ${business} are on course`,
        );
  // Cash and short-term investments are added before formatting, so the sum is rounded once.
  // Operating cash of exactly zero reads as "generated".
  return {
    title: draft.pick(
      `${name} reports ${period} results`,
      `${name} announces results for the ${now.ordinal} quarter of ${now.year}`,
      `${name} reports ${period} revenue of ${now.sales}`,
    ),
    paragraphs: [
      `${fullName} today announced its results for the ${now.ordinal} quarter of ${now.year}, which ended on ${fullDate(now.end)}. Revenue was ${now.sales}, ${growth} from a year earlier, and the company recorded ${now.profit}.`,
      `"${remark}," said ${chief}, Chief Executive Officer.`,
      `The gross margin was ${percent(now.grossMargin)}, compared with ${percent(yearAgo.grossMargin)} a year earlier. Operations ${now.operatingCash < 0 ? 'used' : 'generated'} ${amount(now.operatingCash, currency)} of cash, and the company ended the quarter with ${amount(now.cash + now.shortInvestments, currency)} in cash and short-term investments.`,
      `"${name} continues to watch ${costs} closely," said ${finance}, Chief Financial Officer. "For the ${next.ordinal} quarter we expect revenue of ${outlook}."`,
      'Management will discuss the results on a conference call today at 10:00 a.m. New York time.',
    ],
    table: tableOf(draft, last),
  };
};

export const dividendRelease =
  (quarter: number): Writer =>
  draft => {
    const { name, fullName, finance } = factsOf(draft);
    const { perShare, change, comparison, terms, paid } = dividendOf(draft, quarter);
    // The verb and the preposition in the title depend on the same test and have to change
    // together: "increases … to" for a rise, "declares … of" for anything else. An unchanged
    // dividend and a lower one therefore share the neutral wording.
    const verb = change > 0 ? 'increases' : draft.pick('declares', 'announces');
    return {
      title: `${name} ${verb} quarterly dividend ${change > 0 ? 'to' : 'of'} ${perShare}, payable ${fullDate(paid)}`,
      paragraphs: [
        `${fullName} today announced that its board of directors has declared a quarterly cash dividend of ${perShare}, ${comparison}.`,
        terms,
        `"${draft.pick(`We set the dividend at a level that ${name} can carry`, `A regular dividend is part of how ${name} shares its results with its owners`)}," said ${finance}, Chief Financial Officer. Future dividends remain subject to the approval of the board.`,
      ],
    };
  };

/**
 * Each entry has to read well after "as" without an article, as in "appoints … as Treasurer".
 */
const POSTS = [
  'Chief Operating Officer',
  'Chief Technology Officer',
  'General Counsel',
  'Chief People Officer',
  'Chief Commercial Officer',
  'Head of International Sales',
  'Chief Information Security Officer',
  'Head of Corporate Strategy',
  'Chief Marketing Officer',
  'Head of Research',
  'Treasurer',
];

export const appointment =
  (post: string): Writer =>
  draft => {
    const { name, fullName, chief, business } = factsOf(draft);
    // Comes from the seed and not from a pick, and is kept in one constant because the title and
    // every paragraph speak of the same person.
    const person = personOf(draft.seed);
    // The partner that agreementRelease would name serves here as the previous employer; the term
    // of the agreement is not needed.
    const { partner } = agreementOf(draft);
    return {
      title: draft.pick(
        `${name} appoints ${person} as ${post}`,
        `${person} joins ${name} as ${post}`,
      ),
      paragraphs: [
        `${fullName} today announced that ${person} will join the company as ${post} at the start of next quarter.`,
        `${lastName(person)} has worked in the industry for ${draft.count(14, 28)} years, most recently at ${partner}.`,
        `"${lastName(person)} knows how to build teams and how to deliver," said ${chief}, Chief Executive Officer. "That experience will count as we grow in ${business}."`,
        `"I have long admired ${possessive(name)} work, and I look forward to getting started," said ${lastName(person)}.`,
      ],
    };
  };

const productRelease: Writer = draft => {
  const { name, fullName, chief } = factsOf(draft);
  // The product follows the brand after a comma, so it has to be a phrase that describes the
  // brand. The timing is a sentence of its own, while the remark is left open for the comma of the
  // quotation.
  const { brand, product, timing, remark } = launchOf(draft);
  return {
    title: `${name} ${draft.pick('announces', 'presents')} ${brand}, ${product}`,
    paragraphs: [
      `${fullName} today announced ${brand}, ${product}. ${timing}`,
      `"${remark}," said ${chief}, Chief Executive Officer.`,
      'Prices and terms will be published nearer the time.',
    ],
  };
};

const agreementRelease: Writer = draft => {
  const { name, fullName, chief, business, customers } = factsOf(draft);
  // The term stands directly before "partnership", once after "a" and once with no article, so it
  // has to be an adjective without an article of its own.
  const { partner, term } = agreementOf(draft);
  return {
    title: draft.pick(
      `${name} and ${partner} enter into ${term} partnership`,
      `${partner} selects ${name} as its partner in ${business}`,
    ),
    paragraphs: [
      `${fullName} and ${partner} today announced a ${term} partnership in ${business}.`,
      `The two companies will set up a joint team and offer their services to ${customers} together. Financial terms were not disclosed.`,
      `"${partner} and ${name} each bring something that the other does not have," said ${chief}, Chief Executive Officer of ${name}.`,
    ],
  };
};

/**
 * One turn chooses both the kind of release and the post. Appointments come up every third turn,
 * and since 3 does not divide the 11 posts, they still reach all of them, once in 33 turns. With
 * 12 posts, the appointments would keep returning to the same four.
 */
export const weeklyRelease = (turn: number) =>
  inTurn([productRelease, agreementRelease, appointment(inTurn(POSTS, turn))], turn);

export const resultsDate: Writer = draft => {
  const { name, fullName, chief, finance } = factsOf(draft);
  // The first quarter not yet reported on the day of the draft: if the last reported one is 11,
  // this announces 12.
  const quarter = draft.company.lastReported(draft.day) + 1;
  const { label, end } = quarterOf(draft.company, quarter);
  const day = draft.company.reportDayOf(quarter);
  // The hour of the call also stands in resultsRelease, and the transcript speaks of results
  // published "earlier this morning", so these times have to change together.
  return {
    title: `${name} to report ${label} results on ${date(day)}`,
    paragraphs: [
      `${fullName} will publish its results for ${label}, the quarter to ${date(end)}, on ${fullDate(day)} at 7:00 a.m. New York time.`,
      `${chief}, Chief Executive Officer, and ${finance}, Chief Financial Officer, will discuss them on a conference call at 10:00 a.m. that day.`,
    ],
  };
};

/** With the second of the instruments. */
export const jointResearch: Writer = draft => {
  const { name, fullName, chief, business } = factsOf(draft);
  // Needs a draft with at least two instruments; without the second, reading its name and ticker
  // below would throw.
  const [, partner] = draft.instruments;
  return {
    title: `${name} and ${nameOf(partner)} to work together in research`,
    paragraphs: [
      `${fullName} and ${partner.name} (${partner.ticker}) today announced a three-year joint research effort in ${business}.`,
      'Engineers of both companies will work in a shared laboratory. Each company bears its own costs and may use the results in its products.',
      `"Some problems in ${business} are too large for one company," said ${chief}, Chief Executive Officer of ${name}.`,
    ],
  };
};
