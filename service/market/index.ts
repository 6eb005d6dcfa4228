/*
 * Offers the shared instrument list as the market. Neither the seed nor the clock changes it, and
 * registering the market adds nothing to the app.
 */
import type { FastifyInstance } from 'fastify';
import type { Clock } from '../clock';
import type { ServiceContext } from '../context';
import { type Instrument, instruments } from './instruments';

export { equities, type Instrument } from './instruments';

export interface Market {
  instruments: readonly Instrument[];
}

export const createMarket = (_: { seed: number; clock: Clock }): Market => ({ instruments });

export const registerMarket = (_app: FastifyInstance, _context: ServiceContext) => {};
