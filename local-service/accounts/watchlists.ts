import { randomUUID } from 'node:crypto';
import type { FastifyInstance } from 'fastify';
import type { ServiceContext } from '../context';
import { type ById, notFound, textFields, textList } from '../http';
import { findInstrument } from '../market';
import { escapeHtml } from '../pages/html';
import type { Account, WatchlistDocument } from './types';
import { registerWebPage } from './webSession';

type WatchlistBody = Pick<
  WatchlistDocument,
  'title' | 'ULXs' | 'tickersListGroups' | 'columnGroups'
>;

const groups = { type: 'array', items: { type: 'object' } };

const watchlistBody = {
  type: 'object',
  required: ['title', 'ULXs', 'tickersListGroups', 'columnGroups'],
  properties: {
    title: { type: 'string' },
    ULXs: textList,
    tickersListGroups: groups,
    columnGroups: groups,
  },
};

const findWatchlist = ({ watchlists }: Account, id: string) => {
  const found = watchlists.find(({ data }) => data.id === id);
  if (!found) throw notFound();
  return found;
};

const drawTicker = (ULX: string) => {
  const { ticker = ULX, name = '' } = findInstrument(ULX) ?? {};
  return `<li><b>${escapeHtml(ticker)}</b> ${escapeHtml(name)}</li>`;
};

const drawWatchlist = (id: string, { watchlists }: Account) => {
  const watchlist = watchlists.find(({ data }) => data.id === id)?.data;
  if (!watchlist) return undefined;
  const tickers = [...new Set(watchlist.ULXs)].map(drawTicker).join('\n');
  const body = tickers ? `<ul>\n${tickers}\n</ul>` : '<p>No tickers in this watchlist</p>';
  return { title: watchlist.title, body };
};

export const registerWatchlists = (app: FastifyInstance, context: ServiceContext) => {
  const signed = { preValidation: context.requireUser };

  registerWebPage(app, context, '/myw/:id', drawWatchlist);

  // The service keeps no settings, so they are always at their defaults.
  app.delete('/api/v3/users/settings', signed, async (_, reply) => reply.code(204).send());

  app.get('/api/v3/users/watchlists/structure', signed, async ({ account }) =>
    account.watchlists.map(({ data: { id, title } }) => ({ id, title })),
  );

  app.put<{ Body: { structure: string[] } }>(
    '/api/v3/users/watchlists/structure',
    {
      ...signed,
      schema: {
        body: { type: 'object', required: ['structure'], properties: { structure: textList } },
      },
    },
    async ({ account, body }, reply) => {
      const place = (id: string) => {
        const index = body.structure.indexOf(id);
        return index < 0 ? Infinity : index;
      };
      // Two missing ones give NaN, which counts as equal: they keep their order.
      account.watchlists.sort((a, b) => place(a.data.id) - place(b.data.id) || 0);
      context.save();
      return reply.code(204).send();
    },
  );

  app.get<{ Querystring: { ulx?: string } }>(
    '/api/v3/users/watchlists/v2/structure',
    signed,
    async ({ account, query }) =>
      account.watchlists.map(({ data: { id, title, ULXs } }) => ({
        id,
        title,
        isULXIncluded: ULXs.includes(query.ulx ?? ''),
      })),
  );

  app.post<{ Body: WatchlistBody }>(
    '/api/v3/users/watchlists',
    { ...signed, schema: { body: watchlistBody } },
    async ({ account, body }) => {
      const { title, ULXs, tickersListGroups, columnGroups } = body;
      const container = {
        data: {
          id: randomUUID(),
          title,
          ULXs,
          tickersListGroups,
          columnGroups,
          ownerId: account.id,
        },
        ownershipType: 'owner' as const,
        restrictionType: 'none' as const,
      };
      account.watchlists.push(container);
      context.save();
      return container;
    },
  );

  const ONE = '/api/v3/users/watchlists/:id';

  app.get<ById>(ONE, signed, async ({ account, params }) => findWatchlist(account, params.id));

  app.put<ById & { Body: WatchlistBody }>(
    ONE,
    { ...signed, schema: { body: watchlistBody } },
    async ({ account, params, body }) => {
      const container = findWatchlist(account, params.id);
      const { title, ULXs, tickersListGroups, columnGroups } = body;
      Object.assign(container.data, { title, ULXs, tickersListGroups, columnGroups });
      context.save();
      return container;
    },
  );

  app.patch<ById & { Body: { title: string } }>(
    ONE,
    { ...signed, schema: { body: textFields('title') } },
    async ({ account, params, body }) => {
      const container = findWatchlist(account, params.id);
      container.data.title = body.title;
      context.save();
      return container;
    },
  );

  app.delete<ById>(ONE, signed, async ({ account, params }, reply) => {
    const container = findWatchlist(account, params.id);
    account.watchlists.splice(account.watchlists.indexOf(container), 1);
    context.save();
    return reply.code(204).send();
  });
};
