import type { FastifyInstance } from 'fastify';
import { registerWebPage } from '../accounts/webSession';
import type { ServiceContext } from '../context';
import { findInstrument } from '../market';
import { escapeHtml } from './html';

const drawSecurity = (ULX: string) => {
  const instrument = findInstrument(ULX);
  return instrument && { title: instrument.ticker, body: `<p>${escapeHtml(instrument.name)}</p>` };
};

/** A security's page in the web app, to which the banner on tablets leads. */
export const registerSnapshot = (app: FastifyInstance, context: ServiceContext) =>
  registerWebPage(app, context, '/snapshot/s/:id', drawSecurity);
