import type { FastifyInstance } from 'fastify';
import { type WebSocket, WebSocketServer } from 'ws';
import type { ServiceContext } from '../context';
import { recordSocket } from '../sockets';

const PATH = '/push';

/** Stands in for the phones' push services. Nothing is kept for a token that is not connected. */
export const registerPush = (app: FastifyInstance, context: ServiceContext) => {
  const server = new WebSocketServer({ noServer: true });
  const tokens = new Map<WebSocket, string>();

  context.onUpgrade(PATH, (request, socket, head) => {
    const token = new URL(request.url ?? '', 'http://localhost').searchParams.get('token');
    if (!token) {
      socket.on('error', () => socket.destroy()).end('HTTP/1.1 400 Bad Request\r\n\r\n');
      return;
    }
    server.handleUpgrade(request, socket, head, client => {
      recordSocket(context, client, { path: PATH, query: { token }, headers: request.headers });
      tokens.set(client, token);
      client.on('error', () => client.terminate());
      client.on('close', () => tokens.delete(client));
    });
  });

  // An open socket would keep the service from ending.
  app.addHook('preClose', async () => tokens.forEach((_, socket) => socket.terminate()));

  /** Sends a message to the devices with these tokens; without any list, to all. */
  return (message: object, to?: readonly string[]) => {
    const frame = JSON.stringify(message);
    for (const [socket, token] of tokens) if (!to || to.includes(token)) socket.send(frame);
  };
};

export type Push = ReturnType<typeof registerPush>;
