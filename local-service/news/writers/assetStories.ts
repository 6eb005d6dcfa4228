/*
 * Writes the stories about bonds, commodities, currencies and crypto, and those about a country's
 * markets as a whole. A table holds phrases for each class of asset; an instrument's category and
 * ticker choose the row, and the sign of its move chooses between the reasons for a rise and for a
 * fall. The first instrument of the draft leads the story and the others follow, so their order
 * matters.
 */
import { Category } from '../../../src/core/model/category';
import type { Instrument } from '../../market/instruments';
import type { Draft } from '../draft';
import { bySign, type Move } from '../moves';
import {
  clause,
  clauses,
  level,
  longerView,
  quoted,
  rises,
  risesTo,
  roseTo,
  tag,
  upBy,
  when,
} from '../phrases';
import type { Writer } from '../publication';
import { nameOf, priceText } from '../subjects';
import { capital } from '../words';

/**
 * The wording for one class of asset. The role is the job title under which an expert is quoted. A
 * price that stood still uses neither list of reasons.
 */
interface Field {
  role: string;
  /** What is said to lie behind a rise and a fall; each goes on after "as". */
  up: string[];
  down: string[];
  /** True whichever way the price went. */
  remarks: string[];
}

/**
 * Each list arrives as one string with its phrases parted by "|", so no phrase may contain that
 * sign. Reasons start in lower case and have no full stop because they end up inside a sentence.
 */
const field = (role: string, up: string, down: string, remarks: string): Field => ({
  role,
  up: up.split('|'),
  down: down.split('|'),
  remarks: remarks.split('|'),
});

/**
 * For bonds, up means a rising yield, not a rising price: "investors seek safety" stands under the
 * falls, as buying bonds pushes yields down. A reason added on the wrong side would contradict the
 * headline.
 */
const FIELDS = {
  bonds: field(
    'rates strategist',
    'traders trim bets on rate cuts|dealers make room for new supply|inflation worries return|investors move out of safe assets',
    'investors seek safety|traders add to bets on rate cuts|pension funds buy longer bonds|inflation worries fade',
    'The bond market is taking its cue from one data release at a time|Supply matters more for long bonds than it has in years|We expect yields to stay in their range until the central bank gives a clearer signal|Investors are being paid to wait, and many are content to do so',
  ),
  energy: field(
    'energy analyst',
    'traders weigh supply risks|stockpiles look tighter|demand forecasts improve|funds cover short positions',
    'supply worries ease|stockpiles look ample|demand forecasts soften|funds cut long positions',
    'Inventories will decide where this market goes next|There is little spare capacity, so small surprises move prices a long way|Producers are hedging into every rally|The weather is as important as the economy at this time of year',
  ),
  metals: field(
    'metals analyst',
    'physical demand firms|funds add to positions|buyers in Asia return|warehouse stocks shrink',
    'physical demand cools|funds take profits|buyers in Asia hold back|warehouse stocks build',
    'New mine supply is slow to arrive, whatever the price does|Investment flows are setting the price at the margin|Buyers are patient and step in only on setbacks|Interest rates remain the thing to watch for metals',
  ),
  crops: field(
    'agricultural analyst',
    'dry weather threatens crops|export demand picks up|growers hold back sales|harvest estimates shrink',
    'crop weather improves|export demand slows|growers step up sales|harvest estimates grow',
    'This is a weather market, and forecasts change by the day|Importers are buying hand to mouth|The next crop report will settle the argument about yields|Freight costs are deciding who wins the export business',
  ),
  currencies: field(
    'currency strategist',
    'traders reassess the rate outlook|short positions are unwound|corporate buying picks up|funds adjust their hedges|chart levels draw in buyers',
    'traders reassess the rate outlook|long positions are unwound|corporate selling picks up|funds adjust their hedges|chart levels draw in sellers',
    'Rate differentials are still the main driver of this pair|Positioning is light, so modest flows can move the rate|Options markets suggest that few expect a break from the range|It will take a surprise from a central bank to start a lasting trend',
  ),
  crypto: field(
    'digital assets analyst',
    'fund inflows pick up|short sellers retreat|large holders add to positions|risk appetite returns',
    'fund inflows slow|leveraged bets are unwound|large holders take profits|risk appetite fades',
    'Leverage is amplifying every move in both directions|Long-term holders have barely changed their positions|Liquidity is thinner than the headline volumes suggest|Flows into listed funds remain the best guide to demand|Swings of this size are ordinary for this market',
  ),
};

/**
 * The order of the tests matters. Metals are matched by ticker before the forex test, so a ticker
 * that starts with XAU or XAG gets the metals wording even when its category is forex.
 */
