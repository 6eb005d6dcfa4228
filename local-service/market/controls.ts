import type { FastifyInstance } from 'fastify';
import type { ServiceContext } from '../context';
import { liveDataOf } from './liveData';
import type { LiveRecord } from './market';

const RECORD_LENGTH = 17;

const recordsSchema = {
  type: 'array',
  items: {
    type: 'array',
    minItems: RECORD_LENGTH,
    items: { type: ['string', 'number', 'null'] },
  },
};

/** The codes with which a socket can end. */
const closeCodeSchema = {
  type: 'integer',
  anyOf: [
    { minimum: 1000, maximum: 1003 },
    { minimum: 1006, maximum: 1014 },
    { minimum: 3000, maximum: 4999 },
  ],
};

/** Lets tests set quotes, close the live sockets and move the clock; only with TEST_CONTROLS=1. */
export const registerMarketControls = (
  app: FastifyInstance,
  contexts: readonly ServiceContext[],
  onQuotesSet: (context: ServiceContext) => void,
) => {
  app.post<{ Body: LiveRecord[] }>(
    '/test/quotes',
    { schema: { body: recordsSchema } },
    async ({ body }, reply) => {
      for (const context of contexts) {
        context.market.setRecords(body);
        liveDataOf(context)?.send(body);
        onQuotesSet(context);
      }
      return reply.code(204).send();
    },
  );

  app.post<{ Body: { close: number } }>(
    '/test/sockets',
    {
      schema: {
        body: {
          type: 'object',
          required: ['close'],
          properties: { close: closeCodeSchema },
        },
      },
    },
    async ({ body }, reply) => {
      for (const context of contexts) liveDataOf(context)?.closeAll(body.close);
      return reply.code(204).send();
    },
  );

  app.post<{ Body: { now: number } }>(
    '/test/clock',
    {
      schema: {
        body: { type: 'object', required: ['now'], properties: { now: { type: 'number' } } },
      },
    },
    async ({ body }, reply) => {
      contexts[0].clock.set(body.now);
      return reply.code(204).send();
    },
  );
};
