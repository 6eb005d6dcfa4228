/*
 * Builds the whole service as one Fastify app that holds two environments, QA without a prefix and
 * PROD under `/prod`. `createService` opens the store, makes a context for each environment with
 * its own tokens, market, hub and data, and then registers the same routes once per context. The
 * store, the clock, the websocket handlers and the reset listeners are shared by both. Ordinary
 * requests pass the host check in `createApp`, while websocket upgrades take their own way through
 * `handleUpgrades`.
 */
import { randomUUID } from 'node:crypto';
import type { IncomingMessage } from 'node:http';
import fastify, { type FastifyError, type FastifyInstance } from 'fastify';
import { findByEmail, registerAuth } from './accounts/auth';
import { registerProfile } from './accounts/profile';
import {
  createDemoAccount,
  createSeed,
  type DemoCredentials,
  type SeedOptions,
} from './accounts/seed';
import { registerSso } from './accounts/sso';
import { Store } from './accounts/store';
import { Tokens } from './accounts/tokens';
import { registerWatchlists } from './accounts/watchlists';
import { registerWebSession } from './accounts/webSession';
import { lookAtAlerts, registerAlertControls, registerAlerts } from './alerts';
import { registerChart } from './chart/routes';
import { createClock } from './clock';
import { registerConfig } from './config';
import type { EnvironmentName, RecordedRequest, ServiceContext, UpgradeHandler } from './context';
import { pathOf, refusal } from './http';
import {
  createMarket,
  equities,
  type Market,
  registerMarket,
  registerMarketControls,
} from './market';
import { Hub, registerHub } from './news';
import { isForUs, isFromUs } from './ownNames';
import { connectToDevServer, registerDevServer } from './pages/devServer';
import { registerPages } from './pages/pages';
import { registerPolicies } from './pages/policies';
import { registerSnapshot } from './pages/snapshot';
import { registerSearch } from './search';
import { registerTestControls } from './testControls';

export interface ServiceOptions {
  demo: DemoCredentials;
  seed: number;
  allowedVersions: string[];
  /** Where the accounts are kept; without it they stay in memory. */
  file?: string;
  /** The browser app's build. */
  pages?: string;
  /** Address of the bundler's development server, which then answers in place of `pages`. */
  devServer?: string;
  /** The bundle that draws the chart page. */
  chartScript?: string;
  testControls?: boolean;
}

const createApp = () => {
  const app = fastify({
    // A request for many keys of many securities is large.
    bodyLimit: 32 * 1024 * 1024,
    // Else closing waits over a minute for a connection that is kept alive after a streamed answer.
    forceCloseConnections: true,
    ajv: { customOptions: { coerceTypes: false, allowUnionTypes: true } },
  });
  // Fastify's own parser answers an empty JSON body with an error, so it makes way for one that
  // lets such a body through.
  app.removeContentTypeParser('application/json');
  app.addContentTypeParser('application/json', { parseAs: 'string' }, (_, text, done) => {
    // The app sends the type with requests that have no body.
    if (!text) return done(null, undefined);
    try {
      return done(null, JSON.parse(String(text)));
    } catch {
      return done(refusal(400, 'The body is no JSON.'));
    }
  });
  app.setErrorHandler((error: FastifyError, request, reply) => {
    const statusCode = error.statusCode ?? 500;
    // Below 500 the message is meant for the caller. An error without a status counts as 500: its
    // details go to the console, and the caller gets a general sentence.
    if (statusCode < 500)
      return reply.code(statusCode).send({ statusCode, message: error.message });
    console.error(`${request.method} ${pathOf(request)} failed:`, error.stack);
    return reply.code(statusCode).send({ statusCode, message: 'The service has failed.' });
  });
  app.setNotFoundHandler((_, reply) =>
    reply.code(404).send({ statusCode: 404, message: 'Not found.' }),
  );
  app.decorateRequest('account');
  // This hook runs before the body is read, so a request for a foreign host is turned away early.
  app.addHook('onRequest', async ({ headers }) => {
    if (!isForUs(headers)) throw refusal(421, 'This service answers to "localhost" alone.');
  });
  return app;
};

/** Websocket connections by path; all others go to the development server or are refused. */
const handleUpgrades = (
  app: FastifyInstance,
  handlers: Map<string, UpgradeHandler>,
  fallback: UpgradeHandler = (_, socket) => socket.end('HTTP/1.1 404 Not Found\r\n\r\n'),
) =>
  app.server.on('upgrade', (request: IncomingMessage, socket, head) => {
    // Upgrades do not pass through Fastify's hooks, so the headers are checked here, before a
    // handler gets the socket.
    if (!isFromUs(request.headers)) return socket.end('HTTP/1.1 403 Forbidden\r\n\r\n');
    // The query is cut off first: `/v2/live-data?tickers=eq-usfull` is looked up as
    // `/v2/live-data`.
    const handler = handlers.get((request.url ?? '').split('?', 1)[0]) ?? fallback;
    return handler(request, socket, head);
  });

