/*
 * Turns a draft about one company into a finished story, a title plus a list of paragraphs. The
 * writers take names, trade words and the latest report from the draft through small shared
 * helpers, then choose wording and sums with the draft's pick, between and count. A value that
 * appears in several places, such as a price, a partner or a quote, is drawn once before the
 * return so that title and body agree. Sums are plain numbers in millions until they are put into
 * words. Several helpers are exported, so that other texts on the same company can use the same
 * facts.
 */
import type { Dividends } from '../../market/dividends';
import { hashText } from '../../market/random';
import type { Draft } from '../draft';
import { bySign } from '../moves';
import { brandOf, lastName, officersOf, RATING_AGENCIES, unlistedRoot } from '../names';
import {
  clause,
  clauses,
  level,
  longerView,
  risesTo,
  roseTo,
  shareLine,
  upBy,
  when,
} from '../phrases';
import type { Writer } from '../publication';
import { reportOf } from '../quarters';
import { byTickers, fullNameOf, nameOf } from '../subjects';
import { tradeOf } from '../trades';
import {
  amount,
  capital,
  date,
  figure,
  inTurn,
  money,
  percent,
  possessive,
  roundAmount,
  sentences,
  weekday,
} from '../words';

/** What nearly every text on a company needs. */
export const factsOf = (draft: Draft) => {
  // The officers and the trade words are spread in last, so a key in either that matched one
  // above, such as name or currency, would replace it.
  const { equity, company } = draft;
  return {
    name: nameOf(equity),
    fullName: fullNameOf(equity),
    currency: company.currency,
    today: weekday(draft.day),
    ...officersOf(equity),
    ...tradeOf(equity.industry),
  };
};

/**
 * Goes by reportedDay, not by the day of the draft. Stories that merely quote the last quarter use
 * this, while the results story asks for the report as of draft.day.
 */
export const knownReport = ({ company, reportedDay }: Draft) => reportOf(company, reportedDay);

/**
 * Reads the same reportedDay as knownReport, so a yearly total and a quarter quoted in one story
 * rest on the same state of reporting.
 */
export const lastFourQuarters = ({ company, reportedDay }: Draft) =>
  company.figures(company.spanOf('LTM', reportedDay));

/** In millions. */
export const marketValue = (draft: Draft) => (draft.move().price * draft.company.shares) / 1e6;

/**
 * Serves as a background paragraph in stories whose news is something else. The growth phrase must
 * read well both before "from a year earlier" and before "on the year".
 */
export const lastResults = (draft: Draft) => {
  const { now, growth } = knownReport(draft);
  return draft.pick(
    `For ${now.name} the company reported revenue of ${now.sales}, ${growth} from a year earlier, and ${now.earnings}.`,
    `Revenue in ${now.name} came to ${now.sales}, ${growth} on the year, with ${now.earnings}.`,
  );
};

/**
 * Writes up the quarter being reported on the day itself. The expectation decides how much is
 * said: without one, both the headline about estimates and the sentence about analysts drop out.
 */
export const results: Writer = draft => {
  const { name, fullName, currency, today } = factsOf(draft);
  const { now, yearAgo, next, growth, outlook } = reportOf(draft.company, draft.day);
  // The estimate is taken as of the day before, so that the figures published today are compared
  // with what was expected ahead of them.
  const hoped = now.expectedOn(draft.day - 1);
  // Counts the gap in steps of half a percent and cuts off the fraction, so small differences read
  // as meeting estimates. Revenue of 1,004 against 1,000 gives 0.8, cut to 0, "meets"; 1,006 gives
  // 1.2, cut to 1, "tops". Without an estimate the gap is 0 and is not used.
  const gap = hoped ? Math.trunc(200 * (now.revenue / hoped - 1)) : 0;
  const quarter = now.label.slice(0, 2);
  // The phrases for earnings and profit may begin with "a ", which cannot stand after
  // "third-quarter". It is therefore stripped, and the first paragraph puts an article back ahead
  // of the ordinal when earnings per share are negative, as in "a third-quarter loss".
  return {
    title: draft.pick(
      `${name} ${quarter} revenue ${growth} at ${now.sales}`,
      `${name} posts ${quarter} ${now.earnings.replace(/^a /, '')} on revenue of ${now.sales}`,
      `${name} reports ${now.ordinal}-quarter ${now.earnings.replace(/^a /, '')}; revenue ${growth}`,
      ...(hoped
        ? [
            `${name} ${quarter} revenue of ${now.sales} ${bySign(gap, 'tops', 'misses', 'meets')} estimates`,
          ]
        : []),
    ),
    paragraphs: [
      `${fullName} on ${today} reported ${now.eps < 0 ? 'a ' : ''}${now.ordinal}-quarter ${now.profit.replace(/^a /, '')}, compared with ${yearAgo.earnings} a year earlier.`,
      sentences(
        `Revenue for the quarter ended ${date(now.end)} was ${now.sales}, ${growth} from ${yearAgo.sales}.`,
        !!hoped &&
          `That was ${bySign(gap, 'above', 'below', 'in line with')} the ${amount(hoped, currency)} that analysts had expected.`,
        `The gross margin was ${percent(now.grossMargin)}.`,
      ),
      `For the ${next.ordinal} quarter the company expects revenue of ${outlook}. Management will discuss the results on a call at 10 a.m. New York time.`,
      shareLine(draft),
    ],
  };
};

