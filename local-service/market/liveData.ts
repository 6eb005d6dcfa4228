import type { IncomingMessage } from 'node:http';
import { type WebSocket, WebSocketServer } from 'ws';
import type { ServiceContext } from '../context';
import { recordSocket } from '../sockets';
import { findInstrument, type Instrument } from './instruments';
import type { LiveRecord } from './market';

const PATH = '/v2/live-data';
/** How often the service looks for new trades, in milliseconds. */
const TICK = 100;
/** No frame may carry this code: it is what the other side reports of a connection that broke. */
const LOST = 1006;

interface Follower {
  socket: WebSocket;
  ids: Set<string>;
}

interface LiveData {
  /** Sends records to all who follow their instruments. */
  send(records: readonly LiveRecord[]): void;
  closeAll(code: number): void;
}

const known = new WeakMap<ServiceContext, LiveData>();
export const liveDataOf = (context: ServiceContext) => known.get(context);

/** Sends a record for each trade of the instruments that a connection names in its address. */
export const registerLiveData = (context: ServiceContext) => {
  const server = new WebSocketServer({ noServer: true });
  const followers = new Set<Follower>();
  const followed = new Map<string, { instrument: Instrument; count: number }>();
  let timer: NodeJS.Timeout | undefined;
  /** The service's clock and the machine's at the last look. */
  let last = { now: 0, machine: 0 };

  const send = (records: readonly LiveRecord[]) => {
    for (const record of records) {
      const frame = JSON.stringify(record);
      for (const { socket, ids } of followers) if (ids.has(String(record[0]))) socket.send(frame);
    }
  };

  const tick = () => {
    const { market, clock } = context;
    const next = { now: clock.now(), machine: Date.now() };
    // A clock that a test has moved has no trades between then and now.
    const isMoved = Math.abs(next.now - last.now - (next.machine - last.machine)) > TICK;
    const since = isMoved ? next.now : last.now;
    last = next;
    for (const { instrument } of followed.values()) {
      const time = market.prices.lastTradeTime(instrument, next.now);
      if (time > since) send([market.recordOf(market.viewOf(instrument, next.now))]);
    }
  };

  const follow = (instrument: Instrument, change: 1 | -1) => {
    const count = (followed.get(instrument.ULX)?.count ?? 0) + change;
    if (count) followed.set(instrument.ULX, { instrument, count });
    else followed.delete(instrument.ULX);
    if (followed.size && !timer) {
      last = { now: context.clock.now(), machine: Date.now() };
      timer = setInterval(tick, TICK);
    } else if (!followed.size) {
      clearInterval(timer);
      timer = undefined;
    }
  };

  const connect = (socket: WebSocket, request: IncomingMessage) => {
    const { searchParams } = new URL(request.url ?? '', 'http://localhost');
    const tickers = searchParams.get('tickers') ?? '';
    const instruments = [...new Set(tickers.split(','))]
      .map(findInstrument)
      .filter(
        (instrument): instrument is Instrument => !!instrument && instrument.schedule !== 'daily',
      );
    recordSocket(context, socket, { path: PATH, query: { tickers }, headers: request.headers });
    const follower = { socket, ids: new Set(instruments.map(({ ULX }) => ULX)) };
    followers.add(follower);
    for (const instrument of instruments) follow(instrument, 1);
    socket.on('error', () => socket.terminate());
    socket.on('close', () => {
      followers.delete(follower);
      for (const instrument of instruments) follow(instrument, -1);
    });
    const { market } = context;
    const now = context.clock.now();
    for (const instrument of instruments) {
      socket.send(JSON.stringify(market.recordOf(market.viewOf(instrument, now))));
    }
  };

  context.onUpgrade(PATH, (request, socket, head) =>
    server.handleUpgrade(request, socket, head, client => connect(client, request)),
  );

  known.set(context, {
    send,
    closeAll: code =>
      followers.forEach(({ socket }) => (code === LOST ? socket.terminate() : socket.close(code))),
  });
};
