import type { FastifyInstance } from 'fastify';
import type { ServiceContext } from '../context';
import { Firing } from './firing';
import { type Push, registerPush } from './push';

/** How often the service looks at the alerts, in milliseconds. */
const TICK = 1000;

const known = new WeakMap<ServiceContext, { firing: Firing; push: Push }>();
export const deliveryOf = (context: ServiceContext) => known.get(context);

/** Watches the alerts of one environment for as long as the service runs. */
export const registerDelivery = (app: FastifyInstance, context: ServiceContext) => {
  const push = registerPush(app, context);
  const firing = new Firing(context, push);
  known.set(context, { firing, push });

  const timer = setInterval(() => {
    try {
      firing.look();
    } catch (error) {
      console.error('The look at the alerts failed:', error);
    }
  }, TICK).unref();
  app.addHook('preClose', async () => clearInterval(timer));
};
