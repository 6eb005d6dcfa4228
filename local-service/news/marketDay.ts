/*
 * Lays out one day of newswire stories, from the timed market reports to flotations and
 * bankruptcies. layOutMarkets chooses a timetable by the kind of day and turns each row into a
 * story. It then adds Bitcoin and, on working days, hands the same Layout to layOutWorkday.
 * Nothing is returned: the plans pile up in the Layout. Since its after method mixes the number of
 * plans so far into each time, adding, removing or reordering stories also shifts the minutes of
 * those that follow.
 */
import { MtnTopicsCode as T } from '../../src/core/model/news/codes';
import { weekdayOf } from '../market/calendar';
import type { Instrument } from '../market/instruments';
import type { Layout } from './layout';
import type { Topic, Writer } from './publication';
import { byTickers, largestOf } from './subjects';
import { inTurn } from './words';
import { assetStory, countryMarkets } from './writers/assetStories';
import { ECONOMIES, economyStory } from './writers/economyStories';
import {
  extendedHours,
  groupPreview,
  groupReport,
  groupReview,
  overnight,
  sectorReport,
  wallStreet,
} from './writers/marketReports';
import { bankruptcy, flotation } from './writers/unlistedStories';

const group = (name: string, tickers: string, ...topics: Topic[]) => ({
  name,
  instruments: byTickers(tickers),
  topics,
});

/**
 * Derived from group, so that the object largeCaps builds by hand must have the same fields as the
 * fixed groups.
 */
type Group = ReturnType<typeof group>;

const US = group('US stocks', 'SPX NDX DJI', T.MSUSA_GMUS, T.MSEQUITIES_EQUI);
const EUROPE = group('European stocks', 'DAX UKX CAC FTSEMIB IBEX', T.MSEUROPE_GMEU);
const LONDON = group('stocks in London, Zurich and Amsterdam', 'UKX SMI AEX', T.MSEUROPE_GMEU);
const ASIA = group('Asian stocks', 'NKY HSI SHCOMP KOSPI AS30', T.MSASIA_GMAS, T.TOPNEWS_TOPN);
const EMERGING_ASIA = group(
  'emerging Asian markets',
  'SENSEX TWSE JCI SHSZ300',
  T.MSASIA_GMAS,
  T.MSEQUITIES_EQUI,
);
const AMERICAS = group('Canadian and Latin American stocks', 'SPTSX IBOV MEXBOL', T.MSCANADA_GMCA);
const MIDDLE_EAST = group('Middle East stocks', 'TA125 XU100', T.MSMIDDLEEAST_GMME);
const INDEX_FUNDS = group('US index funds', 'TSPX TNDX TR2K', T.MSETF_SETF, T.MSUSA_GMUS);
const INDUSTRY_FUNDS = group('industry funds', 'QSEM QBIO QRBK QHOM QGLD', T.MSETF_SETF);
const DEFENSIVE_FUNDS = group('defensive sector funds', 'NUT NCS NHC NRE', T.MSETF_SETF);
/**
 * The names are empty because each row that uses these groups has a writer that ignores the name.
 */
const NIGHT = ['XAUUSD CL1 EURUSD BTCUSD', 'CO1 USDJPY HG1 XAGUSD', 'EURUSD XAUUSD NG1 GBPUSD'].map(
  tickers => group('', tickers, T.TOPNEWS_TOPN),
);
const [LARGE_CAPS] = byTickers('TMEG');

/**
 * A report row calls its writer with the group's name alone, so the period is bound here
 * beforehand.
 */
const month = (name: string) => groupReview(name, 'month');
const week = (name: string) => groupReview(name, 'week');

/** New York's hour, what is written, on what, and with which topics besides the group's. */
type Report = readonly [hour: number, (name: string) => Writer, Group, ...Topic[]];

/** Some of a list, and the next ones at the next turn. */
const someOf = <Entry>(list: readonly Entry[], count: number, turn: number) =>
  list.slice(0, count).map((_, place) => inTurn(list, count * turn + place));

/**
 * Built anew for each day, since the large companies depend on the day's ranking and on the turn.
 */
