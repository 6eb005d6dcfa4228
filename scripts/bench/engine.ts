/*
 * Sets the data engine up against the local market within one process, so that benchmarks meet no
 * network. A provider made here sends its key requests to a function that the benchmark passes in,
 * which can build its reply with the answer function. Its sockets gather in a shared list, through
 * which the benchmark hands frames to the engine. Market, clock and service are created once, when
 * the module loads.
 */
import { createClock } from '../../local-service/clock';
import { createMarket, equities } from '../../local-service/market';
import { KeyAnswers } from '../../local-service/market/keys';
import { KeysApi, type RestClient } from '../../src/data/engine/keysApi';
import { LiveULXDataService } from '../../src/data/engine/LiveULXDataService';
import type { Socket } from '../../src/data/engine/sockets';
import { UlmDataProvider } from '../../src/data/engine/UlmDataProvider';
import type { KeysRequestBody } from '../../src/data/engine/wireFormats';
import { findUlmDataKeyResource } from '../../src/data/records/findUlmDataKeyResource';
import { apiKeyResourcesMap } from '../../src/data/registry/apiKeyResources';
import { COLUMNS, SPARKLINE } from './columns';

/** A Tuesday, 11:00 in New York. */
export const OPEN_MARKET = Date.UTC(2026, 2, 10, 15);

const clock = createClock(OPEN_MARKET);
export const market = createMarket({ seed: 1, clock });
const service = new KeyAnswers(market);
export const resources = COLUMNS.map(key => findUlmDataKeyResource(key));
export const resourcesWithoutSparkline = resources.filter(resource => resource?.key !== SPARKLINE);
/** The first instruments that have live quotes. */
export const getIds = (count: number) =>
  equities
    .filter(({ schedule }) => schedule !== 'daily')
    .slice(0, count)
    .map(({ ULX }) => ULX);

/**
 * Gives text, not an object, so that a benchmark can time the parsing as its baseline. The pieces
 * are joined with nothing between them and must bring their own commas.
 */
export const answer = ({ ids, keys, currency }: KeysRequestBody) =>
  `{"ULX":${service
    .answer(
      ids.map(({ id }) => id),
      keys,
      service.question(currency),
    )
    .join('')}}`;

/**
 * In order of creation, so the newest is last; a closed one stays in the list.
 */
export const sockets: Socket[] = [];
class MeasuredSocket implements Socket {
  /**
   * 1 is OPEN in the WebSocket standard, and close sets 3, CLOSED.
   */
  readyState = 1;
  onopen: Socket['onopen'] = null;
  onmessage: Socket['onmessage'] = null;
  onclose: Socket['onclose'] = null;
  onerror: Socket['onerror'] = null;
  constructor() {
    sockets.push(this);
    // Deferred to a microtask, so that whoever creates the socket can set onopen first.
    void Promise.resolve().then(() => this.onopen?.());
  }
  close() {
    this.readyState = 3;
  }
}

export const createProvider = (post: (body: KeysRequestBody) => Promise<unknown>) =>
  new UlmDataProvider({
    keysApi: new KeysApi({
      // The engine expects the parsed reply under data, as a REST client returns it.
      post: async (_: string, body: unknown) => ({ data: await post(body as KeysRequestBody) }),
    } as RestClient),
    liveULXDataService: new LiveULXDataService('ws://bench', undefined, MeasuredSocket),
    findResource: apiKeyResourcesMap.get,
    findValueFormat: () => null,
  });
