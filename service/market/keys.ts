import type { KeyRequestDTO, KeyRequestParams } from '../../src/data/engine/keyRequests';
import { KEY_ERRORS } from '../../src/data/engine/wireFormats';
import { localTime } from './calendar';
import { companyKeys, findEstimateKey } from './companyKeys';
import { etfRatios, fundKeys } from './fundKeys';
import { type Holding, holdingsOf } from './funds';
import { findInstrument, type Instrument, isFund } from './instruments';
import { Json, type KeyDefinition, type Question } from './keyTypes';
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

/** Strung together, not joined: joining would copy the long lists once for every level. */
const toRecord = (members: Iterable<string>) => {
  let text = '';
  for (const member of members) text += text ? `,${member}` : member;
  return `{${text}}`;
};

/** Enough for a few screens of long lists. */
const MOST_KEPT = 200_000_000;

/** Answers questions about keys. What stays the same through a day is worked out once. */
export class KeyAnswers {
  private kept = new Map<string, string>();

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

  /** The record of one instrument as JSON text. */
  private recordOf(view: View, fields: readonly Field[], question: Question) {
    const texts = fields.map(field => field.label + this.textOf(view, field, question));
    return toRecord(texts);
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

  private keep(id: string, text: string) {
    this.keptLength += id.length + text.length + 50;
    if (this.keptLength > MOST_KEPT) {
      this.kept = new Map();
      this.keptLength = id.length + text.length;
    }
    this.kept.set(id, text);
  }

  /** The records of these instruments by ULX; unknown ones have none. */
  answer(ULXs: readonly string[], keys: readonly KeyRequestDTO[], question: Question) {
    const fields = keys.map(toField);
    const records = new Map<string, string>();
    for (const ULX of ULXs) {
      const instrument: Instrument | undefined = findInstrument(ULX);
      if (instrument && !records.has(ULX)) {
        const view = this.market.viewOf(instrument, question.now);
        records.set(ULX, `${JSON.stringify(ULX)}:${this.recordOf(view, fields, question)}`);
      }
    }
    return toRecord(records.values());
  }

  /** The positions of these funds, the largest first; an empty record for what is no fund. */
  holdings(ULXs: readonly string[], keys: readonly KeyRequestDTO[], question: Question) {
    const fields = keys.map(toField);
    const records = [...new Set(ULXs)].flatMap(ULX => {
      const instrument = findInstrument(ULX);
      if (!instrument) return [];
      const holdings = isFund(instrument) ? holdingsOf(instrument) : [];
      const positions = holdings.map(holding => {
        const view = holding.instrument && this.market.viewOf(holding.instrument, question.now);
        const texts = view
          ? fields.map(field => field.label + this.textOf(view, field, question))
          : fields.map(({ label }) => `${label}null`);
        texts.push(`"__context":${contextOf(holding, view)}`);
        return `${JSON.stringify(holding.id)}:${toRecord(texts)}`;
      });
      return [`${JSON.stringify(ULX)}:${toRecord(positions)}`];
    });
    return toRecord(records);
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

const toText = (value: unknown) =>
  value instanceof Json ? value.text : JSON.stringify(value ?? null);
