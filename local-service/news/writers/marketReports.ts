/*
 * Writes reports on groups of instruments: Wall Street's session, extended hours, regional or
 * sector groups, previews, reviews and overnight trading. Each writer turns the draft's
 * instruments into moves, takes a tone from them and builds the title, the paragraphs and often a
 * strategist's quote around that tone. The order of the instruments carries meaning, since the
 * first is commonly the lead and the others are told after it. Writers that take a `what` are made
 * by a function that fixes the group's name, which has to read well both in mid-sentence and
 * capitalized.
 */
import { HOUR, localTime } from '../../market/calendar';
import type { Draft } from '../draft';
import { bySign, type Horizon, type Move, ranked } from '../moves';
import {
  clause,
  clauses,
  level,
  longerView,
  quoted,
  rises,
  risesTo,
  rose,
  roseTo,
  size,
  tag,
  toneOf,
  upBy,
  when,
} from '../phrases';
import type { Writer } from '../publication';
import { byTickers, fullNameOf, largestOf, nameOf } from '../subjects';
import { capital, inWords, listOf, sentences, weekday } from '../words';

/**
 * Bound by position, so the names and the tickers in the string have to stay in the same order.
 */
const [LARGE_CAPS, TEN_YEARS, OIL, GOLD] = byTickers('TMEG US10Y CL1 XAUUSD');
const SECTOR_FUNDS = byTickers('NCD NCS NEN NFI NHC NIN NMA NRE NTE NCO NUT');

/**
 * The keys are the tones that toneOf returns, and remarkOn looks them up directly. The lines name
 * no index or region, because every group shares them.
 */
const REMARKS = {
  higher: [
    'Buyers are stepping in on every dip, and that tells you how much cash is still waiting',
    'Earnings expectations are holding up, and for now that is all the market asks for',
    'The advance looks orderly rather than euphoric',
    'Investors are willing to give companies the benefit of the doubt again',
    'Short sellers have been reducing their bets, and that adds to the buying',
    'The path of least resistance is up, at least until the next big data release',
    'Investors who cut their positions are being drawn back in',
    'It takes little good news to lift a market in which so many are cautious',
    'We would not chase the move, but we see no reason to fight it either',
  ],
  lower: [
    'This looks more like profit-taking than a change of trend',
    'Nobody wants to add risk before the next round of economic data',
    'Valuations left little room for disappointment',
    'Investors are asking for proof now, and promises are no longer enough',
    'Demand for protection has picked up, but there is no sign of panic',
    'Setbacks like this are the price of owning stocks',
    'The selling has been orderly, but buyers are in no hurry',
    'Funds are trimming their winners and holding more cash',
    'We would want to see a few calm sessions before calling a bottom',
  ],
  mixed: [
    'Money is moving from one corner of the market to another rather than leaving it',
    'There is no single story here, so investors are picking their spots',
    'The market is waiting for a reason to choose a direction',
    'Conviction is low on both sides',
    'Good and bad news are canceling each other out',
    'Most clients are holding what they have and waiting for the next earnings reports',
    'It is a market for stock pickers, and the indices hide a good deal',
  ],
};

const remarkOn = (draft: Draft, moves: readonly Move[]) =>
  quoted(draft, draft.pick(...REMARKS[toneOf(moves)]), 'equity strategist');

/**
 * Size counts and direction does not: a fall of 2.1 percent comes before a rise of 1.4. The list
 * is copied first, since sort works in place and callers still need the original order.
 */
const largestFirst = (moves: readonly Move[]) =>
  [...moves].sort((a, b) => Math.abs(b.change) - Math.abs(a.change));

const movesOf = (draft: Draft, horizon?: Horizon) =>
  draft.instruments.map(instrument => draft.move(instrument, horizon));

/** What the best of several did, and the worst: neither need have risen or fallen. */
const bestAndWorst = (draft: Draft, moves: readonly Move[]) => {
  // Relies on ranked putting the best first, and on at least one move being there.
  const order = ranked(moves);
  const [best, worst] = [order[0], order[order.length - 1]];
  // On a day when all fell, the best at -0.3 percent "held up best"; when all rose, the worst at
  // 0.1 percent "lagged". This keeps the verb from contradicting the figure next to it.
  const top = best.change > 0 ? draft.pick('did best', 'led the way') : 'held up best';
  const bottom = worst.change < 0 ? draft.pick('fared worst', 'was weakest') : 'lagged';
  return `${fullNameOf(best.instrument)} ${top}, ${upBy(best)} at ${level(best)}, while ${fullNameOf(worst.instrument)} ${bottom}, ${upBy(worst)} at ${level(worst)}`;
};

