import { randomUUID } from 'node:crypto';
import type { FastifyInstance } from 'fastify';
import type { ServiceContext } from '../context';
import { refusal, textFields } from '../http';
import { createPage, escapeHtml, HTML, toScriptValue } from '../pages/html';
import { findByEmail } from './auth';

/** The only address that may be given tokens. */
const RETURN_URL = 'ulmara://sso';

interface PendingSignIn {
  accountId: string;
  /** Of the browser app that asked; phones send none. */
  origin?: string;
}

interface BySession {
  Params: { session: string };
}

/**
 * Hands the tokens over: in the browser to the window that opened this one, on phones by going to
 * the return address, which the phone gives to the app.
 */
const createReturnPage = (url: string, origin?: string) =>
  createPage(
    'You are signed in',
    `<p>You can close this window.</p>
<script>
const url = ${toScriptValue(url)};
const origin = ${toScriptValue(origin ?? null)};
if (window.opener && origin) {
  window.opener.postMessage(url, origin);
  window.close();
} else {
  location.replace(url);
}
</script>`,
  );

/** Sign-in through a company's own page. */
export const registerSso = (app: FastifyInstance, context: ServiceContext) => {
  const pending = new Map<string, PendingSignIn>();
  context.onReset(() => pending.clear());
  const PAGE = '/authentication/sso/sign-in/:session';

  // The button's form has no fields.
  app.addContentTypeParser(
    'application/x-www-form-urlencoded',
    { parseAs: 'string' },
    async () => ({}),
  );

  app.post<{ Body: { email: string; originalUrl: string } }>(
    '/authentication/sso/saml/link',
    { schema: { body: textFields('email', 'originalUrl') } },
    async ({ body, headers, protocol, host }) => {
      if (body.originalUrl !== RETURN_URL) throw refusal(400, 'This return address is unknown.');
      const account = findByEmail(context.data, body.email);
      if (account?.authenticationType !== 'okta') {
        throw refusal(404, 'This email address has no single sign-on.');
      }
      const session = randomUUID();
      pending.set(session, { accountId: account.id, origin: headers.origin });
      const path = context.prefix + PAGE.replace(':session', session);
      return { url: `${protocol}://${host}${path}` };
    },
  );

  const findPending = (session: string) => {
    const entry = pending.get(session);
    const account = context.data.accounts.find(({ id }) => id === entry?.accountId);
    return entry && account && { account, origin: entry.origin };
  };

  const used = createPage(
    'This link is no longer good',
    '<p>Go back to Ulmara and sign in again.</p>',
  );

  app.get<BySession>(PAGE, async ({ params }, reply) => {
    const found = findPending(params.session);
    reply.type(HTML);
    if (!found) return reply.code(404).send(used);
    const email = escapeHtml(found.account.email);
    return createPage(
      'Sign in to Ulmara',
      `<p>${email}</p>\n<form method="post"><button>Sign in</button></form>`,
    );
  });

  app.post<BySession>(PAGE, async ({ params }, reply) => {
    const found = findPending(params.session);
    reply.type(HTML).header('cache-control', 'no-store');
    if (!found) return reply.code(404).send(used);
    pending.delete(params.session);
    const { jwt, refreshToken } = context.tokens.issue(found.account);
    const query = new URLSearchParams({ jwt, refreshToken });
    return createReturnPage(`${RETURN_URL}?${query}`, found.origin);
  });
};
