import { type IncomingMessage, request as send } from 'node:http';
import { connect } from 'node:net';
import type { FastifyInstance, FastifyReply, FastifyRequest } from 'fastify';
import type { UpgradeHandler } from '../context';
import { notFound, pathOf, refusal } from '../http';
import { API_PATH } from './pages';

/** Hands everything that is no call of the service to the bundler, so that both share an origin. */
export const registerDevServer = (app: FastifyInstance, address: string) => {
  const forward = async (request: FastifyRequest, reply: FastifyReply) => {
    if (API_PATH.test(pathOf(request))) throw notFound();
    const answer = await new Promise<IncomingMessage>((resolve, reject) => {
      const { method, url, headers } = request;
      const onError = () => reject(refusal(502, 'The development server does not answer.'));
      // The path is not resolved against the address: "//host/page" would lead to that host.
      const forwarded = send(address, { method, path: url, headers }, resolve).on('error', onError);
      forwarded.end(request.body === undefined ? undefined : JSON.stringify(request.body));
    });
    return reply
      .code(answer.statusCode ?? 502)
      .headers(answer.headers)
      .send(answer);
  };
  app.get('/*', forward);
  app.post('/*', forward);
};

/** The same for the websockets of live reload. */
export const connectToDevServer =
  (address: string): UpgradeHandler =>
  ({ method, url, rawHeaders }, socket, head) => {
    const { hostname, port } = new URL(address);
    const upstream = connect(Number(port), hostname, () => {
      const headers = rawHeaders.map((text, index) => text + (index % 2 === 0 ? ': ' : '\r\n'));
      upstream.write(`${method} ${url} HTTP/1.1\r\n${headers.join('')}\r\n`);
      upstream.write(head);
      upstream.pipe(socket).pipe(upstream);
    });
    const close = () => {
      upstream.destroy();
      socket.destroy();
    };
    upstream.on('error', close);
    socket.on('error', close);
  };