/** A quarter's dividend, and how it compares with the one before. */
export const dividendOf = ({ company }: Draft, quarter: number) => {
  // The cast asserts that the company has dividends. Nothing here checks it, so callers must
  // choose a company that pays them.
  const dividends = company.dividends as Dividends;
  // Quarters are consecutive numbers, so the previous dividend is found at one less.
  const [value, before] = [quarter, quarter - 1].map(entry => dividends.amountOf(entry));
  const days = dividends.daysOf(quarter);
  const earlier = money(before, company.currency);
  // With no earlier dividend, change stays falsy and comparison says it is the first. With 0.50
  // before and 0.60 now, change is about 0.10 and the comparison reads "up from". A change of zero
  // therefore covers two cases, an unchanged dividend and a first one, and only comparison tells
  // them apart.
  return {
    value,
    ...days,
    perShare: `${money(value, company.currency)} a share`,
    change: before && value - before,
    comparison: before
      ? bySign(
          value - before,
          `up from ${earlier}`,
          `down from ${earlier}`,
          'unchanged from the previous quarter',
        )
      : 'its first as a listed company',
    terms: `The dividend is payable on ${date(days.paid)} to shareholders of record on ${date(days.record)}. The shares trade without it from ${date(days.ex)}.`,
  };
};

/**
 * The 400 is four quarters times 100 for percent: a quarterly 0.50 on a price of 80 gives 200 /
 * 80, or 2.5 percent. Price and dividend must be in the same currency unit.
 */
const yieldOf = (draft: Draft, dividend: number) =>
  percent((400 * dividend) / draft.move().price, 2);

/**
 * Takes the quarter first and returns the writer for it, so the caller decides which declaration
 * the story is about.
 */
export const dividendNews =
  (quarter: number): Writer =>
  draft => {
    const { name, fullName, today } = factsOf(draft);
    const { value, perShare, change, comparison, terms, paid } = dividendOf(draft, quarter);
    // Any change makes the headline a raise or a cut. The neutral headlines are left for an
    // unchanged dividend and for a first one, where change is falsy too.
    return {
      title: change
        ? `${name} ${change > 0 ? 'raises' : 'cuts'} quarterly dividend to ${perShare}`
        : draft.pick(
            `${name} declares dividend of ${perShare}, payable ${date(paid)}`,
            `${name} to pay quarterly dividend of ${perShare} on ${date(paid)}`,
          ),
      paragraphs: [
        `${fullName} said on ${today} that its board declared a quarterly dividend of ${perShare}, ${comparison}.`,
        terms,
        `${shareLine(draft)} At that price the dividend yields ${yieldOf(draft, value)} a year.`,
      ],
    };
  };

/** For a company that pays one. */
export const dividendProfile: Writer = draft => {
  const { name, fullName, currency } = factsOf(draft);
  const { company, day, market, time } = draft;
  // Looks for the latest dividend up to the listed market's own day at the draft's time, which
  // need not be draft.day.
  const quarter = (company.dividends as Dividends).lastUpTo(market.momentOf('listed', time).day);
  const { value, perShare, ex, paid } = dividendOf(draft, quarter);
  const rate = yieldOf(draft, value);
  // The Treasury yield is there for comparison with the dividend yield. Its level is printed as it
  // stands, since for this instrument the level is the yield.
  const [bond] = byTickers('US10Y').map(instrument => draft.move(instrument));
  // A payment dated today counts as made, because only a later date reads "is due". The yearly
  // cost is in millions: 0.50 a quarter on 200 million shares is 4 * 0.50 * 200,000,000 / 1e6, or
  // 400.
  return {
    title: draft.pick(
      `Dividend watch: ${name} yields ${rate} at ${level(draft.move())}`,
      `${possessive(name)} quarterly dividend of ${perShare} gives a yield of ${rate}`,
      `${name} pays shareholders ${money(4 * value, currency)} a year at its latest dividend, a yield of ${rate}`,
    ),
    paragraphs: [
      `${fullName} offers a dividend yield of ${rate}, based on its latest quarterly payout of ${perShare} and a share price of ${level(draft.move())}. The 10-year Treasury yields ${level(bond)}.`,
      `The shares last went ex-dividend on ${date(ex)}, and payment ${paid > day ? 'is due' : 'was made'} on ${date(paid)}. At this rate the dividend costs the company ${amount((4 * value * company.shares) / 1e6, currency)} a year.`,
      lastResults(draft),
    ],
  };
};