const workdayReports = ({ day, turn }: Layout): Report[] => {
  // The filter runs before the choice, so that unlisted companies do not use up any of the four
  // places. An offset moves the choice by four places per step: at turn 10 the morning row starts
  // at place 40 and the evening row, with offset 5, at place 60. The evening's places are thus
  // those of the morning five working days later.
  const largeCaps = (offset: number): Group => ({
    name: 'large US stocks',
    instruments: someOf(
      largestOf(LARGE_CAPS, 40, day).filter(({ schedule }) => schedule === 'listed'),
      4,
      turn + offset,
    ),
    topics: [T.MSEQUITIES_EQUI, T.MSUSA_GMUS],
  });
  // Hours are decimal and after adds up to fifteen minutes: 9.7 becomes 9:42, so that story falls
  // between 9:42 and 9:57, once New York has opened at 9:30. Likewise 16.1 becomes 16:06, past the
  // regular close at 16:00. Rounding these hours down would put the reports before the events they
  // follow.
  return [
    [0, () => overnight, NIGHT[0]],
    [1, month, ASIA],
    [2, month, EUROPE],
    [3, groupPreview, ASIA],
    [4, groupPreview, EUROPE],
    [5, () => overnight, NIGHT[1]],
    [6, groupPreview, US, T.MSPREMARKETMINI_BTBR],
    [7, extendedHours, largeCaps(0), T.MSPREMARKETMINI_BTBR],
    [8.5, extendedHours, INDEX_FUNDS, T.MSPREMARKETDETAILED_PMMS],
    [9.7, () => wallStreet, US],
    [10.3, groupReport, EUROPE],
    [11, groupReport, EMERGING_ASIA],
    [12, () => wallStreet, US, T.MSMIDDAYDETAILED_TCHBO],
    [13, groupReport, DEFENSIVE_FUNDS, T.MSMIDDAYMINI_ITMS],
    [14, groupReport, LONDON],
    [15.1, () => wallStreet, US],
    [16.1, () => wallStreet, US, T.MSCLOSINGDETAILED_AHMS, T.TOPNEWS_TOPN],
    [16.6, groupReport, EUROPE],
    [17, groupReport, ASIA],
    [18, extendedHours, largeCaps(5), T.AFTERHOURS_AFTRH],
    [19, groupReport, AMERICAS],
    [20, groupReport, INDUSTRY_FUNDS, T.MSCLOSINGMINI_ITML],
    [21, groupReport, MIDDLE_EAST],
    [22, month, US],
    [23, () => overnight, NIGHT[2]],
  ];
};

const SATURDAY_REPORTS: Report[] = [
  [8, week, US],
  [10, week, EUROPE],
  [12, week, ASIA],
  [15, week, INDUSTRY_FUNDS],
];
const SUNDAY_REPORTS: Report[] = [
  [9, week, AMERICAS],
  [12, week, EMERGING_ASIA],
  [15, month, DEFENSIVE_FUNDS],
  [19, () => overnight, NIGHT[2]],
];
/**
 * For days off from Monday to Friday; a weekend day has its own list.
 */
const HOLIDAY_REPORTS: Report[] = [
  [8, month, INDEX_FUNDS],
  [11, month, LONDON],
  [14, month, EMERGING_ASIA],
];

/** Topic, hours, and the instruments that take turns as the subject, each with its neighbours. */
const ASSETS: readonly (readonly [Topic, number[], string[]])[] = [
  [T.BONDS_BOND, [10, 16.4], ['US10Y US2Y US30Y', 'US2Y US5Y US10Y', 'US30Y US10Y']],
  [T.BONDS_BOND, [12.5], ['DE10Y FR10Y IT10Y', 'JP10Y AU10Y', 'IT10Y DE10Y', 'FR10Y DE10Y']],
  [T.COMMODITIES_COMM, [6.5, 14.5], ['CL1 CO1 XB1', 'NG1 HO1', 'CO1 CL1 HO1']],
  [T.COMMODITIES_COMM, [4.5, 13.5], ['XAUUSD XAGUSD', 'HG1 LMAHDS03', 'XAGUSD XAUUSD HG1']],
  [T.COMMODITIES_COMM, [11.5], ['W1 C1 S1', 'SB1 CT1', 'C1 W1 S1', 'CT1 SB1', 'S1 C1']],
  [
    T.FOREX_FORE,
    [3.5, 9, 15.5],
    ['EURUSD GBPUSD USDCHF', 'USDJPY USDCNY', 'GBPUSD EURUSD', 'AUDUSD NZDUSD'],
  ],
  [T.FOREX_FORE, [12.2], ['USDCAD USDMXN', 'USDCHF EURUSD', 'USDMXN USDCAD', 'USDINR USDCNY']],
];
const BITCOIN = byTickers('BTCUSD');

