import { Readable } from 'node:stream';
import type { FastifyInstance } from 'fastify';
import { KeyRequestPeriod, relativePeriodsList } from '../../src/data/engine/keyRequests';
import type { KeysRequestBody } from '../../src/data/engine/wireFormats';
import type { ServiceContext } from '../context';
import { refusal } from '../http';
import { estimateData } from './estimateData';
import { KeyAnswers } from './keys';
import type { Market } from './market';

const paramsSchema = {
  type: ['object', 'null'],
  properties: {
    period: { enum: Object.values(KeyRequestPeriod) },
    relativePeriod: { enum: relativePeriodsList },
  },
};

const keysSchema = {
  type: 'object',
  required: ['ids', 'keys'],
  properties: {
    ids: {
      type: 'array',
      items: {
        type: 'object',
        required: ['type', 'id'],
        properties: { type: { enum: ['ULX', 'holdings'] }, id: { type: 'string' } },
      },
    },
    keys: {
      type: 'array',
      items: {
        type: 'object',
        required: ['key'],
        properties: {
          key: { type: 'string' },
          alias: { type: ['string', 'null'] },
          params: paramsSchema,
        },
      },
    },
    currency: { type: ['string', 'null'] },
  },
};

export const registerKeys = (app: FastifyInstance, context: ServiceContext) => {
  const answers = new WeakMap<Market, KeyAnswers>();

  app.post<{ Body: KeysRequestBody }>(
    '/api/v3/data/keys',
    { schema: { body: keysSchema }, preValidation: context.requireUser },
    async ({ body: { ids, keys, currency } }, reply) => {
      const { market } = context;
      let answer = answers.get(market);
      if (!answer) answers.set(market, (answer = new KeyAnswers(market)));
      const question = answer.question(currency || undefined);
      const idsOf = (type: string) => ids.filter(entry => entry.type === type).map(({ id }) => id);
      const funds = idsOf('holdings');
      const pieces = [
        '{"ULX":',
        ...answer.answer(idsOf('ULX'), keys, question),
        ...(funds.length ? [',"holdings":', ...answer.holdings(funds, keys, question)] : []),
        '}',
      ];
      return reply.type('application/json; charset=utf-8').send(Readable.from(pieces));
    },
  );
};

const ANNUAL = 1;
const MOST_YEARS = 20;

interface EstimatesBody {
  id: string;
  currency: string | null;
  startYear: number;
  endYear: number;
}

const year = { type: 'integer', minimum: 1900, maximum: 2200 };

const estimatesSchema = {
  type: 'object',
  required: ['id', 'currency', 'periodTypeId', 'startYear', 'endYear'],
  properties: {
    id: { type: 'string' },
    currency: { type: ['string', 'null'] },
    periodTypeId: { const: ANNUAL },
    startYear: year,
    endYear: year,
  },
};

export const registerEstimates = (app: FastifyInstance, context: ServiceContext) =>
  app.post<{ Body: EstimatesBody }>(
    '/api/v3/fa/estimate-data',
    { schema: { body: estimatesSchema }, preValidation: context.requireUser },
    async ({ body }) => {
      if (body.endYear - body.startYear >= MOST_YEARS) {
        throw refusal(400, `Ask for ${MOST_YEARS} years at most.`);
      }
      return estimateData(
        body,
        new KeyAnswers(context.market).question(body.currency ?? undefined),
      );
    },
  );