export const buyback: Writer = draft => {
  const { name, fullName, currency, today, finance, business, customers } = factsOf(draft);
  const { now } = knownReport(draft);
  const worth = marketValue(draft);
  // Between 0.6 and 2.5 percent of market value, rounded to two significant digits. For a company
  // worth 100,000 million, a draw of 0.0123 gives 1,230, which toPrecision writes as "1.2e+3";
  // Number turns that back into 1,200.
  const millions = Number((worth * draft.between(0.006, 0.025)).toPrecision(2));
  const sum = roundAmount(millions, currency);
  const remark = draft.pick(
    `Our balance sheet lets ${name} invest in ${business} and return capital at the same time`,
    `We regard shares of ${name} as a sound use of its cash`,
    `The program reflects the confidence of the board in our plans for ${name}`,
    `${name} will not spend less on ${business} because of this program`,
    `Nothing that ${name} has promised to ${customers} will have to wait`,
    `We will buy with patience, and ${name} keeps the cash that it needs for a bad year`,
  );
  // The share of market value is worked out from the rounded sum, so it agrees with the amount
  // printed beside it: 1,200 of 100,000 is 1.2 percent.
  return {
    title: draft.pick(
      `${name} to buy back up to ${sum} of its shares`,
      `${name} board approves ${sum} share buyback`,
      `${name} adds ${sum} to its repurchase program`,
    ),
    paragraphs: [
      `${fullName} said on ${today} that its board authorized the repurchase of up to ${sum} of its stock, about ${percent((100 * millions) / worth)} of its market value.`,
      `The shares will be bought ${draft.pick('in the open market', 'in the open market and in private transactions')} over the next ${draft.pick('12', '18', '24')} months, and the program can be suspended at any time. In ${now.name} the company spent ${amount(now.stockRepurchased, currency)} on its own shares.`,
      `"${remark}," Chief Financial Officer ${finance} said.`,
      shareLine(draft),
    ],
  };
};

/** A company that is not listed, in the subject's own industry. */
const rivalOf = (draft: Draft) =>
  `${unlistedRoot(draft.count(0, 9999))} ${draft.pick(...draft.equity.industry.words)}`;

export const takeover: Writer = draft => {
  const { name, fullName, currency, today, chief, business, customers } = factsOf(draft);
  // Drawn once and kept, because the same name has to appear in the title, the text and the quote.
  const target = rivalOf(draft);
  // The price is 1 to 6 percent of the buyer's last reported quarterly revenue, which keeps the
  // deal small beside the buyer. The target's own yearly revenue is then derived backwards by
  // dividing the price by 1.5 to 4: a price of 300 divided by 3 gives sales of 100.
  const millions = knownReport(draft).now.revenue * draft.between(0.01, 0.06);
  const sum = roundAmount(millions, currency);
  return {
    title: draft.pick(
      `${name} to acquire ${target} for ${sum}`,
      `${name} agrees to buy ${target} in ${sum} deal`,
      `${target} to be sold to ${name} for ${sum}`,
      `${name} expands in ${business} with purchase of ${target}`,
    ),
    paragraphs: [
      `${fullName} said on ${today} that it agreed to acquire privately held ${target} for ${sum} in cash, adding to its business in ${business}.`,
      `${target} had revenue of about ${roundAmount(millions / draft.between(1.5, 4), currency)} last year. The deal needs the approval of regulators and is expected to close within ${draft.pick('three', 'four', 'six')} months.`,
      `"${draft.pick(`${target} brings us people and skills that would take years to build`, `Together ${name} and ${target} can offer ${customers} more than either could alone`, `Focused acquisitions like that of ${target} have served us well`)}," Chief Executive ${chief} said.`,
      shareLine(draft),
    ],
  };
};