const otherMarkets = (draft: Draft) => {
  const moves = [TEN_YEARS, OIL, GOLD].map(instrument => draft.move(instrument));
  const [bond, ...goods] = moves;
  const lead = draft.pick('In other markets', 'Away from stocks', 'Elsewhere');
  // The bond joins the others if its move is of the same day as oil's. Otherwise just its last
  // level is given, in a sentence of its own, so that an older move does not pass for today's.
  return bond.day === goods[0].day
    ? `${lead}, ${clauses(draft, moves)}.`
    : `${lead}, ${clauses(draft, goods)}. ${capital(nameOf(TEN_YEARS))} last stood at ${level(bond)}.`;
};

/** The American session as it runs and as it has closed. The first instrument is the S&P 500. */
export const wallStreet: Writer = draft => {
  const moves = movesOf(draft);
  const [main, ...others] = moves;
  const tone = toneOf(moves);
  // Hours with their fraction, so 10:30 is 10.5 and counts as early trading, while 12:15 is 12.25
  // and counts as midday. The stage is printed only while the main index is live.
  const hour = localTime(draft.time).time / HOUR;
  const stage = hour < 11 ? 'in early trading' : hour < 14 ? 'at midday' : 'in the final hour';
  const stocks = draft.pick('US stocks', 'Wall Street indices', 'US equities');
  // The count of 100 is also written out in the paragraph below as "the hundred largest", so the
  // two must change together.
  const large = largestOf(LARGE_CAPS, 100, draft.day).map(equity => draft.move(equity));
  const sectors = SECTOR_FUNDS.map(fund => draft.move(fund));
  // A fund that is exactly flat is not counted as higher. When all have risen the sentence says
  // "All" instead of a number.
  const risen = sectors.filter(({ change }) => change > 0).length;
  // One headline and the first paragraph name others as well, so the draft needs more instruments
  // than the main index.
  return {
    title: main.isLive
      ? draft.pick(
          `${stocks} ${tone} ${stage}; ${tag(main)} at ${level(main)}`,
          `${tag(main)} ${risesTo(draft, main)} ${stage}`,
          `${tag(main)} ${rises(draft, main)} ${stage}, ${tag(others[0])} ${upBy(others[0])}`,
        )
      : draft.pick(
          `${stocks} close ${tone}; ${tag(main)} ${risesTo(draft, main)}`,
          `Closing bell: ${tag(main)} ends ${weekday(main.day)} at ${level(main)}, ${upBy(main)}`,
        ),
    paragraphs: [
      sentences(
        main.isLive
          ? `${stocks} were ${tone} ${stage} on ${weekday(main.day)}.`
          : `${stocks} closed ${tone} on ${weekday(main.day)}.`,
        `${capital(nameOf(main.instrument))} ${main.isLive ? 'stood' : 'finished'} at ${level(main)}, ${upBy(main)}.`,
        `${capital(clauses(draft, others))}.`,
      ),
      `Among the hundred largest US companies, ${bestAndWorst(draft, large)}.`,
      `${risen === sectors.length ? 'All' : `${capital(inWords(risen))} of the`} ${sectors.length} sector funds ${main.isLive ? 'traded' : 'ended'} higher. ${capital(bestAndWorst(draft, sectors))}.`,
      remarkOn(draft, moves),
      otherMarkets(draft),
    ],
  };
};

