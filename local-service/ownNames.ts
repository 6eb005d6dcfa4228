import type { IncomingHttpHeaders } from 'node:http';

const NAMES = ['localhost', '127.0.0.1'];

/**
 * Whether a request names this machine. A page from elsewhere can let its own name lead here and
 * would then read the answers as its own; the request still carries that name.
 */
export const isForUs = ({ host = '' }: IncomingHttpHeaders) =>
  NAMES.includes(host.replace(/:\d+$/, ''));

/**
 * The same for a websocket. Any page may open one, so the page has to be ours too; a phone sends the
 * address that it calls, and other programs send none.
 */
export const isFromUs = (headers: IncomingHttpHeaders) =>
  isForUs(headers) && [undefined, `http://${headers.host}`].includes(headers.origin);
