import { Agent, type ClientRequest, request } from 'node:http';
import { WebSocket } from 'ws';
import type { Device } from './device';
import type { Report } from './scriptEngine';

type Emit = (event: string, payload: unknown) => void;
type Headers = Record<string, string>;

interface Body {
  string?: string;
  base64?: string;
}

interface Query {
  method: string;
  url: string;
  headers: Headers;
  data?: Body;
  responseType: string;
  timeout: number;
}

/** HTTP and websockets, as the phone's side of React Native offers them. */
export const createNetwork = ({ system }: Device, service: string, emit: Emit, report: Report) => {
  const agent = new Agent({ keepAlive: true });
  const calls = new Map<number, ClientRequest>();
  const sockets = new Map<number, WebSocket>();
  let isConnected = true;
  let lastCall = 0;

  const getState = () => ({
    type: isConnected ? 'wifi' : 'none',
    isConnected,
    isInternetReachable: isConnected,
    isWifiEnabled: true,
    details: isConnected ? { isConnectionExpensive: false } : null,
  });

  const send = (id: number, { method, url, headers, data, responseType, timeout }: Query) => {
    const end = (error: string, isTimeout = false) => {
      if (calls.delete(id)) emit('didCompleteNetworkResponse', [id, error, isTimeout]);
    };
    if (!url.startsWith(service)) {
      report(`A request that leaves the machine: ${method} ${url}`);
      return;
    }
    const call = request(url, { method, headers, agent });
    calls.set(id, call);
    call.on('response', response => {
      const chunks: Buffer[] = [];
      response.on('data', chunk => chunks.push(chunk));
      response.on('error', error => end(error.message));
      response.on('end', () => {
        if (!calls.has(id)) return;
        const received = Object.fromEntries(
          Object.entries(response.headers).map(([name, value]) => [name, String(value)]),
        );
        emit('didReceiveNetworkResponse', [id, response.statusCode, received, url]);
        const encoding = responseType === 'base64' ? 'base64' : 'utf8';
        emit('didReceiveNetworkData', [id, Buffer.concat(chunks).toString(encoding)]);
        end('');
      });
    });
    call.on('error', error => end(error.message));
    if (timeout) call.setTimeout(timeout, () => end('timeout', true));
    if (!isConnected) call.destroy(new Error('The network is gone.'));
    call.end(data?.base64 ? Buffer.from(data.base64, 'base64') : data?.string);
  };

  const networking = {
    addListener: () => {},
    removeListeners: () => {},
    abortRequest: (id: number) => {
      const call = calls.get(id);
      calls.delete(id);
      call?.destroy();
    },
    clearCookies: (done: (hadCookies: boolean) => void) => done(false),
  };

  const connect = (url: string, protocols: string[] | null, options: any, id: number) => {
    const socket = new WebSocket(url, protocols ?? [], { headers: options?.headers });
    sockets.set(id, socket);
    socket.on('open', () => emit('websocketOpen', { id, protocol: socket.protocol }));
    socket.on('message', data =>
      emit('websocketMessage', { id, type: 'text', data: String(data) }),
    );
    socket.on('close', (code, reason) =>
      emit('websocketClosed', { id, code, reason: String(reason) }),
    );
    socket.on('error', ({ message }) => emit('websocketFailed', { id, message }));
    if (!isConnected) socket.terminate();
  };

  const disconnect = () => {
    calls.forEach(call => call.destroy(new Error('The network is gone.')));
    sockets.forEach(socket => socket.terminate());
  };

  return {
    getState,
    setConnected: (value: boolean) => {
      isConnected = value;
      if (!isConnected) disconnect();
      emit('netInfo.networkStatusDidChange', getState());
    },
    stop: () => {
      disconnect();
      agent.destroy();
    },
    modules: {
      Networking:
        system === 'ios'
          ? {
              ...networking,
              sendRequest: (query: Query, tellId: (id: number) => void) => {
                const id = ++lastCall;
                tellId(id);
                send(id, query);
              },
            }
          : {
              ...networking,
              sendRequest: (
                method: string,
                url: string,
                id: number,
                headers: [string, string][],
                data: Body,
                responseType: string,
                _isIncremental: boolean,
                timeout: number,
              ) =>
                send(id, {
                  method,
                  url,
                  headers: Object.fromEntries(headers),
                  data,
                  responseType,
                  timeout,
                }),
            },
      WebSocketModule: {
        addListener: () => {},
        removeListeners: () => {},
        connect,
        send: (text: string, id: number) => sockets.get(id)?.send(text),
        close: (code: number, reason: string, id: number) => sockets.get(id)?.close(code, reason),
      },
    },
  };
};

export type Network = ReturnType<typeof createNetwork>;
