/*
 * Writes the stories about brokers' ratings and price targets: a first rating, an upgrade, a
 * downgrade and a repeated rating. Nothing is stored between stories; broker and target are worked
 * out anew from hashes and the day, so a later story can recompute an earlier target. Each writer
 * settles the broker first, then the rating, then the target that belongs to that rating, and
 * hands all three to a shared body that adds a reason, the consensus and a line on the share.
 */
import { workdays } from '../../market/calendar';
import { priceTargets, ratings } from '../../market/estimates';
import { hashText, unit } from '../../market/random';
import type { Draft } from '../draft';
import { bySign } from '../moves';
import { analystOf, CHANGING_BROKERS, lastName, STEADY_BROKERS } from '../names';
import { level, shareLine } from '../phrases';
import type { Writer } from '../publication';
import { inTurn, money, percent, sentences, withArticle } from '../words';
import { factsOf } from './companyStories';

type Rating = 'Outperform' | 'Hold' | 'Underperform';

/** Where a rating's target stands between the lowest and the highest of all. */
const PLACES: Record<Rating, readonly [number, number]> = {
  Outperform: [0.65, 0.95],
  Hold: [0.25, 0.45],
  Underperform: [0.04, 0.15],
};

export const targetsOn = ({ market, company, equity }: Draft, day: number) => {
  const closes = market.prices.closesOf(equity);
  return priceTargets(company, date => closes.at(workdays.indexAt(date)), day);
};

const targetOf = (draft: Draft, broker: string, rating: Rating, day = draft.day) => {
  const { low, high } = targetsOn(draft, day);
  const [from, to] = PLACES[rating];
  // The hash leaves out the day, so a broker keeps its place for a stock while low and high move.
  // With low 80, high 120 and a place of 0.8 the target is 112.
  const place = from + (to - from) * unit(hashText(broker + draft.equity.ULX));
  // Round, but in steps so small that it stays between the two.
  const step = Math.max(0.01, 10 ** Math.floor(Math.log10((high - low) / 13)));
  // For a range of 40 the step is 1, as 40 / 13 is about 3.1. Above the 0.01 floor, rounding
  // shifts a target by at most 1/26 of the range, about 0.038, which is less than the lowest place
  // of 0.04; new values in PLACES must keep that distance from both ends. The floor also covers a
  // range of zero, where the logarithm is minus infinity.
  return Math.round((low + place * (high - low)) / step) * step;
};

/** The order in which ratings are counted. */
const RATINGS: readonly Rating[] = ['Outperform', 'Hold', 'Underperform'];

/** Without the count of ratings where it would deny the one that a story has just told of. */
export const consensusLine = (draft: Draft, told?: Rating) => {
  const { mean, low, high } = targetsOn(draft, draft.day);
  const { strongbuy, outperform, hold, underperform, sell } = ratings(draft.company, draft.day);
  const [average, least, most] = [mean, low, high].map(value =>
    money(value, draft.company.currency),
  );
  // Five grades fold into three, in the order of RATINGS, because told is looked up by its index
  // there. Zero becomes "no", as in "no sell ratings".
  const counts = [strongbuy + outperform, hold, underperform + sell].map(count => count || 'no');
  const ratingsOf = (place: number, word: string) =>
    `${counts[place]} ${word} rating${counts[place] === 1 ? '' : 's'}`;
  // After a story of an Outperform with no buy ratings counted, the first sentence drops out and
  // the targets stand alone.
  return sentences(
    !(told && counts[RATINGS.indexOf(told)] === 'no') &&
      `The stock has ${ratingsOf(0, 'buy')}, ${ratingsOf(1, 'hold')} and ${ratingsOf(2, 'sell')}.`,
    `Price targets run from ${least} to ${most} and average ${average}.`,
  );
};

const reasonFor = (draft: Draft, rating: Rating) => {
  const { business, customers, costs, risk } = factsOf(draft);
  return draft.pick(
    ...{
      Outperform: [
        `the market underestimates the company's prospects in ${business}`,
        `talks with ${customers} point to firm demand`,
        `margins should widen as ${costs} level off`,
      ],
      Hold: [
        `the company's prospects in ${business} are fairly reflected in the price`,
        `steady demand from ${customers} is balanced by the risk of ${risk}`,
        `it is too early to tell how far ${costs} will weigh on margins`,
      ],
      Underperform: [
        `the price leaves no room for ${risk}`,
        `${costs} are likely to rise faster than investors expect`,
        `competition in ${business} is getting tougher`,
      ],
    }[rating],
  );
};

/**
 * Multiplying by a step such as 0.01 can leave a tiny floating-point remainder, so a target within
 * 0.001 of a whole number counts as whole: 112 prints as "$112", 112.5 as "$112.50".
 */
const targetText = ({ company }: Draft, target: number) =>
  money(target, company.currency, Math.abs(target - Math.round(target)) < 0.001 ? 0 : 2);

/** All that follows the first paragraph. */
const bodyOf = (draft: Draft, broker: string, rating: Rating, target: number) => {
  const analyst = analystOf(broker, draft.equity.industry.name);
  const move = draft.move();
  // In whole percent: a target of 112 at a price of 100 gives "12% above". A gap that rounds to 0
  // reads "close to".
  const gap = Math.round(100 * (target / move.price - 1));
  const distance = bySign(gap, `${percent(gap, 0)} above`, `${percent(gap, 0)} below`, 'close to');
  return [
    `Analyst ${analyst} ${draft.pick('wrote', 'told clients', 'argued in a note')} that ${reasonFor(draft, rating)}. ${lastName(analyst)}'s target is ${distance} the last price of ${level(move)}.`,
    consensusLine(draft, rating),
    shareLine(draft),
  ];
};

