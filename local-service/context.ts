import type { IncomingMessage } from 'node:http';
import type { Duplex } from 'node:stream';
import type { preValidationAsyncHookHandler } from 'fastify';
import type { EnvironmentData } from './accounts/store';
import type { Tokens } from './accounts/tokens';
import type { Clock } from './clock';
import type { Market } from './market/market';
import type { Hub } from './news/hub';

export type EnvironmentName = 'QA' | 'PROD';

export interface RecordedRequest {
  method: string;
  path: string;
  query: unknown;
  headers: Record<string, unknown>;
  body: unknown;
  /** Epoch milliseconds of the service's clock. */
  at: number;
  /** Sockets only: when it ended, null while it is open. */
  closedAt?: number | null;
}

export type UpgradeHandler = (request: IncomingMessage, socket: Duplex, head: Buffer) => void;

/**
 * One of the two deployments that the service plays. Every subject registers its routes once for
 * each, with `registerX(app, context)`; `app` already carries the environment's prefix.
 *
 * `seed`, `data`, `market` and `hub` change when a test resets the service: read them at each
 * request, never keep them.
 */
export interface ServiceContext {
  readonly environment: EnvironmentName;
  /** What stands before every path of this environment: "" or "/prod". */
  readonly prefix: string;
  readonly clock: Clock;
  readonly seed: number;
  readonly market: Market;
  /** News, transcripts and press releases. */
  readonly hub: Hub;
  /** Accounts with all that belongs to them. Call `save` after a change. */
  readonly data: EnvironmentData;
  save(): void;
  readonly tokens: Tokens;
  /** For the `preValidation` of a route: 401 unless the bearer token is good; sets `account`. */
  readonly requireUser: preValidationAsyncHookHandler;
  /** Takes the websocket connections to a path of this environment, given without prefix. */
  onUpgrade(path: string, handler: UpgradeHandler): void;
  /** Called after a test has reset the service; `seed`, `market` and `hub` are new then. */
  onReset(listener: () => void): void;
  /** Adds a line to what GET /test/requests lists; does nothing without test controls. */
  record(request: RecordedRequest): void;
}
