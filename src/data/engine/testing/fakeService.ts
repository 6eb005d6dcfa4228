import { getAPIRequestDTOKey } from '../keyResources';
import { KeysApi } from '../keysApi';
import { LiveULXDataService } from '../LiveULXDataService';
import type { Socket } from '../sockets';
import { UlmDataProvider, type UlmDataProviderOptions } from '../UlmDataProvider';
import type { KeysRequestBody } from '../wireFormats';

/** A websocket that brings what tests send. */
export class FakeSocket implements Socket {
  static all: FakeSocket[] = [];
  /** No new socket opens, as behind a proxy that lets none through. */
  static areRefused = false;
  static get open() {
    return FakeSocket.all.filter(({ readyState }) => readyState <= 1);
  }

  readyState = 1;
  onopen: Socket['onopen'] = null;
  onmessage: Socket['onmessage'] = null;
  onclose: Socket['onclose'] = null;
  onerror: Socket['onerror'] = null;

  constructor(readonly url: string) {
    FakeSocket.all.push(this);
    void Promise.resolve().then(() => (FakeSocket.areRefused ? this.fail(1006) : this.onopen?.()));
  }
  get ULXs() {
    return this.url.split('=')[1].split(',');
  }
  send(...frames: unknown[]) {
    for (const frame of frames) {
      this.onmessage?.({ data: typeof frame === 'string' ? frame : JSON.stringify(frame) });
    }
  }
  fail(code: number) {
    this.readyState = 3;
    if (code !== 1000) this.onerror?.({});
    this.onclose?.({ code });
  }
  close() {
    this.readyState = 3;
    this.onclose?.({ code: 1005 });
  }
}

type Values = Record<string, Record<string, unknown>>;

/** A provider over a service that answers from a table: instrument, answer field, value. */
export const createProvider = (values: Values, options: Partial<UlmDataProviderOptions> = {}) => {
  const requests: KeysRequestBody[] = [];
  const post = async (_: string, body: unknown) => {
    const request = body as KeysRequestBody;
    requests.push(request);
    const read = (id: string) =>
      Object.fromEntries(
        request.keys.map(getAPIRequestDTOKey).map(field => [field, values[id][field] ?? null]),
      );
    const ids = request.ids.map(({ id }) => id);
    const known = ids.filter(id => id in values);
    return { data: { ULX: Object.fromEntries(known.map(id => [id, read(id)])) } };
  };
  const refuse = () => Promise.reject(new Error('not expected'));
  const client = { get: refuse, patch: refuse, put: refuse, delete: refuse, post };
  const provider = new UlmDataProvider({
    keysApi: new KeysApi(client),
    liveULXDataService: new LiveULXDataService('ws://service', undefined, FakeSocket),
    findResource: () => null,
    findValueFormat: () => null,
    ...options,
  });
  /** What was asked, as "instruments: answer fields (currency)". */
  const getAsked = () =>
    requests.map(({ ids, keys, currency }) => {
      const fields = keys.map(getAPIRequestDTOKey).sort().join(' ');
      return `${ids.map(({ id }) => id).join(' ')}: ${fields}${currency ? ` (${currency})` : ''}`;
    });
  return { provider, client, requests, getAsked };
};