/** Of two ratings, the first only where its target lies on the right side of the price. */
const fitting = (draft: Draft, broker: string, bold: Rating) => {
  // At a price of 100, an Outperform target of 104 is a gap of 0.04 and falls back to Hold.
  // Callers must then work out the target for the rating returned, since Hold has places of its
  // own.
  const gap = targetOf(draft, broker, bold) / draft.move().price - 1;
  return (bold === 'Outperform' ? gap > 0.05 : gap < -0.02) ? bold : 'Hold';
};

/** Each broker has one of the three parts for a company, and takes it once a year. */
const changingBroker = ({ equity, day }: Draft, part: number) =>
  inTurn(CHANGING_BROKERS, (hashText(equity.ULX) % 12) + 3 * Math.floor(day / 91) + part);

export const initiation: Writer = draft => {
  const { name, fullName, today } = factsOf(draft);
  const broker = changingBroker(draft, 0);
  // An Outperform that fits fills two of the three choices; where it does not fit, all three are
  // Hold.
  const rating = draft.pick(
    fitting(draft, broker, 'Outperform'),
    'Hold',
    fitting(draft, broker, 'Outperform'),
  );
  const target = targetOf(draft, broker, rating);
  const price = targetText(draft, target);
  return {
    title: draft.pick(
      `${broker} initiates ${name} at ${rating} with ${price} target`,
      `${name} started at ${rating} by ${broker}; target ${price}`,
      `${broker} begins coverage of ${name} with ${rating} rating`,
    ),
    paragraphs: [
      `${broker} on ${today} initiated coverage of ${fullName} with ${withArticle(rating)} rating and a price target of ${price}.`,
      ...bodyOf(draft, broker, rating, target),
    ],
  };
};

const regrade =
  (isUp: boolean): Writer =>
  draft => {
    const { name, fullName, today } = factsOf(draft);
    // Parts 0, 1 and 2 belong to first ratings, upgrades and downgrades, so within the same 91
    // days they point to neighbouring entries of the list.
    const broker = changingBroker(draft, isUp ? 1 : 2);
    const [bold, opposite] = isUp
      ? (['Outperform', 'Underperform'] as const)
      : (['Underperform', 'Outperform'] as const);
    const rating = fitting(draft, broker, bold);
    // Where the bold rating does not fit, an upgrade goes from Underperform to Hold and a
    // downgrade from Outperform to Hold, so the direction still agrees with the verb.
    const before = rating === 'Hold' ? opposite : 'Hold';
    const target = targetOf(draft, broker, rating);
    const price = targetText(draft, target);
    const verb = isUp ? 'upgrade' : 'downgrade';
    return {
      title: draft.pick(
        `${broker} ${verb}s ${name} to ${rating} from ${before}`,
        `${name} ${verb}d to ${rating} at ${broker}; target ${price}`,
        `${broker} ${isUp ? 'lifts' : 'cuts'} ${name} to ${rating}, sets ${price} target`,
      ),
      paragraphs: [
        `${broker} on ${today} ${verb}d ${fullName} to ${rating} from ${before} and set a price target of ${price}.`,
        ...bodyOf(draft, broker, rating, target),
      ],
    };
  };

export const upgrade = regrade(true);

export const downgrade = regrade(false);

/** A broker keeps its rating. They take turns by the week, so each looks back at its own last note. */
export const reiteration: Writer = draft => {
  const { name, fullName, today } = factsOf(draft);
  const broker = inTurn(STEADY_BROKERS, Math.floor(draft.day / 7) + hashText(draft.equity.ULX));
  // Fixed by the hash alone, without the price check in fitting, so a broker's rating of a stock
  // is the same in each of its notes.
  const rating = hashText(broker + draft.equity.ULX, 1) % 5 < 3 ? 'Outperform' : 'Hold';
  const target = targetOf(draft, broker, rating);
  // One round takes as many weeks as there are steady brokers, so this is the day of the same
  // broker's previous turn: with eight of them, 56 days back.
  const before = targetOf(draft, broker, rating, draft.day - 7 * STEADY_BROKERS.length);
  const [price, earlier] = [target, before].map(value => targetText(draft, value));
  const [lifts, lifted] = target > before ? ['raises', 'raised'] : ['lowers', 'lowered'];
  // Compares the printed prices, so a change too small to show counts as none.
  const isSame = price === earlier;
  return {
    title: draft.pick(
      `${broker} reiterates ${rating} on ${name} with ${price} target`,
      isSame
        ? `${name} still rated ${rating} at ${broker}; target stays at ${price}`
        : `${broker} ${lifts} ${name} target to ${price} from ${earlier}, keeps ${rating}`,
    ),
    paragraphs: [
      `${broker} on ${today} reiterated its ${rating} rating on ${fullName} and ${isSame ? `kept its price target at ${price}` : `${lifted} its price target to ${price} from ${earlier}`}.`,
      ...bodyOf(draft, broker, rating, target),
    ],
  };
};
