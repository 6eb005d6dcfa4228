import type { FastifyInstance } from 'fastify';
import type { ServiceContext } from '../context';
import { notFound, refusal, textFields } from '../http';
import { deliveryOf } from './delivery';

/** Lets tests fire an alert and push a message of their own; only with TEST_CONTROLS=1. */
export const registerAlertControls = (
  app: FastifyInstance,
  contexts: readonly ServiceContext[],
) => {
  app.post<{ Body: { id: string } }>(
    '/test/alerts',
    { schema: { body: textFields('id') } },
    async ({ body }, reply) => {
      // The demo account's alerts have the same ids in both environments.
      const fired = contexts.flatMap(context =>
        context.data.accounts.flatMap(account =>
          account.alerts
            .filter(({ id }) => id === body.id)
            .map(alert => deliveryOf(context)?.firing.force(alert, account)),
        ),
      );
      if (!fired.length) throw notFound();
      if (!fired.includes(true)) throw refusal(409, 'The alert has nothing to tell of.');
      return reply.code(204).send();
    },
  );

  app.post<{ Body: Record<string, unknown> }>(
    '/test/push',
    { schema: { body: { type: 'object' } } },
    async ({ body }, reply) => {
      for (const context of contexts) deliveryOf(context)?.push(body);
      return reply.code(204).send();
    },
  );
};

/** Looks at the alerts of an environment now, without waiting for the timer. */
export const lookAtAlerts = (context: ServiceContext) => deliveryOf(context)?.firing.look();
