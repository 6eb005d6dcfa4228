/*
 * Answers the ticker search from lists that are built once when the module loads: the market's
 * instruments, followed by the virtual tickers. A request with text is ranked by `find` over
 * lower-cased tickers, names and labels; one without text gets a preset choice instead. Either
 * result is cut into pages at the very end, so the ranking covers the whole list.
 */
import type { FastifyInstance } from 'fastify';
import { Category } from '../src/core/model/category';
import { listedTickers } from '../src/core/model/marketTickers';
import { virtualTickers } from '../src/data/virtual/virtualTickers';
import type { ServiceContext } from './context';
import { instruments } from './market';

interface Match {
  ULX: string;
  name: string;
  ticker: string;
  category: Category;
  exchange: string;
  country?: string;
}

interface SearchBody {
  searchString: string;
  page: number;
  category?: Category;
}

const PAGE_SIZE = 20;
const POPULAR_COUNT = 60;

const virtualExchanges: Partial<Record<Category, string>> = {
  [Category.FOREX]: 'FOREX',
  [Category.CRYPTO]: 'CRYPTO',
};

/** What can be found. Securities that the app computes itself cannot be reached in another way. */
const securities: Match[] = [
  ...instruments.map(({ ULX, name, ticker, category, exchange, country }) => ({
    ULX,
    name,
    ticker,
    category,
    exchange,
    country,
  })),
  ...[...virtualTickers.values()].map(({ ULX, name, ticker, category }) => ({
    ULX,
    name,
    ticker,
    category,
    exchange: virtualExchanges[category] ?? 'GOV',
  })),
];

/** Every word begins after a blank, the first one too. */
const toWords = (text: string) =>
  ` ${text
    .toLowerCase()
    .replace(/[^\p{L}\p{N}&]+/gu, ' ')
    .trim()}`;

const indexed = securities.map(match => ({
  match,
  ticker: match.ticker.toLowerCase(),
  words: toWords(match.name),
  // What the markets tab calls it: "Gold" for "XAU / US Dollar".
  labels: listedTickers.filter(({ id }) => id === match.ULX).map(({ label }) => toWords(label)),
}));

/** How many of each category stand among the popular ones, in this order. */
const popularShares: [Category, number][] = [
  [Category.EQUITY, 30],
  [Category.ETF, 10],
  [Category.INDEX, 6],
  [Category.FOREX, 5],
  [Category.FUTURES, 4],
  [Category.CRYPTO, 1],
  [Category.BONDS, 2],
  [Category.MUTUAL_FUNDS, 2],
];

/**
 * Keeps the order of `securities` and gives fewer than `count` if the category has no more.
 */
const inCategory = (category: Category, count: number) =>
  securities.filter(match => match.category === category).slice(0, count);

/**
 * The shares add up to 60, which makes three full pages of 20 as long as each category can fill
 * its share.
 */
const popular = popularShares.flatMap(([category, count]) => inCategory(category, count));

/** Whole tickers and labels, then tickers that begin with the text, then names of which a word does. */
const find = (text: string, category?: Category) => {
  const ticker = text.toLowerCase();
  // The blank in front limits matches to the beginnings of words: " gold" is found in " spot gold"
  // but not in " marigold".
  const words = toWords(text);
  const candidates = category
    ? indexed.filter(({ match }) => match.category === category)
    : indexed;
  const byTicker = candidates.filter(entry => entry.ticker.startsWith(ticker));
  const exact = byTicker.filter(entry => entry.ticker === ticker);
  // Text of signs alone, such as "--", becomes a single blank, which every name contains. It is
  // compared with tickers only.
  const named = words === ' ' ? [] : candidates;
  const exactLabel = named.filter(({ labels }) => labels.includes(words));
  const byLabel = named.filter(({ labels }) => labels.some(label => label.includes(words)));
  const byName = named.filter(entry => entry.words.includes(words));
  // A Set keeps the place of the first insertion, so an entry found in several ways stands once,
  // at its best rank.
  const found = new Set([...exact, ...exactLabel, ...byTicker, ...byLabel, ...byName]);
  return [...found].map(({ match }) => match);
};

export const registerSearch = (app: FastifyInstance, context: ServiceContext) => {
  app.post<{ Body: SearchBody }>(
    '/api/v3/tickers/search',
    {
      preValidation: context.requireUser,
      schema: {
        body: {
          type: 'object',
          required: ['searchString', 'page'],
          properties: {
            searchString: { type: 'string' },
            page: { type: 'integer', minimum: 1 },
            category: { type: 'string' },
          },
        },
      },
    },
    async ({ body: { searchString, page, category } }) => {
      // Blanks alone count as no text and bring the suggestions.
      const text = searchString.trim();
      const suggested = category ? inCategory(category, POPULAR_COUNT) : popular;
      const matches = text ? find(text, category) : suggested;
      // Page 2 is `slice(20, 40)`; a page past the end is an empty list and no error.
      return { data: matches.slice((page - 1) * PAGE_SIZE, page * PAGE_SIZE) };
    },
  );
};
