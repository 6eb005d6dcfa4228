import type { FastifyInstance } from 'fastify';
import type { ServiceContext } from '../context';
import { registerDelivery } from './delivery';
import { registerAlertRoutes } from './routes';

export { lookAtAlerts, registerAlertControls } from './controls';
export { type Message, priceMessage, publicationMessage } from './messages';

/** The alerts of one environment: their routes, their firing and the push socket. */
export const registerAlerts = (app: FastifyInstance, context: ServiceContext) => {
  registerAlertRoutes(app, context);
  registerDelivery(app, context);
};
