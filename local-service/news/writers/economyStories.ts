/*
 * Writes one story a working day about an economy's monthly statistics. The position of the day
 * within the month selects an indicator, and once these have run out, a poll of forecasters. The
 * figures are not stored: they are computed from a seed and a running count of months, so a
 * month's figure comes out the same in its own story and as the earlier value a month later. They
 * are held as whole tenths until printed, which makes comparisons between now, before and forecast
 * exact.
 */
import { MtnTopicsCode as T } from '../../../src/core/model/news/codes';
import { addMonths, partsOf, startOf, workdays } from '../../market/calendar';
import { gauss, hashText, smoothGauss } from '../../market/random';
import type { Draft } from '../draft';
import { bySign } from '../moves';
import { clauses, quoted } from '../phrases';
import type { Topic, Writer } from '../publication';
import { byTickers } from '../subjects';
import { figure, month, percent, weekday } from '../words';

/**
 * The last argument is read by position: inflation, unemployment, growth. Wage growth is set 1.2
 * points above inflation, so 2.8 gives 4.0, while the survey and monthly-change levels are the
 * same for all economies.
 */
const economy = (
  topic: Topic,
  name: string,
  adjective: string,
  tickers: string,
  /** New York's hour at which its figures come out. */
  hour: number,
  [inflation, unemployment, growth]: number[],
) => ({
  topic,
  name,
  adjective,
  instruments: byTickers(tickers),
  hour,
  usual: { inflation, unemployment, growth, wages: inflation + 1.2, survey: 50.5, month: 0.2 },
});

/**
 * Hours are fractions of a New York day: 8.5 is 8:30 a.m. and 21.5 is 9:30 p.m., when it is
 * already the next morning in China.
 */
export const ECONOMIES = [
  economy(T.UNITEDSTATES_USUS, 'the US economy', 'US', 'SPX US10Y US2Y', 8.5, [2.8, 4.3, 2]),
  economy(T.UNITEDKINGDOM_GRBR, 'Britain', 'UK', 'UKX GBPUSD', 2, [3.3, 4.8, 1.2]),
  economy(T.JAPAN_TOKY, 'Japan', 'Japanese', 'NKY USDJPY JP10Y', 19.5, [2.6, 2.6, 0.9]),
  economy(T.GERMANY_DEUT, 'Germany', 'German', 'DAX EURUSD DE10Y', 3, [2.2, 6.2, 0.8]),
  economy(T.CHINA_CHNA, 'China', 'Chinese', 'SHCOMP USDCNY CN10Y', 21.5, [1, 5.2, 4.7]),
  economy(T.AUSTRALIA_SYDN, 'Australia', 'Australian', 'AS30 AUDUSD AU10Y', 20.5, [3, 4.3, 1.9]),
];

/**
 * Derived from the table, so a field added to economy() appears in this type and, if placed under
 * usual, becomes a possible measure.
 */
export type Economy = (typeof ECONOMIES)[number];

/** A rate in percent, the index of a survey, or a change from the month before. */
type Measure = Exclude<keyof Economy['usual'], 'growth'>;

/** One for each working day of a month, in the order in which they come out. */
const INDICATORS: readonly (readonly [name: string, Measure, isBadWhenHigh?: boolean])[] = [
  ['factory activity index', 'survey'],
  ['construction activity index', 'survey'],
  ['services activity index', 'survey'],
  ['car sales', 'month'],
  ['unemployment rate', 'unemployment', true],
  ['wage growth', 'wages'],
  ['small business confidence index', 'survey'],
  ['exports', 'month'],
  ['inflation', 'inflation', true],
  ['core inflation', 'inflation', true],
  ['producer price inflation', 'inflation', true],
  ['retail sales', 'month'],
  ['industrial output', 'month'],
  ['housing starts', 'month'],
  ['imports', 'month'],
  ['consumer confidence index', 'survey'],
  ['factory orders', 'month'],
  ['house prices', 'month'],
  ['bank lending', 'month'],
  ['household spending', 'month'],
];

/**
 * How far a swing of 1 carries a figure from its usual level, in points. A survey at 50.5 with a
 * swing of 1 comes to 52.1. Every measure needs an entry.
 */
