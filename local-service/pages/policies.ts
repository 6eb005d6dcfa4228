/*
 * Three fixed pages, for terms, privacy and feedback, are built once when the module loads, and
 * every request for one of them gets the same string back. `registerPolicies` adds the routes to
 * whatever scope it is given, so the server can mount them once for each environment.
 */
import type { FastifyInstance } from 'fastify';
import { createPage, HTML, toParagraphs } from './html';

/**
 * `createPage` and `toParagraphs` escape what they are given, so title and texts are plain text: a
 * tag written in them would be shown and not obeyed.
 */
const terms = createPage(
  'Terms and conditions',
  toParagraphs([
    'Ulmara shows financial market data for your information. Nothing in it is advice to buy or sell a security, and you decide for yourself what you do with it.',
    'You may use Ulmara with an account of your own. Keep your password to yourself, and do not pass on the data to others or collect it with programs.',
    'Prices can be late or wrong. We mend what we find, but we cannot answer for losses that follow from a figure in the app.',
    'You can remove your account at any time in the settings. We may close an account that breaks these terms.',
  ]),
);

const privacy = createPage(
  'Privacy policy',
  toParagraphs([
    'We keep what you give us: your email address, your name, your workplace, your watchlists and your alerts. We need them to show you your data on every device.',
    'We also record how the app is used and what goes wrong in it, so that we can improve it. These records never hold your password.',
    'We sell none of this. It is passed on only to those who run the service for us, or where the law asks for it.',
    'When you remove your account, everything that belongs to it is deleted.',
  ]),
);

/** The real form is another company's. Without this page the way to it would lead nowhere. */
const feedback = createPage('Feedback', toParagraphs(['Here stands the feedback form.']));

/**
 * None of these routes asks for an account, so the pages open before anyone has signed in. The
 * type has to be set, because Fastify sends a bare string as plain text.
 */
export const registerPolicies = (app: FastifyInstance) => {
  app.get('/terms-and-conditions', async (_, reply) => reply.type(HTML).send(terms));
  app.get('/privacy-policy', async (_, reply) => reply.type(HTML).send(privacy));
  app.get('/feedback', async (_, reply) => reply.type(HTML).send(feedback));
};