/** Funds or stocks in the trading before the opening bell or after the close. */
export const extendedHours =
  (what: string): Writer =>
  draft => {
    const moves = draft.instruments.map(instrument => draft.extendedMove(instrument));
    // The biggest mover leads, whatever its place in the draft, and the remaining ones follow in
    // order of size.
    const [first, ...others] = largestFirst(moves);
    // Noon divides the two sessions: any time before it is told as pre-market, any later time as
    // after hours.
    const isPre = localTime(draft.time).time < 12 * HOUR;
    const stage = isPre
      ? draft.pick('before the bell', 'in pre-market trading', 'ahead of the open')
      : draft.pick('after hours', 'in late trading');
    // Gives the last regular session as background. It is named by its own weekday, which before
    // the bell is an earlier one than that of the story.
    const [index] = byTickers('SPX').map(instrument => draft.move(instrument));
    return {
      title: draft.pick(
        `${capital(what)} ${toneOf(moves)} ${stage}; ${tag(first)} at ${level(first)}`,
        `${isPre ? 'Pre-market' : 'After hours'}: ${tag(first)} ${risesTo(draft, first)}`,
      ),
      paragraphs: [
        `${capital(what)} were ${toneOf(moves)} ${stage} on ${weekday(draft.day)}. ${capital(fullNameOf(first.instrument))} moved most, trading at ${level(first)}, ${upBy(first)} from its last close.`,
        `${capital(clauses(draft, others))}. ${draft.pick('Trading is thin outside regular hours, and prices can change quickly.', 'Volumes were a small part of those of a regular session.')}`,
        `In ${weekday(index.day)}'s regular session ${clause(draft, index)}.`,
        otherMarkets(draft),
      ],
    };
  };

/** A group of indices or funds on the day: `what` is "European stocks". */
export const groupReport =
  (what: string): Writer =>
  draft => {
    const moves = movesOf(draft);
    // Picks one of two whole orders, the draft's own or the largest move first, so the lead is
    // either the group's usual index or the day's biggest mover. Tone and count use the unsorted
    // list and do not depend on this.
    const [main, ...others] = draft.pick(moves, largestFirst(moves));
    const tone = toneOf(moves);
    const risen = moves.filter(({ change }) => change > 0).length;
    // Present and past are picked as a pair, so a title with "end" is followed by a text with
    // "ended". While the lead is live no closing verb is possible.
    const [trade, traded] = main.isLive
      ? ['trade', 'traded']
      : draft.pick(['close', 'closed'], ['end', 'ended'], ['finish', 'finished']);
    // The second paragraph takes the next two moves, then any others in a sentence of their own.
    // The count of gainers is added for a mixed group of more than three, where the tone alone
    // says little.
    return {
      title: draft.pick(
        `${capital(what)} ${trade} ${tone}; ${tag(main)} ${upBy(main)} at ${level(main)}`,
        `${tag(main)} ${risesTo(draft, main)} as ${what} ${trade} ${tone}`,
        `${capital(what)}: ${tag(main)} ${rises(draft, main)}, ${tag(others[0])} ${rises(draft, others[0])}`,
      ),
      paragraphs: [
        `${capital(what)} ${traded} ${tone} ${when(draft, main)}. ${capital(clause(draft, main))}. ${longerView(draft, main.instrument)}`,
        sentences(
          `${draft.pick('Elsewhere', 'Meanwhile')}, ${clauses(draft, others.slice(0, 2))}.`,
          others.length > 2 && `${capital(clauses(draft, others.slice(2)))}.`,
          tone === 'mixed' &&
            moves.length > 3 &&
            `In all, ${inWords(risen)} of the ${inWords(moves.length)} gained.`,
        ),
        remarkOn(draft, moves),
      ],
    };
  };

/** Where a group of indices stands before its next session. */
export const groupPreview =
  (what: string): Writer =>
  draft => {
    const moves = movesOf(draft);
    const [main, ...others] = moves;
    // The size goes without a sign, as "gain" or "loss" already gives the direction.
    const after = bySign(
      main.change,
      `a gain of ${size(main)}`,
      `a loss of ${size(main)}`,
      'a flat day',
    );
    // The session ahead, named by the story's day; the moves belong to main.day, the session that
    // has closed.
    const today = weekday(draft.day);
    return {
      title: draft.pick(
        `${capital(what)}: ${tag(main)} goes into ${today} at ${level(main)} after ${after}`,
        `What to watch in ${what} on ${today}: ${tag(main)} starts from ${level(main)}`,
      ),
      paragraphs: [
        `${capital(what)} go into ${today}'s session after a ${toneOf(moves)} close on ${weekday(main.day)}, when ${clause(draft, main)}. ${longerView(draft)}`,
        `In the same session ${clauses(draft, others)}.`,
        otherMarkets(draft),
      ],
    };
  };

