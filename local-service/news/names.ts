import type { Instrument } from '../market/instruments';
import { hashText } from '../market/random';
import { inTurn } from './words';

/* Everybody who speaks in the news is made up. */

export const NEWSWIRE = 'Tessaly Newswire';

export const OUTLETS = [
  'The Marlowick Ledger',
  'The Quoinmarket Gazette',
  'Tallymere Markets',
  'The Brindlemark Post',
  'Capital Almanack',
  'Fennimark Daily',
  'The Osk Review',
];

export const NEWSLETTERS = [
  'The Tickerwell Letter',
  'Bell & Ballast',
  'Margin Notes by Ida Thorsby',
  'The Slow Tape',
];

/** Brokers that keep their rating of a company for good. */
export const STEADY_BROKERS = [
  'Ashgrave Securities',
  'Pemberlow & Co',
  'Northquay Research',
  'Drummoyle Capital',
  'Thistlewaite Partners',
  'Ivesbrook Securities',
  'Kestermoor Research',
];

/** Brokers that take up coverage, upgrade and downgrade. The two lists share none: so no story contradicts another. */
export const CHANGING_BROKERS = [
  'Whitlarch Securities',
  'Oakenhythe Capital',
  'Grayling Voss',
  'Stannerley Research',
  'Copperhythe Partners',
  'Lindqvar & Co',
  'Embersley Markets',
  'Tarnbeck Securities',
  'Huxmere Brothers',
  'Ravelstoke Capital',
  'Juniper Thale',
  'Merrowgate Research',
];

export const RATING_AGENCIES = ['Corvane Ratings', 'Sturmey & Pike', 'Aldergauge Credit'];

const words = (text: string) => text.split(' ');

const FIRST_NAMES = words(
  'Adele Anders Beatriz Callum Carmen Dara Dmitri Elena Emeka Farah Felix Greta Hana Hugo Imogen ' +
    'Ivan Jonas Keiko Leila Lucian Maren Mateo Nadia Niall Odile Omar Petra Priya Rafael Rosalind ' +
    'Soren Tamsin Tobias Una Viktor Wanda Yusuf',
);
const LAST_NAMES = words(
  'Abernell Achterby Baskerdale Brannigar Calloran Castellane Dravecki Dunmarrow Eskelund ' +
    'Farrowby Galvarez Haldervik Hollingray Ishimora Jessamer Kavanath Korvath Lindemere ' +
    'Marchetto Merriwell Nakarada Okonedu Orlavsky Pellingham Quarrender Rasmund Rothmere ' +
    'Sandovar Sellowby Tennerby Thorvane Ulvestead Varnholt Vellacourt Westerlin Yarrowby Zelenkor',
);

/** The persons of one seed have different names. */
export const personOf = (seed: number, place = 0) =>
  `${inTurn(FIRST_NAMES, (seed % 1009) + 7 * place)} ${inTurn(LAST_NAMES, (seed >>> 12) + 11 * place)}`;

export const firstName = (person: string) => person.split(' ')[0];

export const lastName = (person: string) => person.split(' ')[1];

export const officersOf = ({ ULX }: Instrument) => {
  const [chief, finance, relations, press] = [0, 1, 2, 3].map(place =>
    personOf(hashText(ULX), place),
  );
  return { chief, finance, relations, press };
};

/** Who follows a company, a market or a country at a broker. */
export const analystOf = (broker: string, field: string) => personOf(hashText(broker + field));

// No listed company's name begins with one of these.
const STARTS = words(
  'Ash Birch Brim Cinder Copper Drav Ember Esk Frin Glim Hux Ivy Jun Kest Mox Nim Ost Pryn Quen ' +
    'Rud Skel Thal Umber Vex Wyn',
);
const ENDS = words(
  'bank beck borne brook by combe croft den fell garth holm hythe lea low marsh mere moor stead well',
);

/** The first word of a company's name that is not listed here; it comes again after 475 turns. */
export const unlistedRoot = (turn: number) => inTurn(STARTS, turn) + inTurn(ENDS, turn);

const BRAND_STARTS = words(
  'Aer Alt Av Cael Cir Ev Hal Ion Lum Mer Nov Or Quant Sol Ter Vel Vir Xan Zen',
);
const BRAND_ENDS = words('adia anta aro avo eon essia ico idian ina ion ira ivo ona ova ura ys');

/** A product's name; it comes again after 304 turns. */
export const brandOf = (turn: number) => inTurn(BRAND_STARTS, turn) + inTurn(BRAND_ENDS, turn);
