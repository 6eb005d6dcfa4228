import type { FastifyInstance, FastifyRequest } from 'fastify';
import type { ServiceContext } from './context';
import { createPage, HTML } from './html';
import { refusal } from './http';

/** The session of pages that the app opens: a cookie, since they cannot send a header. */
const cookieOf = ({ environment }: ServiceContext) => `session-${environment.toLowerCase()}`;

/** Whether a page's request comes from somebody who is signed in. */
export const hasWebSession = (context: ServiceContext, request: FastifyRequest) => {
  const cookies = (request.headers.cookie ?? '').split('; ');
  const [, token] =
    cookies.map(text => text.split('=')).find(([name]) => name === cookieOf(context)) ?? [];
  return context.data.accounts.some(({ id }) => id === context.tokens.read('web', token));
};

/** A path of this origin, as browsers read it; nothing when it leads elsewhere. */
const toLocalPath = (path: unknown) => {
  // Browsers take "\" for "/" and leave out control characters.
  if (typeof path !== 'string' || !/^\/(?![/\\])[^\\\p{Cc}]*$/u.test(path)) return undefined;
  const { pathname, search, hash } = new URL(path, 'http://localhost');
  return pathname.startsWith('//') ? undefined : pathname + search + hash;
};

const refused = createPage('You are not signed in', '<p>Open this page from Ulmara again.</p>');

/** Signs a page in with the app's token and goes on to it. */
export const registerWebSession = (app: FastifyInstance, context: ServiceContext) => {
  app.get<{ Querystring: { jwt?: unknown; path?: unknown } }>(
    '/authentication/autologin',
    async ({ query }, reply) => {
      reply.header('cache-control', 'no-store');
      const id = context.tokens.read('access', query.jwt);
      const account = context.data.accounts.find(entry => entry.id === id);
      if (!account) return reply.code(401).type(HTML).send(refused);
      const path = toLocalPath(query.path);
      if (!path) throw refusal(400, 'The path leads to another place.');
      const cookie = `${cookieOf(context)}=${context.tokens.issueWeb(account)}`;
      return reply
        .header('set-cookie', `${cookie}; Path=${context.prefix}/; HttpOnly; SameSite=Lax`)
        .redirect(context.prefix + path);
    },
  );
};