const fieldOf = ({ category, ticker }: Instrument) => {
  if (category === Category.BONDS) return FIELDS.bonds;
  if (category === Category.CRYPTO) return FIELDS.crypto;
  if (/^(XAU|XAG|HG1|LMA)/.test(ticker)) return FIELDS.metals;
  if (category === Category.FOREX) return FIELDS.currencies;
  // CL1 or NG1 gives energy. Whatever has matched no test by now gets the crops wording, even a
  // stock index, so a new class of asset needs its own test ahead of this line.
  return /^(CL|CO|NG|HO|XB)1/.test(ticker) ? FIELDS.energy : FIELDS.crops;
};

/** "traders weigh supply risks" */
const reasonFor = (draft: Draft, { instrument, change }: Move) => {
  // A change of zero has a reason of its own that names no direction: "traders wait for fresh
  // news".
  const { up, down } = fieldOf(instrument);
  return draft.pick(...bySign(change, up, down, ['traders wait for fresh news']));
};

export const expertOn = (draft: Draft, instrument: Instrument) => {
  // Remark and role come from the same row, so the speaker's job suits the subject. The direction
  // of the move plays no part, which is why an instrument is enough here.
  const { remarks, role } = fieldOf(instrument);
  return quoted(draft, draft.pick(...remarks), role);
};

/**
 * The low keeps just the text before its first space, so a unit that follows the number is named
 * once, after the high.
 */
const rangeOf = ({ market, time }: Draft, { instrument }: Move) => {
  const { priced } = market.momentOf(instrument.schedule, time);
  const { low, high } = market.prices.extremesOf(instrument, priced, time);
  return `${priceText(instrument, low).split(' ')[0]} to ${priceText(instrument, high)}`;
};

/** A yield, future, currency pair or Bitcoin, beside others of its kind. */
export const assetStory: Writer = draft => {
  // The draft needs at least one instrument, as main is used throughout; others may be empty.
  const [main, ...others] = draft.instruments.map(instrument => draft.move(instrument));
  // Picked once and kept, so the headline and the first paragraph give the same cause.
  const reason = reasonFor(draft, main);
  const name = capital(tag(main));
  // The fourth headline exists only where there is a second instrument, as slice and map yield
  // nothing from an empty list. The paragraph on related markets drops out in the same case.
  return {
    title: draft.pick(
      `${name} ${risesTo(draft, main)} as ${reason}`,
      `${name} ${risesTo(draft, main)} ${when(draft, main)}`,
      `${name} ${main.isLive ? 'trades' : 'ends'} at ${level(main)}, ${upBy(main)}, as ${reason}`,
      ...others
        .slice(0, 1)
        .map(other => `${name} ${risesTo(draft, main)}; ${tag(other)} ${rises(draft, other)}`),
    ),
    paragraphs: [
      `${capital(nameOf(main.instrument))} ${roseTo(draft, main)} ${when(draft, main)}. The ${main.change ? 'move' : 'pause'} comes as ${reason}, according to ${draft.pick('dealers', 'market participants', 'brokers')}.`,
      `${longerView(draft)} The session's range ${main.isLive ? 'so far is' : 'was'} ${rangeOf(draft, main)}.`,
      expertOn(draft, main.instrument),
      ...(others.length
        ? [`${draft.pick('Elsewhere', 'In related markets')}, ${clauses(draft, others)}.`]
        : []),
    ],
  };
};

/** A country's index, currency and bonds on one day: `country` is "Japan". */
export const countryMarkets =
  (country: string, adjective: string): Writer =>
  draft => {
    // Needs two instruments or more: the second has a place in a headline and is the subject of
    // the expert's quote. The index is not quoted on, since FIELDS has no entry for stocks.
    const [index, second, ...others] = draft.instruments.map(entry => draft.move(entry));
    const way = bySign(index.change, 'higher', 'lower', 'flat');
    const theme = draft.pick('growth', 'interest rates', 'exports', 'company profits', 'inflation');
    return {
      title: draft.pick(
        `${adjective} markets: ${tag(index)} ${rises(draft, index)}, ${tag(second)} at ${level(second)}`,
        `${tag(index)} ${risesTo(draft, index)} as investors weigh the outlook for ${country}`,
        `${adjective} stocks ${way} with ${theme} in focus; ${tag(index)} at ${level(index)}`,
      ),
      paragraphs: [
        `${adjective} stocks were ${way} ${when(draft, index)} as investors weighed the outlook for ${theme}.`,
        `${capital(clause(draft, index))}. ${longerView(draft)}`,
        `${draft.pick('Away from stocks', 'In other markets')}, ${clauses(draft, [second, ...others])}. ${expertOn(draft, second.instrument)}`,
      ],
    };
  };
