import type { WebSocket } from 'ws';
import type { RecordedRequest, ServiceContext } from './context';

/** Lists a socket among the requests, and later its end. The path is given without prefix. */
export const recordSocket = (
  context: ServiceContext,
  socket: WebSocket,
  { path, query, headers }: Pick<RecordedRequest, 'path' | 'query' | 'headers'>,
) => {
  const entry: RecordedRequest = {
    method: 'GET',
    path: context.prefix + path,
    query,
    headers,
    body: undefined,
    at: context.clock.now(),
    closedAt: null,
  };
  context.record(entry);
  socket.on('close', () => (entry.closedAt = context.clock.now()));
};
