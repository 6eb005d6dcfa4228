/*
 * Creates a market from a seed and a clock, and wires up one environment: the routes for keys and
 * estimates get the Fastify app along with the context, while live data gets the context alone.
 */
import type { FastifyInstance } from 'fastify';
import type { Clock } from '../clock';
import type { ServiceContext } from '../context';
import { registerLiveData } from './liveData';
import { Market } from './market';
import { registerEstimates, registerKeys } from './routes';

export { registerMarketControls } from './controls';
export { equities, findInstrument, instruments } from './instruments';
export type { Market, Point } from './market';

export const createMarket = ({ seed, clock }: { seed: number; clock: Clock }) =>
  new Market(seed, clock);

/** Keys, estimates and live quotes of one environment. */
export const registerMarket = (app: FastifyInstance, context: ServiceContext) => {
  registerKeys(app, context);
  registerEstimates(app, context);
  registerLiveData(context);
};
