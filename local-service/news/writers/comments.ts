/*
 * Writes opinion pieces on a single company or a market, and newsletters for a day, a week or a
 * holiday. The company pieces form a ring from which a turn number picks one, and they draw their
 * figures from the company and analyst stories' helpers. Market comments and newsletters go by the
 * order of the draft's instruments, the first of which is the main subject. The caller passes the
 * turn; other choices of wording are left to draft.pick.
 */
import { Category } from '../../../src/core/model/category';
import { analystsOf } from '../../market/estimates';
import { bySign } from '../moves';
import { clause, clauses, level, longerView, shareLine, tag, toneOf, upBy, when } from '../phrases';
import type { Writer } from '../publication';
import { nameOf } from '../subjects';
import {
  amount,
  capital,
  date,
  figure,
  inTurn,
  money,
  percent,
  possessive,
  weekday,
} from '../words';
import { consensusLine, targetsOn } from './analystStories';
import { expertOn } from './assetStories';
import { factsOf, knownReport, lastFourQuarters, lastResults, marketValue } from './companyStories';

/* What outlets and newsletters make of the market. */

const onTheMonth: Writer = draft => {
  const { name, fullName, business, risk } = factsOf(draft);
  // The instrument is left to the default of draft.move, so that just the horizon is set.
  const month = draft.move(undefined, 'month');
  return {
    title: draft.pick(
      `At ${level(month)}, ${name} is ${upBy(month)} in a month. ${month.change > 0 ? 'Can it last?' : 'Is it time to look again?'}`,
      `What a month did to ${name} stock: ${upBy(month)}, at ${level(month)}`,
    ),
    paragraphs: [
      `${fullName} is ${upBy(month)} from a month ago, at ${level(month)}. A month is a short time in the life of a company, and prices move faster than businesses do.`,
      lastResults(draft),
      `Those who like the stock point to ${business}. Those who do not are worried about ${risk}. The next report should show who has the better case.`,
    ],
  };
};

const onTheValue: Writer = draft => {
  const { name, fullName, currency, business, costs } = factsOf(draft);
  // In millions, as amount expects; netIncome and revenue have to be in the same unit for the
  // ratios below to hold.
  const worth = marketValue(draft);
  const { netIncome, revenue } = lastFourQuarters(draft);
  // Earnings of zero or less give no usable multiple, so such companies are measured against
  // sales. A worth of 50,000 over an income of 2,000 gives "25.0 times earnings"; with a loss and
  // revenue of 10,000 it is "5.0 times sales".
  const multiple =
    netIncome > 0
      ? `${figure(worth / netIncome, 1)} times earnings`
      : `${figure(worth / revenue, 1)} times sales`;
  return {
    title: draft.pick(
      `Is ${name} worth ${level(draft.move())} a share, or ${multiple}?`,
      `At ${level(draft.move())} and ${multiple}, what is priced into ${name}?`,
      `The case for and against ${name} at ${level(draft.move())}`,
    ),
    paragraphs: [
      `At ${level(draft.move())} a share, ${fullName} is valued at ${amount(worth, currency)}. That is ${multiple} of the last four quarters.`,
      lastResults(draft),
      `To earn that price the company has to keep growing in ${business} without letting ${costs} run away. It is possible, but buyers should know that they are paying for it in advance.`,
    ],
  };
};

const onTheMargin: Writer = draft => {
  const { name, fullName, costs } = factsOf(draft);
  const { now, yearAgo } = knownReport(draft);
  // The margin has to be in percent already, since the helper adds the sign without multiplying:
  // 45.23 becomes "45.2%".
  const margin = percent(now.grossMargin);
  const earlier = percent(yearAgo.grossMargin);
  return {
    title: draft.pick(
      `One number to watch at ${name} (${level(draft.move())}): a gross margin of ${margin}`,
      `Behind ${possessive(name)} ${level(draft.move())} share price lies a gross margin of ${margin}`,
    ),
    paragraphs: [
      `${fullName} had a gross margin of ${margin} in ${now.name}, ${bySign(now.grossMargin - yearAgo.grossMargin, `up from ${earlier}`, `down from ${earlier}`, 'the same as')} a year earlier. On revenue of ${now.sales}, every point counts.`,
      `The margin shows how much room a company has to set its prices. Here it will depend above all on ${costs}.`,
      shareLine(draft),
    ],
  };
};

/**
 * Stands in for the piece on targets where a company has no analysts, and so uses neither targets
 * nor consensus. It has no turn of its own in companyComment.
 */
const onTheSilence: Writer = draft => {
  const { name, fullName } = factsOf(draft);
  return {
    title: `No broker covers ${name}. Is ${level(draft.move())} the right price?`,
    paragraphs: [
      `${fullName} has no ratings and no price targets, so investors have to read its reports themselves.`,
      lastResults(draft),
      shareLine(draft),
    ],
  };
};

const onTheTargets: Writer = draft => {
  // Must come before the targets and the consensus are asked for, as both presume that somebody
  // covers the company.
  if (!analystsOf(draft.company)) return onTheSilence(draft);
  const { name, fullName, currency } = factsOf(draft);
  const mean = money(targetsOn(draft, draft.day).mean, currency);
  const price = level(draft.move());
  // No rating is passed to consensusLine, so the counts are given even where one of them is "no".
  return {
    title: draft.pick(
      `Analysts see ${name} at ${mean}. The market says ${price}`,
      `${name} trades at ${price}, and the average target is ${mean}. Who is right?`,
    ),
    paragraphs: [
      `${fullName} last traded at ${price}, against an average price target of ${mean}.`,
      consensusLine(draft),
      'Targets tend to follow prices rather than lead them, so the gap says as much about the last few weeks as about the next twelve months.',
    ],
  };
};