/** What a company might launch, for a story or for its own release. */
export const launchOf = (draft: Draft) => {
  const { products, customers, business } = factsOf(draft);
  // The brand follows from the company and the day alone, without a draw. Two texts on the same
  // company and day therefore name the same brand, even if their picks differ.
  const brand = brandOf(hashText(draft.equity.ULX) + draft.day);
  return {
    brand,
    product: draft.pick(...products),
    timing: `It will be introduced ${draft.pick('in stages over the coming months', 'in its home market first and abroad next year', 'from next quarter')}, after ${draft.pick('a year of trials', 'two years of preparation', 'a pilot that ended last month')}.`,
    remark: draft.pick(
      `We shaped ${brand} around what ${customers} have been asking us for`,
      `${brand} builds on everything we have learned in ${business}`,
      `We expect ${brand} to matter to our business for many years`,
    ),
  };
};

export const launch: Writer = draft => {
  const { name, fullName, today, chief } = factsOf(draft);
  // One call supplies all four parts. A second call could pick another product or remark, and the
  // remark may already contain the brand.
  const { brand, product, timing, remark } = launchOf(draft);
  return {
    title: `${name} ${draft.pick('unveils', 'launches', 'introduces')} ${brand}, ${product}`,
    paragraphs: [
      `${fullName} on ${today} presented ${brand}, ${product}. ${timing}`,
      `"${remark}," Chief Executive ${chief} said. The company did not say how much it expects ${brand} to add to sales.`,
      lastResults(draft),
      shareLine(draft),
    ],
  };
};

/** A partner that is not listed, and the length of the agreement with it. */
export const agreementOf = (draft: Draft) => ({
  partner: `${unlistedRoot(draft.count(0, 9999))} ${draft.pick('Group', 'Holdings', 'International', 'Enterprises')}`,
  term: `${draft.pick('three', 'four', 'five', 'seven')}-year`,
});

export const agreement: Writer = draft => {
  const { name, fullName, currency, today, business, chief } = factsOf(draft);
  // Partner and term come from draws, so they are taken once and reused in title, body and quote.
  const { partner, term } = agreementOf(draft);
  // Between 0.5 and 4 percent of the last reported quarter's revenue. The text spreads this sum
  // over the whole term and says that the outlook is unchanged, so it has to stay small.
  const sum = roundAmount(knownReport(draft).now.revenue * draft.between(0.005, 0.04), currency);
  return {
    title: draft.pick(
      `${name} signs ${term} agreement with ${partner}`,
      `${name} wins ${sum} contract from ${partner}`,
      `${name} and ${partner} strike ${sum} deal in ${business}`,
    ),
    paragraphs: [
      `${fullName} said on ${today} that it signed a ${term} agreement in ${business} with privately held ${partner}. It is worth about ${sum} over its term.`,
      `"${draft.pick(`An agreement of this length lets ${partner} and us plan ahead`, `${partner} looked at the whole market before it chose us`, `We see room to do more with ${partner} over time`)}," Chief Executive ${chief} said. The company left its outlook unchanged.`,
      lastResults(draft),
      shareLine(draft),
    ],
  };
};

/** An officer speaks in public. */
export const appearance: Writer = draft => {
  const { name, fullName, today, chief, finance, business, customers, costs, risk } =
    factsOf(draft);
  // The number handed to inTurn rises by one every seven days: days 700 to 706 give 100 and day
  // 707 gives 101. Within such a span a company keeps to one subject. Each row holds together
  // office, speaker, claim and quote, so that the words suit the officer who says them.
  const [office, person, claim, remark] = inTurn(
    [
      [
        'Chief Executive',
        chief,
        `sees room to grow in ${business}`,
        `We have reached only a small part of the ${customers} that ${name} could serve`,
      ],
      [
        'Chief Financial Officer',
        finance,
        `aims to keep a lid on ${costs}`,
        `Every budget at ${name} has to earn its place again each year`,
      ],
      [
        'Chief Executive',
        chief,
        `is prepared for ${risk}`,
        `We plan for several outcomes, and ${name} can change course within a quarter`,
      ],
      [
        'Chief Financial Officer',
        finance,
        'will put investment before deals',
        `The best returns that ${name} can find are in its own business, above all in ${business}`,
      ],
      [
        'Chief Executive',
        chief,
        `wants closer ties with ${customers}`,
        `The longer ${name} works with somebody, the more useful it becomes to them`,
      ],
    ],
    Math.floor(draft.day / 7),
  );
  const place = draft.pick('at an investor conference', 'at an industry event', 'in an interview');
  // The claim is a verb phrase that follows the company's name in both the title and the first
  // paragraph. Any office other than "Chief Executive" is shortened to CFO, so a row for a third
  // office would need a change here.
  return {
    title: `${name} ${claim}, ${office === 'Chief Executive' ? 'CEO' : 'CFO'} says`,
    paragraphs: [
      `${fullName} ${claim}, ${office} ${person} said ${place} on ${today}.`,
      `"${remark}," ${lastName(person)} said, without giving new financial targets.`,
      lastResults(draft),
      shareLine(draft),
    ],
  };
};