const SPREADS = { inflation: 0.25, unemployment: 0.12, wages: 0.3, survey: 1.6, month: 0.6 };

/**
 * Chosen by verdict alone, without regard to the indicator, so each line has to fit all of them.
 * The "same" lines also close the polls.
 */
const REMARKS = {
  better: [
    'The economy is in better shape than the mood suggests',
    'One month does not make a trend, but this is a step in the right direction',
    'This takes some pressure off policymakers',
    'The details are as encouraging as the headline figure',
  ],
  worse: [
    'This is a setback, though not yet a reason to change our forecast',
    'Policymakers will not like what they see here',
    'The figures are noisy, but the risks have grown',
    'We would need a second month like this before we start to worry',
  ],
  same: [
    'There is nothing here to change the view of the central bank',
    'The broad picture of the economy has not changed',
    'We would not read much into a single month',
    'Our forecast for the year stays where it is',
  ],
};

const marketLine = (draft: Draft) => {
  const move = draft.move();
  const moves = draft.instruments.map(entry => draft.move(entry));
  // The sentence names a single day, so instruments whose latest move belongs to another day are
  // left out.
  const ofSession = moves.filter(({ day }) => day === move.day);
  return `In ${weekday(move.day)}'s trading ${clauses(draft, ofSession)}.`;
};

const release = (draft: Draft, { adjective, usual }: Economy, place: number) => {
  const [name, measure, isBadWhenHigh] = INDICATORS[place];
  // Adjective and indicator name together give each series its own course; the market's seed ties
  // it to the simulated market.
  const seed = hashText(adjective + name, draft.market.seed);
  // Figures lag by a month: a story in May reports April and compares it with March.
  const [period, before] = [-1, -2].map(months => addMonths(draft.day, months));
  // In tenths, as they are printed.
  const [now, last] = [period, before].map(day => {
    // A count that runs on across years, so December and the following January are neighbours: 12
    // * 2025 + 12 is 24,312 and 12 * 2026 + 1 is 24,313.
    const count = 12 * partsOf(day).year + partsOf(day).month;
    // Monthly changes are drawn afresh for each month. Levels follow a smooth curve at half a step
    // a month, so that a rate does not jump about from one release to the next.
    const swing = measure === 'month' ? gauss(seed, count) : smoothGauss(seed, count / 2);
    return Math.round(10 * (usual[measure] + SPREADS[measure] * swing));
  });
  // The point from which a move is measured: zero for a monthly change, which is a move already,
  // and the previous figure for a level.
  const start = measure === 'month' ? 0 : last;
  // Economists get the direction right, and the size not always.
  const forecast = start + Math.round((now - start) * draft.pick(0.5, 0.7, 1, 1.4));
  const subject = `${adjective} ${name}`;
  // Goes by the last letter, so "car sales" takes "rise" and "inflation" takes "rises". A singular
  // name ending in s would get the wrong verb.
  const isPlural = name.endsWith('s');
  // Puts tenths into words: 478 becomes 47.8 for a survey and 43 becomes 4.3 percent for a rate.
  // Monthly changes get a noun phrase that fits after "expected" and "after".
  const said = (tenths: number) => {
    if (measure === 'survey') return figure(tenths / 10, 1);
    const size = percent(tenths / 10);
    if (measure !== 'month') return size;
    return bySign(tenths, `a rise of ${size}`, `a fall of ${size}`, 'no change');
  };
  const [rise, fall, hold] = ['rise', 'fall', 'hold'].map(verb => (isPlural ? verb : `${verb}s`));
  // The headline is in the present tense and the body in the past. A monthly change is told by its
  // sign, a level by its difference from the month before.
  const [headline, told] =
    measure === 'month'
      ? [
          now ? `${now > 0 ? rise : fall} ${percent(now / 10)}` : `${hold} steady`,
          `${now ? `${now > 0 ? 'rose' : 'fell'} ${percent(now / 10)}` : 'held steady'} in ${month(period)}, after ${said(last)} in ${month(before)}`,
        ]
      : [
          `${bySign(now - last, `${rise} to`, `${fall} to`, `${hold} at`)} ${said(now)}`,
          now === last
            ? `held at ${said(now)} in ${month(period)}`
            : `${now > last ? 'rose' : 'fell'} to ${said(now)} in ${month(period)} from ${said(last)} in ${month(before)}`,
        ];
  // With 42 before, 45 now and a factor of 0.7, the forecast is 42 + 2 = 44, so the surprise is 1
  // and the rise larger than expected. With 1.4 the forecast is 46 and the rise smaller. If
  // nothing moved, the forecast equals the figure and there is no surprise.
  const surprise = Math.sign(now - forecast);
  // Unemployment that rises further than forecast has surprise and direction both at 1; being bad
  // when high, it turns into a verdict of -1 and a gloomy quote.
  const direction = Math.sign(now - start);
  // Good or bad news only where it has gone further than expected.
  const verdict = surprise === direction ? surprise * (isBadWhenHigh ? -1 : 1) : 0;
  // It names the move: "falls to 47.8, more than expected" would be read of the level.
  const against = surprise
    ? `a ${surprise === direction ? 'larger' : 'smaller'} ${direction > 0 ? 'rise' : 'fall'} than expected`
    : 'as expected';
  const origin = measure === 'survey' ? 'a monthly survey' : 'official figures';
  // The survey threshold is 500 because the figure is still in tenths, so it stands for 50.0.
  return {
    title: `${subject} ${headline} in ${month(period)}${draft.pick('', `, ${against}`)}`,
    paragraphs: [
      `${/(index|rate)$/.test(name) ? 'The ' : ''}${subject} ${told}, ${origin} showed on ${weekday(draft.day)}.`,
      `${surprise ? `Economists had expected ${said(forecast)}` : 'That matched the forecast of economists'}. ${
        {
          survey: `A reading ${now >= 500 ? 'of 50 or more means that conditions are stable or improving' : 'below 50 means that conditions are getting worse'}.`,
          month: 'The figures are adjusted for the season and are often revised.',
          unemployment: 'The rate is adjusted for the season.',
          inflation: 'The rate compares prices with those of a year earlier.',
          wages: 'The rate compares pay with that of a year earlier.',
        }[measure]
      }`,
      quoted(
        draft,
        draft.pick(...bySign(verdict, REMARKS.better, REMARKS.worse, REMARKS.same)),
        'economist',
      ),
      marketLine(draft),
    ],
  };
};

