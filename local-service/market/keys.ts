import type { KeyRequestDTO, KeyRequestParams } from '../../src/data/engine/keyRequests';
import { KEY_ERRORS } from '../../src/data/engine/wireFormats';
import { localTime } from './calendar';
import { companyKeys, findEstimateKey } from './companyKeys';
import { etfRatios, fundKeys } from './fundKeys';
import { type Holding, holdingsOf } from './funds';
import { findInstrument, isFund } from './instruments';
import type { KeyDefinition, Question } from './keyTypes';
import type { Market, View } from './market';
import { metaKeys } from './metaKeys';
import { priceKeys } from './priceKeys';
import { findQuantKey } from './quantKeys';

/** A requested key, looked up once for all instruments. */
interface Field {
  /** As it begins in the answer: the name in quotes and a colon. */
  label: string;
  definition: KeyDefinition | null;
  params: KeyRequestParams;
  /** What tells its value from others of the same instrument. */
  id: string;
}

const errorText = (error: { code: string; message: string }) => JSON.stringify({ error });
const UNKNOWN_KEY = errorText(KEY_ERRORS.E_KEY_UNPROCESSABLE);
const WRONG_CATEGORY = errorText(KEY_ERRORS.E_KEY_NO_DATA);

const tables = [priceKeys, metaKeys, fundKeys, companyKeys];

const found = new Map<string, KeyDefinition>();

const findDefinition = (key: string): KeyDefinition | null => {
  const definition = found.get(key) ?? createDefinition(key);
  if (definition) found.set(key, definition);
  return definition;
};

const createDefinition = (key: string): KeyDefinition | null => {
  const table = tables.find(entry => Object.hasOwn(entry, key));
  if (!table) return findEstimateKey(key) ?? findQuantKey(key);
  return Object.hasOwn(etfRatios, key) ? forBoth(table[key], etfRatios[key]) : table[key];
};

/** Companies and exchange-traded funds have some keys in common. */
const forBoth = (own: KeyDefinition, other: KeyDefinition): KeyDefinition => ({
  ...own,
  isFor: instrument => !!own.isFor?.(instrument) || !!other.isFor?.(instrument),
  value: (view, ...rest) =>
    other.isFor?.(view.instrument) ? other.value(view, ...rest) : own.value(view, ...rest),
});

const toField = ({ key, alias, params }: KeyRequestDTO): Field => ({
  label: `${JSON.stringify(alias || key)}:`,
  definition: findDefinition(key),
  // Absent or null, as the request may have it.
  params: params ?? {},
  id: `${key} ${Object.values(params ?? {}).join(' ')}`,
});

type Piece = string | Buffer;

/** JSON text in pieces. Long lists stay the bytes that they are: an answer can hold 20 MB of them. */
class Writer {
  private readonly pieces: Piece[] = [];

  private text = '';

  write(piece: Piece) {
    if (typeof piece === 'string') this.text += piece;
    else {
      this.pieces.push(this.text, piece);
      this.text = '';
    }
  }

  record<T>(members: readonly T[], writeMember: (member: T) => void) {
    this.write('{');
    members.forEach((member, place) => {
      if (place) this.write(',');
      writeMember(member);
    });
    this.write('}');
  }

  end() {
    return [...this.pieces, this.text];
  }
}

const knownInstruments = (ULXs: readonly string[]) =>
  [...new Set(ULXs)].flatMap(ULX => findInstrument(ULX) ?? []);

/** Enough for a few screens of long lists. */
const MOST_KEPT = 200_000_000;

/** Answers questions about keys. What stays the same through a day is worked out once. */
export class KeyAnswers {
  private kept = new Map<string, Piece>();

  private keptLength = 0;

  constructor(private readonly market: Market) {}

  question(asked?: string): Question {
    const { market } = this;
    const { now } = market;
    const { finished } = market.momentOf('global', now);
    const rates = new Map<string, number | null>();
    const rateOf = (code: string) => {
      let rate = rates.get(code);
      if (rate === undefined) rates.set(code, (rate = market.prices.dollarRate(code, finished)));
      return rate;
    };
    // A code without a rate is as good as none.
    const currency = asked && rateOf(asked) ? asked : undefined;
    return {
      market,
      currency,
      now,
      today: localTime(now).day,
      rateIndex: finished,
      convert: (amount, from, to = currency) => {
        if (!to || !from || from === to) return amount;
        const [before, after] = [rateOf(from), rateOf(to)];
        return before && after ? Math.round((amount / before) * after * 1e8) / 1e8 : amount;
      },
    };
  }

  private textOf(view: View, field: Field, question: Question) {
    const { definition, params } = field;
    if (!definition) return UNKNOWN_KEY;
    if (definition.isFor && !definition.isFor(view.instrument)) return WRONG_CATEGORY;
    if (definition.isLive) return toText(definition.value(view, params, question));

    // These days turn at different hours, and each of them changes some values.
    const { day, priced, finished } = view.moment;
    const { today, rateIndex, currency } = question;
    const id = `${view.instrument.ULX} ${day} ${priced} ${finished} ${today} ${rateIndex} ${currency} ${field.id}`;
    const known = this.kept.get(id);
    if (known !== undefined) return known;
    const text = toText(definition.value(view, params, question));
    this.keep(id, text);
    return text;
  }

  private keep(id: string, text: Piece) {
    this.keptLength += id.length + text.length + 50;
    if (this.keptLength > MOST_KEPT) {
      this.kept = new Map();
      this.keptLength = id.length + text.length;
    }
    this.kept.set(id, text);
  }

  /** The records of these instruments by ULX, as pieces of JSON; unknown ones have none. */
  answer(ULXs: readonly string[], keys: readonly KeyRequestDTO[], question: Question) {
    const fields = keys.map(toField);
    const writer = new Writer();
    writer.record(knownInstruments(ULXs), instrument => {
      const view = this.market.viewOf(instrument, question.now);
      writer.write(`${JSON.stringify(instrument.ULX)}:`);
      writer.record(fields, field => {
        writer.write(field.label);
        writer.write(this.textOf(view, field, question));
      });
    });
    return writer.end();
  }

  /** The positions of these funds, the largest first; an empty record for what is no fund. */
  holdings(ULXs: readonly string[], keys: readonly KeyRequestDTO[], question: Question) {
    const fields = keys.map(toField);
    const writer = new Writer();
    writer.record(knownInstruments(ULXs), instrument => {
      writer.write(`${JSON.stringify(instrument.ULX)}:`);
      writer.record(isFund(instrument) ? holdingsOf(instrument) : [], holding => {
        const view = holding.instrument && this.market.viewOf(holding.instrument, question.now);
        writer.write(`${JSON.stringify(holding.id)}:{`);
        for (const field of fields) {
          writer.write(field.label);
          writer.write(view ? this.textOf(view, field, question) : 'null');
          writer.write(',');
        }
        writer.write(`"__context":${contextOf(holding, view)}}`);
      });
    });
    return writer.end();
  }
}

/** What a fund says about its position, for one with ten million dollars of assets. */
const contextOf = ({ weight, raw, instrument }: Holding, view?: View) => {
  const price = view?.quote.market?.price;
  return JSON.stringify({
    weight,
    quantity: price ? Math.round((weight * 1e7) / price) : null,
    averageCost: instrument?.price.level ?? null,
    rawCountry: raw.country,
    rawExchange: raw.exchange,
    rawName: raw.name,
    rawTicker: raw.ticker,
    rawType: raw.type,
  });
};

const toText = (value: unknown) => (Buffer.isBuffer(value) ? value : JSON.stringify(value ?? null));