/**
 * Gives back a writer, not a finished story. Turns 0 to 3 are the month, the value, the targets
 * and the margin, and turn 4 starts again with the month.
 */
export const companyComment = (turn: number) =>
  inTurn([onTheMonth, onTheValue, onTheTargets, onTheMargin], turn);

/** The wordings take turns: over a weekend the figures stand still. */
export const marketComment =
  (turn: number): Writer =>
  draft => {
    const [instrument] = draft.instruments;
    const day = draft.move();
    const month = draft.move(undefined, 'month');
    const name = nameOf(instrument);
    // Indices and funds take a general remark on stocks, because the table behind expertOn has no
    // wording for them.
    const isStocks = instrument.category === Category.INDEX || instrument.category === Category.ETF;
    // Turns 0 to 4 give different headlines and 5 repeats the first. Both sets of questions in the
    // last paragraph hold three, which the headline "Three questions" and the closing words "all
    // three" rely on.
    return {
      title: inTurn(
        [
          `${capital(tag(day))} at ${level(day)}: what investors should make of it`,
          `${capital(name)} is ${upBy(month)} in a month, at ${level(day)}. What comes next?`,
          `Chart of the day: ${name} at ${level(day)}, ${upBy(month)} in a month`,
          `Why ${name} at ${level(day)} matters for your portfolio`,
          `Three questions about ${name}, now at ${level(day)}`,
        ],
        turn,
      ),
      paragraphs: [
        `${capital(clause(draft, day))} ${when(draft, day)}. ${longerView(draft)}`,
        isStocks
          ? draft.pick(
              'Over a few weeks stock prices say more about the mood of investors than about the profits of companies. Over a few years it is the other way round.',
              'Most of the return of a stock market comes on a handful of days, and nobody knows beforehand which they will be.',
            )
          : expertOn(draft, instrument),
        `${draft.pick('Has anything changed for the long run? Is the move already in the price? Would you act on it if you had not seen the chart?', 'Is this a trend or noise? Who is on the other side of the trade? What would prove you wrong?')} ${draft.pick('For most savers the answers lead to the same place: stay diversified and keep costs low.', 'Anybody who cannot answer all three may do best to wait.')}`,
      ],
    };
  };

/** The first instrument is the S&P 500, the next two are indices as well. */
export const newsletter =
  (subject: 'day' | 'week' | 'week ahead' | 'holiday'): Writer =>
  draft => {
    // The week ahead and holiday letters look back over the week too; just the daily one uses the
    // day's moves.
    const horizon = subject === 'day' ? 'day' : 'week';
    const moves = draft.instruments.map(instrument => draft.move(instrument, horizon));
    const [main, ...others] = moves;
    // Taken from the three stock indices alone, so a jump in another market cannot colour the
    // verdict on stocks.
    const tone = toneOf(moves.slice(0, 3));
    // The keys must match what toneOf returns, as the same word also goes into the first
    // paragraph.
    const mood = {
      higher: draft.pick('A good', 'A winning', 'A green'),
      lower: draft.pick('A rough', 'A losing', 'A red'),
      mixed: draft.pick('A mixed', 'An undecided', 'A two-way'),
    }[tone];

    // Gives "on Tuesday" for the daily letter and "in the week to March 10" for the others.
    const span = subject === 'day' ? `on ${weekday(main.day)}` : `in the week to ${date(main.day)}`;
    // All headlines are built before one is chosen, and a daily one reads others[2], so every
    // subject needs at least four instruments. The paragraphs split at the same place: the first
    // two of others are told as stocks and the rest as "Beyond stocks", so the caller's order
    // decides what is said of each.
    return {
      title: {
        day: draft.pick(
          `${mood} ${weekday(main.day)} for stocks: ${tag(main)} ${upBy(main)} at ${level(main)}`,
          `${date(main.day)} in five numbers, starting with the ${tag(main)} at ${level(main)}`,
          `After the bell: ${tag(main)} ${upBy(main)}, ${tag(others[2])} at ${level(others[2])}`,
        ),
        week: `${mood} week for stocks: ${tag(main)} ${upBy(main)} through ${date(main.day)}`,
        'week ahead': `The week ahead: the ${tag(main)} starts from ${level(main)}`,
        holiday: `Holiday edition: the ${tag(main)} rests at ${level(main)}`,
      }[subject],
      paragraphs: [
        `${subject === 'day' ? 'Good evening' : 'Good morning'}. Stocks were ${tone} ${span}: ${clause(draft, main)}.`,
        `${capital(clauses(draft, others.slice(0, 2)))}.`,
        `Beyond stocks, ${clauses(draft, others.slice(2))}.`,
        `${subject === 'week ahead' ? 'For the days ahead' : 'A thought to take with you'}: ${draft.pick('the plan you made in a calm hour is usually better than the one you make during a busy session', 'a price tells you what others are willing to pay today, not what a business will earn', 'it is easier to sit through a fall when you know why you own something', 'rebalancing feels wrong exactly when it does the most good', 'costs are the only part of your return that you know in advance')}. Thank you for reading.`,
      ],
    };
  };
