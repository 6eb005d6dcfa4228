import type { FastifyInstance } from 'fastify';
import { type WebSocket, WebSocketServer } from 'ws';
import type { ServiceContext } from '../context';
import { recordSocket } from '../sockets';

const PATH = '/push';

/** Stands in for the phones' push services. Nothing is kept for a token that is not connected. */
export const registerPush = (app: FastifyInstance, context: ServiceContext) => {
  const server = new WebSocketServer({ noServer: true });
  const tokens = new Map<WebSocket, string>();

  context.onUpgrade(PATH, (request, socket, head) =>
    server.handleUpgrade(request, socket, head, client => {
      client.on('error', () => client.terminate());
      client.on('close', () => tokens.delete(client));
      // The token comes as the first message: browsers log the addresses that they cannot reach.
      client.once('message', frame => {
        recordSocket(context, client, { path: PATH, query: {}, headers: request.headers });
        tokens.set(client, String(frame));
      });
    }),
  );

  // An open socket would keep the service from ending.
  app.addHook('preClose', async () => server.clients.forEach(client => client.terminate()));

  /** Sends a message to the devices with these tokens; without any list, to all. */
  return (message: object, to?: readonly string[]) => {
    const frame = JSON.stringify(message);
    for (const [socket, token] of tokens) if (!to || to.includes(token)) socket.send(frame);
  };
};

export type Push = ReturnType<typeof registerPush>;
