/*
 * Steers the service for one test at a time through shared state: a queue of planned answers, the
 * list of recorded requests and the name of the current test. A request outside /test/ is checked
 * against that name and recorded in onRequest, then meets the queue in preValidation, once its
 * body is parsed. A matching plan either answers in place of the route or leaves a delay for
 * onSend. The routes under /test/ change or read the same state.
 */
import { STATUS_CODES } from 'node:http';
import { setTimeout as wait } from 'node:timers/promises';
import type { FastifyInstance, FastifyRequest } from 'fastify';
import type { Tokens } from './accounts/tokens';
import type { Clock } from './clock';
import type { RecordedRequest } from './context';
import { pathOf, refusal } from './http';

export interface PlannedAnswer {
  method: string;
  path: string;
  status?: number;
  /**
   * Sent as JSON, with status 200 when no status is given.
   */
  body?: unknown;
  /** Milliseconds. Alone, it only holds the service's own answer back. */
  delay?: number;
  /**
   * How many requests the plan serves; one when left out.
   */
  times?: number;
}

interface TestControlsOptions {
  clock: Clock;
  tokens: Tokens[];
  requests: RecordedRequest[];
  /** Back to the seed; to another one when given. */
  reset(seed?: number): void;
}

/**
 * The body of the planned answer is not listed here, so it may be any JSON value.
 */
const planSchema = {
  type: 'object',
  required: ['method', 'path'],
  properties: {
    method: { type: 'string' },
    path: { type: 'string' },
    status: { type: 'integer', minimum: 200, maximum: 599 },
    delay: { type: 'number', minimum: 0 },
    times: { type: 'integer', minimum: 1 },
  },
};

/** The test that a request belongs to, where it names one. */
const testOf = ({ headers }: FastifyRequest) => /\btest=(\w+)/.exec(headers.cookie ?? '')?.[1];

/**
 * Lets tests reset the service, plan its answers and read what it was asked; only with
 * TEST_CONTROLS=1. To be registered before all other routes: its hooks see every request.
 */
export const registerTestControls = (
  app: FastifyInstance,
  { clock, tokens, requests, reset }: TestControlsOptions,
) => {
  const planned: PlannedAnswer[] = [];
  // Keyed by the request itself, so entries vanish with it and a reset need not clear them.
  const records = new WeakMap<FastifyRequest, RecordedRequest>();
  const delays = new WeakMap<FastifyRequest, number>();
  let test: string | undefined;

  const routes: { method: string | string[]; path: RegExp }[] = [];
  app.addHook('onRoute', ({ method, url }) => {
    // The app's own pages answer to any path, and would hide a misprint.
    if (url.includes('*')) return;
    // A url of /lists/:id becomes ^/lists/[^/]+$, which matches /lists/7 but not /lists/7/rows.
    routes.push({ method, path: new RegExp(`^${url.replace(/:\w+/g, '[^/]+')}$`) });
  });
  const hasRoute = (method: string, path: string) =>
    routes.some(route => [route.method].flat().includes(method) && route.path.test(path));

  const takePlanned = (method: string, path: string) => {
    // The oldest match wins, so several plans for one route are used in the order they were added.
    const plan = planned.find(entry => entry.method === method && entry.path === path);
    if (!plan) return undefined;
    // With times 3 the count goes 2, 1, 0 and the plan leaves the queue at its third use. Nothing
    // is awaited here, so two requests cannot both take the last use.
    plan.times = (plan.times ?? 1) - 1;
    if (plan.times === 0) planned.splice(planned.indexOf(plan), 1);
    return plan;
  };

  app.addHook('onRequest', async request => {
    const path = pathOf(request);
    // Leaves without a record, by which preValidation knows that no plan applies.
    if (path.startsWith('/test/')) return;
    // The last call of a page may arrive when the page is closed and the next test has begun.
    if (![undefined, test].includes(testOf(request))) throw refusal(410, 'This test is over.');
    const { method, query, headers } = request;
    const record = { method, path, query, headers, body: undefined, at: clock.now() };
    records.set(request, record);
    // Listed before the body is parsed; preValidation fills it in on this same object.
    requests.push(record);
  });

  app.addHook('preValidation', async (request, reply) => {
    const record = records.get(request);
    if (!record) return undefined;
    record.body = request.body;
    const plan = takePlanned(record.method, record.path);
    if (!plan) return undefined;
    const { status, body, delay = 0 } = plan;
    // Only a delay was planned: the route still runs, and onSend holds back what it answers.
    if (status === undefined && body === undefined) {
      delays.set(request, delay);
      return undefined;
    }
    // The wait happens here because this request has no entry in delays, so onSend adds nothing to
    // it.
    await wait(delay);
    // A planned 404 without a body sends {"statusCode":404,"message":"Not Found"}; below 400 the
    // default is {}. A body of null counts as none.
    const failure = { statusCode: status, message: STATUS_CODES[status ?? 200] };
    return reply
      .code(status ?? 200)
      .type('application/json')
      .send(JSON.stringify(body ?? (status && status >= 400 ? failure : {})));
  });

  app.addHook('onSend', async request => {
    await wait(delays.get(request) ?? 0);
  });

  app.post<{ Body?: { seed?: number; now?: number } }>(
    '/test/reset',
    {
      schema: {
        body: {
          type: ['object', 'null'],
          properties: { seed: { type: 'integer' }, now: { type: 'number' } },
        },
      },
    },
    async (request, reply) => {
      const { body } = request;
      // The cookie of the reset call names the new test. Without one, later requests that name a
      // test are refused.
      test = testOf(request);
      clock.set(body?.now);
      reset(body?.seed);
      // Both arrays are emptied in place, since the caller holds the same requests array.
      planned.length = 0;
      requests.length = 0;
      for (const entry of tokens) entry.setLifetimes();
      return reply.code(204).send();
    },
  );

  app.post<{ Body: PlannedAnswer }>(
    '/test/answers',
    { schema: { body: planSchema } },
    async ({ body }, reply) => {
      // takePlanned compares strictly with the request's method, which is in capitals.
      const method = body.method.toUpperCase();
      // Refuses a plan that no request could use up. The pattern serves only this check: a plan
      // for /lists/7 does not answer /lists/8.
      if (!hasRoute(method, body.path)) throw refusal(400, `No route ${method} ${body.path}.`);
      planned.push({ ...body, method });
      return reply.code(204).send();
    },
  );

  app.get<{ Querystring: { path?: string } }>('/test/requests', async ({ query }) =>
    requests.filter(({ path }) => query.path === undefined || path === query.path),
  );

  app.post<{ Body: { access?: number; refresh?: number; revoke?: boolean } }>(
    '/test/tokens',
    {
      schema: {
        body: {
          type: 'object',
          properties: {
            access: { type: 'number' },
            refresh: { type: 'number' },
            revoke: { type: 'boolean' },
          },
        },
      },
    },
    async ({ body: { revoke, ...lifetimes } }, reply) => {
      for (const entry of tokens) {
        // Runs for a call that only revokes, too, then with an empty object.
        entry.setLifetimes(lifetimes);
        if (revoke) entry.revokeAll();
      }
      return reply.code(204).send();
    },
  );
};