/** A group over the week or the month up to its last close. */
export const groupReview =
  (what: string, horizon: 'week' | 'month'): Writer =>
  draft => {
    const moves = movesOf(draft, horizon);
    const [main, ...others] = moves;
    // Asked without a horizon, this is the latest session's move. It is later told under the name
    // of the main instrument, so the first instrument has to be the draft's own subject.
    const last = draft.move();
    // Also used capitalized at the start of a sentence, so it must work in both places.
    const span = horizon === 'week' ? 'for the week' : 'over the past month';
    return {
      title: draft.pick(
        `${capital(what)} ${toneOf(moves)} ${span}; ${tag(main)} ${upBy(main)} at ${level(main)}`,
        `The ${horizon} in ${what}: ${tag(main)} ${risesTo(draft, main)}`,
      ),
      paragraphs: [
        `${capital(what)} are ${toneOf(moves)} ${span}. ${capital(fullNameOf(main.instrument))} is ${upBy(main)} in that time and last closed at ${level(main)}.`,
        `${capital(span)}, ${listOf(others.map(move => `${fullNameOf(move.instrument)} ${rose(draft, move)}`))}.`,
        `In the latest session, on ${weekday(last.day)}, ${nameOf(main.instrument)} ${rose(draft, last)}.`,
        remarkOn(draft, moves),
      ],
    };
  };

/** What trades while the stock exchanges are shut. */
export const overnight: Writer = draft => {
  const moves = movesOf(draft);
  // The first two are named in the title, so the draft must have at least two instruments.
  const [first, second, ...others] = moves;
  const [index] = byTickers('SPX').map(instrument => draft.move(instrument));
  // Whether the first instrument is live decides between an overnight heading and one about the
  // close. The stock index is told as background, by the day of its last session.
  return {
    title: `${first.isLive ? draft.pick('Overnight markets', 'Around the clock') : 'Markets at the close'}: ${tag(first)} ${risesTo(draft, first)}, ${tag(second)} ${upBy(second)}`,
    paragraphs: [
      `${capital(fullNameOf(first.instrument))} ${roseTo(draft, first)} ${when(draft, first)}. ${longerView(draft)}`,
      `${draft.pick('Elsewhere', 'In other markets')}, ${clauses(draft, [second, ...others])}.`,
      `US stock exchanges are closed. On ${weekday(index.day)} ${clause(draft, index)}.`,
    ],
  };
};

/** A sector or industry: its fund first, then some of its companies. */
export const sectorReport =
  (what: string): Writer =>
  draft => {
    // The fund has to come first in the draft, and at least one company must follow it.
    const [fund, ...stocks] = movesOf(draft);
    const [most, ...others] = largestFirst(stocks);
    // A closed session is named by its weekday, so the sentence still holds when read on a later
    // day.
    const stage = fund.isLive ? when(draft, fund) : `at ${weekday(fund.day)}'s close`;
    const way = bySign(fund.change, 'higher', 'lower', 'flat');
    // The product is negative when fund and stock went opposite ways: 0.8 times -3 is -2.4, which
    // joins the two with "but". The closing remark is based on the fund alone, so one stock's
    // large move does not set its tone.
    return {
      title: draft.pick(
        `${capital(what)} ${fund.isLive ? 'trade' : 'end'} ${way}${fund.change * most.change < 0 ? ', but' : ';'} ${tag(most)} ${rises(draft, most)}`,
        `${capital(what)}: sector fund ${rises(draft, fund)}, ${tag(most)} ${upBy(most)}`,
        `${tag(most)} ${rises(draft, most)} on a ${bySign(fund.change, 'firmer', 'weaker', 'flat')} day for ${what}`,
      ),
      paragraphs: [
        `${capital(what)} were ${way} ${stage}, with ${fullNameOf(fund.instrument)} ${upBy(fund)} at ${level(fund)}. ${longerView(draft)}`,
        `Among its larger holdings, ${clause(draft, most)}. ${capital(clauses(draft, others))}.`,
        remarkOn(draft, [fund]),
      ],
    };
  };
