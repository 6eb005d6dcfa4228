import { Observable, type ObservableInput, throwError, timer } from 'rxjs';

/** What the engine uses of a websocket. */
export interface Socket {
  readonly readyState: number;
  onopen: (() => void) | null;
  onmessage: ((event: { data: unknown }) => void) | null;
  onclose: ((event: { code?: number }) => void) | null;
  onerror: ((event: unknown) => void) | null;
  close(): void;
}
export type SocketConstructor = new (url: string) => Socket;

const READY_STATE = { CONNECTING: 0, OPEN: 1 };
const NORMAL_CLOSE = 1000;
const RECHECK_DELAY = 1000;

/*
 * Sockets break with every lost connection. That is no error to the console: development builds would
 * show a banner each time.
 */

/** A socket that is still connecting cannot be closed cleanly: wait until it is open. */
const closeSocketConnection = (socket: Socket): void => {
  if (socket.readyState === READY_STATE.OPEN) socket.close();
  else if (socket.readyState === READY_STATE.CONNECTING) {
    setTimeout(closeSocketConnection, RECHECK_DELAY, socket);
  }
};

/**
 * The messages of one websocket, opened for each subscriber. A normal close leaves it silent.
 * `onChange` hears whether it is open.
 */
export const createWSStream = (
  url: string,
  WebSocketClass: SocketConstructor,
  onChange: (isOpen: boolean) => void = () => {},
) =>
  new Observable<unknown>(subscriber => {
    const socket = new WebSocketClass(url);
    const report = (isOpen: boolean) => {
      if (!subscriber.closed) onChange(isOpen);
    };
    // The handlers stay after the end: an unheard error of a socket would end a Node process.
    socket.onopen = () => report(true);
    socket.onmessage = ({ data }) => subscriber.next(data);
    socket.onclose = event => {
      report(false);
      if (event.code !== NORMAL_CLOSE) subscriber.error(event);
    };
    socket.onerror = event => {
      if (subscriber.closed) return;
      console.log('WS ERROR', event);
      report(false);
      subscriber.error(event);
    };
    return () => closeSocketConnection(socket);
  });

/** Decides for the n-th failure of a stream when to try again: each time a little later. */
export const genericRetryStrategy =
  ({ maxRetryAttempts = Infinity, scalingDuration = 2000, maxRetryTime = 20_000 } = {}) =>
  (error: unknown, attempt: number): ObservableInput<unknown> => {
    if (attempt > maxRetryAttempts) return throwError(() => error);
    const delay = Math.min(attempt * scalingDuration, maxRetryTime);
    console.log(error);
    console.log(`Attempt ${attempt}: retrying in ${delay}ms`);
    return timer(delay);
  };