/**
 * Grades for companies that are not making a loss; the one for a loss stands apart in
 * creditRating.
 */
const GRADES = ['AA-', 'A+', 'A', 'A-', 'BBB+', 'BBB'];

export const creditRating: Writer = draft => {
  const { name, fullName, currency, today, business, risk } = factsOf(draft);
  const { now } = knownReport(draft);
  const agency = draft.pick(...RATING_AGENCIES);
  // A negative quarter gives B+, below the whole list. Otherwise the grade depends on the company
  // alone, so its stories on different days repeat the same one, as befits a rating that is being
  // affirmed.
  const grade = now.eps < 0 ? 'B+' : inTurn(GRADES, hashText(draft.equity.ULX));
  // Repeating "stable" weights the draw: it fills four of the six places.
  const outlook = draft.pick('stable', 'stable', 'stable', 'stable', 'positive', 'negative');
  // Keyed by the outlook just picked. A further outlook needs its own sentence here.
  const prospect = {
    stable: 'It does not expect to change the rating in the next two years.',
    positive: 'An upgrade could follow if the company reduces its debt.',
    negative: 'A downgrade could follow if the company takes on more debt.',
  }[outlook];
  // Lease liabilities are added to borrowings, both the current and the long-term part, which is
  // why the text says "leases included".
  const debt = now.shortDebt + now.currentDebt + now.longDebt + now.currentLeases + now.longLeases;
  return {
    title: draft.pick(
      `${agency} affirms ${name} at ${grade}, outlook ${outlook}`,
      `${name} keeps ${grade} credit rating at ${agency}; outlook ${outlook}`,
    ),
    paragraphs: [
      `${agency} on ${today} affirmed its ${grade} long-term credit rating on ${fullName}, with a ${outlook} outlook.`,
      `The agency pointed to the company's position in ${business} and named ${risk} as the main risk. ${prospect}`,
      `At the end of ${now.name} ${name} had ${amount(debt, currency)} of debt, leases included, and ${amount(now.cash + now.shortInvestments, currency)} in cash and short-term investments.`,
      shareLine(draft),
    ],
  };
};

/** The stock's day, beside the others that the story names. */
export const shareMove: Writer = draft => {
  const { name, fullName, currency } = factsOf(draft);
  // The first instrument must be the company itself; the rest are treated as its peers, and there
  // may be none.
  const [move, ...peers] = draft.instruments.map(instrument => draft.move(instrument));
  const [index] = byTickers('SPX').map(instrument => draft.move(instrument));
  const worth = amount(marketValue(draft), currency);
  // Net income is in millions, like the market value it divides: 50,000 over 2,500 gives a
  // multiple of 20. After a loss or at zero the multiple would mean nothing, so that clause is
  // left out.
  const trailing = lastFourQuarters(draft).netIncome;
  // The index is mentioned when its move is of the same day as the stock's. If there are no peers
  // either, the last paragraph comes out empty and the line about no comment takes its place.
  return {
    title: draft.pick(
      `${name} ${risesTo(draft, move)} ${when(draft, move)}`,
      `${name} shares ${upBy(move)} at ${level(move)}, ${upBy(draft.move(undefined, 'month'))} over a month`,
      `${name} stock ${risesTo(draft, move)}, valuing the company at ${worth}`,
    ),
    paragraphs: [
      `${fullName} ${roseTo(draft, move)} ${when(draft, move)}. ${longerView(draft)}`,
      `The company is valued at ${worth}${trailing > 0 ? `, or ${figure(marketValue(draft) / trailing, 1)} times its earnings of the last four quarters` : ''}. ${lastResults(draft)}`,
      sentences(
        peers.length > 0 && `Among its peers, ${clauses(draft, peers)}.`,
        index.day === move.day && `${capital(clause(draft, index))}.`,
      ) || `${name} has not commented on the move.`,
    ],
  };
};