/** The demo account is printed at every start, so it must be there, whatever has been stored. */
const addMissingDemoAccounts = ({ data }: Store, options: SeedOptions) => {
  for (const environment of ['QA', 'PROD'] as const) {
    const { accounts } = data[environment];
    // An account that is already stored stays as it is, even if its password has been changed
    // since.
    if (!findByEmail(data[environment], options.demo.email)) {
      accounts.push(createDemoAccount(environment, options, randomUUID()));
    }
  }
};

/** The service with both environments, ready to listen or to be asked with `inject`. */
export const createService = (options: ServiceOptions) => {
  const { demo, allowedVersions, file, pages, devServer } = options;
  const { chartScript = '', testControls = false } = options;
  let { seed } = options;
  const clock = createClock();
  // A function and not a value, so that seeds made later take the clock's time of that moment.
  const seedOptions = () => ({ demo, equities, now: clock.now() });
  // With test controls the file is left out, so a reset in a test cannot touch stored accounts.
  const store = new Store(
    () => ({ QA: createSeed('QA', seedOptions()), PROD: createSeed('PROD', seedOptions()) }),
    testControls ? undefined : file,
  );
  addMissingDemoAccounts(store, seedOptions());
  const app = createApp();
  const requests: RecordedRequest[] = [];
  const upgrades = new Map<string, UpgradeHandler>();
  const resetListeners: (() => void)[] = [];

  const createContext = (environment: EnvironmentName, prefix: string): ServiceContext => {
    // The name of the environment is part of the secret, so a token from one is not accepted in
    // the other.
    const tokens = new Tokens(`${store.data.secret}/${environment}`);
    let market: Market | undefined;
    let hub: Hub | undefined;
    // Market and hub are made at first use and forgotten at a reset, so the next use builds them
    // from the current seed. This listener is added before any route can add its own, so those
    // already meet a fresh market.
    resetListeners.push(() => (market = hub = undefined));
    return {
      environment,
      prefix,
      clock,
      tokens,
      get seed() {
        // The two environments show different markets.
        return environment === 'QA' ? seed : seed + 1;
      },
      get market() {
        market ??= createMarket({ seed: this.seed, clock });
        return market;
      },
      get hub() {
        hub ??= new Hub(this.market);
        return hub;
      },
      get data() {
        return store.data[environment];
      },
      save: () => store.save(),
      requireUser: async request => {
        const token = /^Bearer (.+)$/i.exec(request.headers.authorization ?? '')?.[1];
        const id = tokens.read('access', token);
        const account = store.data[environment].accounts.find(entry => entry.id === id);
        // A missing or unreadable token, one of another kind and one whose account is gone all end
        // here with the same answer.
        if (!account) throw refusal(401, 'The session has ended.');
        request.account = account;
      },
      // The prefix is part of the key, so both environments can offer the same path in one map.
      onUpgrade: (path, handler) => upgrades.set(prefix + path, handler),
      onReset: listener => resetListeners.push(listener),
      record: request => {
        if (testControls) requests.push(request);
      },
    };
  };

  const contexts = [createContext('QA', ''), createContext('PROD', '/prod')];
  if (testControls) {
    registerTestControls(app, {
      clock,
      tokens: contexts.map(({ tokens }) => tokens),
      requests,
      // The seed and the store change before the listeners run, so whatever they rebuild starts
      // from the new state. Without a seed a reset returns to the one in the options and not to
      // the last one used.
      reset: (next = options.seed) => {
        seed = next;
        store.reset();
        resetListeners.forEach(listener => listener());
      },
    });
    registerMarketControls(app, contexts, lookAtAlerts);
    registerAlertControls(app, contexts);
  }
  for (const context of contexts) {
    // Each environment gets a scope whose prefix is put before its routes: the search also answers
    // at `/prod/api/v3/tickers/search`.
    app.register(
      async scope => {
        registerPolicies(scope);
        registerConfig(scope, allowedVersions);
        registerAuth(scope, context);
        registerSso(scope, context);
        registerProfile(scope, context);
        registerWatchlists(scope, context);
        registerAlerts(scope, context);
        registerMarket(scope, context);
        registerSearch(scope, context);
        registerHub(scope, context);
        registerWebSession(scope, context);
        registerSnapshot(scope, context);
        registerChart(scope, context, chartScript);
      },
      { prefix: context.prefix },
    );
  }
  if (devServer) registerDevServer(app, devServer);
  else if (pages) registerPages(app, pages);
  // Without a development server undefined is passed, which brings in the default fallback: a 404
  // and the end of the socket.
  handleUpgrades(app, upgrades, devServer ? connectToDevServer(devServer) : undefined);
  return app;
};