/** A topic's two reports of the day, each from a fund and some of its companies. */
const SECTORS: readonly (readonly [Topic, ...(readonly [name: string, fund: string])[]])[] = [
  [T.CONSUMERGOODS_CNGD, ['consumer staples stocks', 'NCS'], ['homebuilders', 'QHOM']],
  [T.CONSUMERSERVICES_CNSR, ['retail stocks', 'QRTL'], ['consumer discretionary stocks', 'NCD']],
  [T.FINANCIALS_FINL, ['regional banks', 'QRBK'], ['financial stocks', 'NFI']],
  [T.OILANDGAS_OILG, ['oil producers', 'QXOP'], ['energy stocks', 'NEN']],
  [T.TECHNOLOGY_TNGY, ['chip stocks', 'QSEM'], ['technology stocks', 'NTE']],
];

/**
 * For stories on companies that are not listed, which have no instrument to refer to.
 */
const NONE: readonly Instrument[] = [];

const layOutWorkday = (layout: Layout) => {
  const { day, turn } = layout;
  // Each topic moves through its subjects by as many places as it has hours. With two hours and
  // three subjects, turn 10 gives places 20 and 21, hence the third subject and then the first;
  // the next working day goes on with the second. No row has more hours than subjects, so none
  // repeats a subject within a day.
  for (const [topic, hours, subjects] of ASSETS) {
    hours.forEach((hour, place) => {
      const instruments = byTickers(inTurn(subjects, hours.length * turn + place));
      layout.story(layout.after(hour, 25), assetStory, instruments, [topic]);
    });
  }
  for (const [topic, ...sectors] of SECTORS) {
    sectors.forEach(([name, ticker], place) => {
      const [fund] = byTickers(ticker);
      // Three of the fund's twelve largest, moving on by three each working day: at turn 5 these
      // are places 15 to 17, which in a full list of twelve are the fourth to the sixth. A list of
      // fewer than three yields each entry once rather than repeating any.
      const stocks = someOf(largestOf(fund, 12, day), 3, turn);
      // The first sector is reported from 11:00 to 11:45, the second from 16:12 to 16:57, after
      // the regular close.
      const time = layout.after(place ? 16.2 : 11, 45);
      layout.story(time, sectorReport(name), [fund, ...stocks], [topic, T.ETFS_ETFS]);
    });
  }
  for (const economy of ECONOMIES) {
    const { topic, name, adjective, instruments, hour } = economy;
    const topics = [topic, T.ECONOMICBRIEFS_ECON];
    // The economy story keeps within five minutes of its hour, whereas the one on the country's
    // markets may come at any time from 13:00 to 15:30.
    layout.story(layout.after(hour, 5), economyStory(economy), instruments, topics);
    layout.story(layout.after(13, 150), countryMarkets(name, adjective), instruments, [topic]);
  }
  // Flotations and the bankruptcy below share one numbering, four to a working day. Turn 10 gives
  // 40, 41 and 42 here and 43 to the bankruptcy, and the next turn starts at 44, so no number
  // serves twice. A fourth flotation would need a larger factor in both places.
  [7.5, 12, 17.5].forEach((hour, place) =>
    layout.story(layout.after(hour, 90), flotation(4 * turn + place), NONE, [T.IPONEWS_IPON]),
  );
  // The window of 480 minutes spreads it from 8:00 to 16:00.
  layout.story(layout.after(8, 480), bankruptcy(4 * turn + 3), NONE, [
    T.BANKRUPTCYORLIQUIDATION_BKLQ,
  ]);
};

/** The newswire's stories on everything but single listed companies. */
export const layOutMarkets = (layout: Layout) => {
  // Gives undefined from Monday to Friday, which on a day off leads to the holiday list below.
  const ofDayOff = { 0: SUNDAY_REPORTS, 6: SATURDAY_REPORTS }[weekdayOf(layout.day)];
  const reports = layout.isWorkday ? workdayReports(layout) : (ofDayOff ?? HOLIDAY_REPORTS);
  for (const [hour, writerOf, { name, instruments, topics }, ...more] of reports) {
    layout.story(layout.after(hour), writerOf(name), instruments, [...topics, ...more]);
  }
  // Runs on weekends and holidays too, as Bitcoin trades on all days.
  for (const hour of [2, 10, 15]) {
    layout.story(layout.after(hour, 90), assetStory, BITCOIN, [T.CRYPTOCURRENCY_BLCH]);
  }
  if (layout.isWorkday) layOutWorkday(layout);
};