/**
 * Three subjects are enough: a month has at most 23 weekdays, and the indicators take the first
 * 20. The 21st working day polls on growth, the 23rd on unemployment.
 */
const FORECASTS = ['growth', 'inflation', 'unemployment'] as const;

/** For the last days of a long month, when all figures are out. */
const poll = (draft: Draft, { adjective, name, usual }: Economy, place: number) => {
  const word = FORECASTS[place];
  const middle = usual[word] + draft.between(-0.2, 0.2);
  // Four months ahead decides the year: through August the poll is about the current year, from
  // September on about the next.
  const year = partsOf(addMonths(draft.day, 4)).year;
  return {
    title: `Economists see ${adjective} ${word} at ${percent(middle)} in ${year}, ${month(draft.day)} poll shows`,
    paragraphs: [
      `Economists expect ${adjective} ${word} to average ${percent(middle)} in ${year}, according to a poll of ${draft.count(24, 48)} forecasters published on ${weekday(draft.day)}.`,
      `Their estimates ranged from ${percent(middle - 0.4)} to ${percent(middle + 0.5)}. Most named ${draft.pick('trade disputes', 'energy prices', 'the housing market', 'public finances')} as the main risk for ${name}.`,
      quoted(draft, draft.pick(...REMARKS.same), 'economist'),
      marketLine(draft),
    ],
  };
};

/** The figure of the day. */
export const economyStory =
  (subject: Economy): Writer =>
  draft => {
    // Counts working days from the start of the month, beginning at 0, so the first one reports
    // the factory activity index. Place 20 is past the indicators and becomes 0 in the poll's own
    // list.
    const place = workdays.indexAt(draft.day) - workdays.indexAt(startOf('mtd', draft.day) - 1) - 1;
    return place < INDICATORS.length
      ? release(draft, subject, place)
      : poll(draft, subject, place - INDICATORS.length);
  };
