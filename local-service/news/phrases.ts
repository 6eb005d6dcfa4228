import { Category } from '../../src/core/model/category';
import { HOUR, localTime } from '../market/calendar';
import type { Instrument } from '../market/instruments';
import type { Draft } from './draft';
import { bySign, isYield, type Move } from './moves';
import { analystOf, CHANGING_BROKERS, STEADY_BROKERS } from './names';
import { fullNameOf, nameOf, priceText } from './subjects';
import { capital, listOf, percent, weekday, withoutThe } from './words';

/* How a move is told. Every verb here follows the sign of the change as it is printed. */

export const level = ({ instrument, price }: Move) => priceText(instrument, price);

/** "1.65%" or "4 basis points" */
export const size = ({ instrument, change }: Move) => {
  if (!isYield(instrument)) return percent(change, 2);
  return `${Math.abs(change)} basis point${Math.abs(change) === 1 ? '' : 's'}`;
};

type Verb = readonly [present: string, past: string];

const verbs = (text: string) => text.split(', ').map(pair => pair.split('/') as unknown as Verb);

/** For slight, usual and large moves. */
const UP = [
  verbs('edges up/edged up, inches up/inched up, ticks up/ticked up'),
  verbs('rises/rose, gains/gained, climbs/climbed, advances/advanced'),
  verbs('jumps/jumped, climbs/climbed, surges/surged'),
];
const DOWN = [
  verbs('edges down/edged down, slips/slipped, eases/eased, dips/dipped'),
  verbs('falls/fell, loses/lost, declines/declined, retreats/retreated'),
  verbs('drops/dropped, slides/slid, sinks/sank'),
];

const verbOf = (draft: Draft, { instrument, change }: Move) => {
  const [slight, large] = isYield(instrument) ? [2, 10] : [0.35, 3.5];
  const strength = Number(Math.abs(change) >= slight) + Number(Math.abs(change) >= large);
  return draft.vary(...(change > 0 ? UP : DOWN)[strength]);
};

/** "rises 1.65%" */
export const rises = (draft: Draft, move: Move) =>
  move.change ? `${verbOf(draft, move)[0]} ${size(move)}` : 'holds steady';

/** "rises 1.65% to 6,521.59" */
export const risesTo = (draft: Draft, move: Move) =>
  `${rises(draft, move)} ${move.change ? 'to' : 'at'} ${level(move)}`;

/** "rose 1.65%" */
export const rose = (draft: Draft, move: Move) =>
  move.change ? `${verbOf(draft, move)[1]} ${size(move)}` : 'was unchanged';

/** "rose 1.65% to 6,521.59" */
export const roseTo = (draft: Draft, move: Move) =>
  `${rose(draft, move)} ${move.change ? 'to' : 'at'} ${level(move)}`;

/** "up 1.65%" */
export const upBy = (move: Move) =>
  bySign(move.change, `up ${size(move)}`, `down ${size(move)}`, 'unchanged');

/** "S&P 500": for a headline. */
export const tag = ({ instrument }: Move) => withoutThe(nameOf(instrument));

/** "the S&P 500 rose 1.65% to 6,521.59" */
export const clause = (draft: Draft, move: Move) =>
  `${fullNameOf(move.instrument)} ${roseTo(draft, move)}`;

/** One sentence on several moves. */
export const clauses = (draft: Draft, moves: readonly Move[]) =>
  listOf(moves.map(move => clause(draft, move)));

/** "on Tuesday afternoon" while the session runs, later the day on which it ended. */
export const when = ({ time: now }: Draft, move: Move) => {
  if (!move.isLive) return `on ${weekday(move.day)}`;
  const { day, time } = localTime(now);
  const hour = time / HOUR;
  if (hour < 6) return `early on ${weekday(day)}`;
  return `on ${weekday(day)} ${hour < 12 ? 'morning' : hour < 17 ? 'afternoon' : 'evening'}`;
};

/** "higher", "lower" or "mixed" */
export const toneOf = (moves: readonly Move[]) => {
  if (moves.every(({ change }) => change > 0)) return 'higher';
  return moves.every(({ change }) => change < 0) ? 'lower' : 'mixed';
};

/** What a sentence calls it that has just been named. */
const kindOf = (instrument: Instrument) => {
  const kinds: Partial<Record<Category, string>> = {
    [Category.BONDS]: 'the yield',
    [Category.EQUITY]: 'the stock',
    [Category.ETF]: 'the fund',
    [Category.FUTURES]: 'the contract',
    [Category.INDEX]: 'the index',
  };
  return kinds[instrument.category] ?? nameOf(instrument);
};

/** Where an instrument that has just been named stands over the week and the month. */
export const longerView = (draft: Draft, instrument = draft.instruments[0]) => {
  const name = kindOf(instrument);
  const [week, month] = (['week', 'month'] as const).map(horizon =>
    draft.move(instrument, horizon),
  );
  const isAgainst = week.change * month.change < 0;
  return draft.pick(
    `${capital(name)} is ${upBy(week)} for the week ${isAgainst ? 'but' : 'and'} ${upBy(month)} from a month ago.`,
    `Over the past month ${name} is ${upBy(month)}; for the week it is ${upBy(week)}.`,
    `That leaves ${name} ${upBy(week)} on the week ${isAgainst ? 'but' : 'and'} ${upBy(month)} over one month.`,
  );
};

/** The last sentence of a company story. */
export const shareLine = (draft: Draft) => {
  const move = draft.move();
  if (move.isLive) {
    return draft.pick(
      `The stock was ${upBy(move)} at ${level(move)} ${when(draft, move)}.`,
      `Shares of ${nameOf(move.instrument)} last traded at ${level(move)}, ${upBy(move)} on the day.`,
    );
  }
  return draft.pick(
    `The stock closed at ${level(move)} ${when(draft, move)}, ${upBy(move)}.`,
    `Shares of ${nameOf(move.instrument)} ended ${weekday(move.day)}'s session ${upBy(move)} at ${level(move)}.`,
  );
};

const BROKERS = [...STEADY_BROKERS, ...CHANGING_BROKERS];
/** Each broker's people have their own way to begin, so that no two say the same. */
const OPENINGS = [
  'In short',
  'Put simply',
  'On balance',
  'As things stand',
  'For the time being',
  'All in all',
  'Frankly',
  'At this stage',
  'All told',
  'Broadly speaking',
  'To be clear',
  'To be fair',
  'As we keep telling clients',
  'Leaving the headlines aside',
  'Noise aside',
  'Going by what we hear',
  'In the end',
  'Once again',
  'Without overstating it',
];

/** A remark, given without its full stop, from somebody at a broker. */
export const quoted = (draft: Draft, remark: string, role: string) => {
  const broker = draft.pick(...BROKERS);
  const person = analystOf(broker, role);
  const opening = OPENINGS[BROKERS.indexOf(broker)];
  const words = `${opening}, ${remark[0].toLowerCase()}${remark.slice(1)}`;
  return draft.pick(
    `"${words}," said ${person}, ${role} at ${broker}.`,
    `"${words}," ${person}, ${role} at ${broker}, wrote in a note to clients.`,
  );
};
