import type { FastifyInstance, FastifyReply, FastifyRequest } from 'fastify';
import type { ServiceContext } from '../context';
import { type ById, refusal } from '../http';
import { createPage, HTML } from '../pages/html';
import type { Account } from './types';

/** The session of pages that the app opens: a cookie, since they cannot send a header. */
const cookieOf = ({ environment }: ServiceContext) => `session-${environment.toLowerCase()}`;

/** Whom a page's request comes from, if that is somebody who is signed in. */
const findWebAccount = (context: ServiceContext, request: FastifyRequest) => {
  const cookies = (request.headers.cookie ?? '').split('; ');
  const [, token] =
    cookies.map(text => text.split('=')).find(([name]) => name === cookieOf(context)) ?? [];
  const id = context.tokens.read('web', token);
  return context.data.accounts.find(account => account.id === id);
};

export const hasWebSession = (context: ServiceContext, request: FastifyRequest) =>
  !!findWebAccount(context, request);

const startSession = (context: ServiceContext, reply: FastifyReply, account: Account) => {
  const cookie = `${cookieOf(context)}=${context.tokens.issueWeb(account)}`;
  return reply.header('set-cookie', `${cookie}; Path=${context.prefix}/; HttpOnly; SameSite=Lax`);
};

/** The session of a page that goes on asking does not end. Nothing happens to one that has. */
export const prolongSession = (
  context: ServiceContext,
  request: FastifyRequest,
  reply: FastifyReply,
) => {
  const account = findWebAccount(context, request);
  if (account) startSession(context, reply, account);
  return !!account;
};

/** A path of this origin, as browsers read it; nothing when it leads elsewhere. */
const toLocalPath = (path: unknown) => {
  // Browsers take "\" for "/" and leave out control characters.
  if (typeof path !== 'string' || !/^\/(?![/\\])[^\\\p{Cc}]*$/u.test(path)) return undefined;
  const { pathname, search, hash } = new URL(path, 'http://localhost');
  return pathname.startsWith('//') ? undefined : pathname + search + hash;
};

/** For whoever opens a page without having come from the app. */
export const signedOutPage = createPage(
  'You are not signed in',
  '<p>Open this page from Ulmara again.</p>',
);

/** Signs a page in with the app's token and goes on to it. */
export const registerWebSession = (app: FastifyInstance, context: ServiceContext) => {
  app.get<{ Querystring: { jwt?: unknown; path?: unknown } }>(
    '/authentication/autologin',
    async ({ query }, reply) => {
      reply.header('cache-control', 'no-store');
      const id = context.tokens.read('access', query.jwt);
      const account = context.data.accounts.find(entry => entry.id === id);
      if (!account) return reply.code(401).type(HTML).send(signedOutPage);
      const path = toLocalPath(query.path);
      if (!path) throw refusal(400, 'The path leads to another place.');
      return startSession(context, reply, account).redirect(context.prefix + path);
    },
  );
};

const missing = createPage('Not found', '<p>There is no such page in your account.</p>');

/**
 * A plain stand-in for a page of the web app, at a path with an `:id`. `draw` gives nothing when
 * the user has no such thing. The title is escaped here; the body is HTML.
 */
export const registerWebPage = (
  app: FastifyInstance,
  context: ServiceContext,
  path: string,
  draw: (id: string, account: Account) => { title: string; body: string } | undefined,
) =>
  app.get<ById>(path, async (request, reply) => {
    reply.header('cache-control', 'no-store').type(HTML);
    const account = findWebAccount(context, request);
    if (!account) return reply.code(401).send(signedOutPage);
    const page = draw(request.params.id, account);
    return page ? createPage(page.title, page.body) : reply.code(404).send(missing);
  });
