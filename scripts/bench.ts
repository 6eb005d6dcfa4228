// How fast the data engine is, against baselines taken in the same run. `npm run bench` makes one
// bundle of it, as of the app: between files compiled one by one every call costs extra.
import { execFileSync } from 'node:child_process';
import { createClock } from '../service/clock';
import { createMarket, equities, findInstrument } from '../service/market';
import { KeyAnswers } from '../service/market/keys';
import { sleep } from '../src/core/sleep';
import type { UlmDataRow } from '../src/data/engine/dataItems';
import { KeysApi, type RestClient } from '../src/data/engine/keysApi';
import { LiveULXDataService } from '../src/data/engine/LiveULXDataService';
import type { Socket } from '../src/data/engine/sockets';
import { UlmDataProvider } from '../src/data/engine/UlmDataProvider';
import type { KeysRequestBody } from '../src/data/engine/wireFormats';
import { findUlmDataKeyResource } from '../src/data/records/findUlmDataKeyResource';
import { apiKeyResourcesMap } from '../src/data/registry/apiKeyResources';

const WARM_UP = 20;
const RUNS = 60;
const FRESH_PROCESSES = 5;
const COLUMNS = [
  'ticker',
  'sector',
  'lastPrice',
  'today-value-change',
  'today-change-pct',
  'chg3mPct_adj',
  '10yCAGR',
  'evs',
  'pe',
  'mkt',
  'chg52wHighPct',
  'relativeVolume',
  'rsi14d',
  'f_r-LTM',
  'dy',
  'sparkline_1Y',
];
const MINUTE = 60_000;
/** A Tuesday, 11:00 in New York. */
const OPEN_MARKET = Date.UTC(2026, 2, 10, 15);

interface Measure {
  readonly median: number;
  readonly high: number;
}

const summarize = (values: readonly number[]): Measure => {
  const sorted = [...values].sort((a, b) => a - b);
  const at = (share: number) => sorted[Math.ceil(share * sorted.length) - 1];
  return { median: at(0.5), high: at(0.95) };
};

const time = (run: () => unknown) => {
  const start = performance.now();
  run();
  return performance.now() - start;
};

/** Runs baseline and measure in turns, so that both meet the same machine. */
const compare = async (
  run: (index: number) => Promise<readonly [baseline: number, own: number]>,
) => {
  const results: (readonly [number, number])[] = [];
  for (let i = 0; i < WARM_UP + RUNS; i++) results.push(await run(i));
  const counted = results.slice(WARM_UP);
  return [0, 1].map(side => summarize(counted.map(result => result[side])));
};

const clock = createClock(OPEN_MARKET);
const market = createMarket({ seed: 1, clock });
const service = new KeyAnswers(market);
const resources = COLUMNS.map(key => findUlmDataKeyResource(key));
/** The first instruments that have live quotes. */
const getIds = (count: number) =>
  equities
    .filter(({ schedule }) => schedule !== 'daily')
    .slice(0, count)
    .map(({ ULX }) => ULX);

const answer = ({ ids, keys, currency }: KeysRequestBody) =>
  `{"ULX":${service
    .answer(
      ids.map(({ id }) => id),
      keys,
      service.question(currency),
    )
    .join('')}}`;

const sockets: Socket[] = [];
class MeasuredSocket implements Socket {
  readyState = 1;
  onmessage: Socket['onmessage'] = null;
  onclose: Socket['onclose'] = null;
  onerror: Socket['onerror'] = null;
  constructor() {
    sockets.push(this);
  }
  close() {
    this.readyState = 3;
  }
}

const createProvider = (post: (body: KeysRequestBody) => Promise<unknown>) =>
  new UlmDataProvider({
    keysApi: new KeysApi({
      post: async (_: string, body: unknown) => ({ data: await post(body as KeysRequestBody) }),
    } as RestClient),
    liveULXDataService: new LiveULXDataService('ws://bench', undefined, MeasuredSocket),
    findResource: apiKeyResourcesMap.get,
    findValueFormat: () => null,
  });

/** Live batches of a stream of 300 instruments, of which some are quoted. */
const measureBatches = async () => {
  const ULXs = getIds(300);
  let rows: UlmDataRow[] = [];
  let lists = 0;
  const subscription = createProvider(async body => JSON.parse(answer(body)))
    .loadStaticULXsData({ ULXs, resources })
    .subscribe(list => {
      rows = list;
      lists++;
    });
  // The answer, and the settling of the instruments before a socket opens.
  await sleep(1000);

  const realSetTimeout = globalThis.setTimeout;
  let minutes = 0;
  const measureQuoted = (count: number) =>
    compare(async () => {
      const now = OPEN_MARKET + ++minutes * MINUTE;
      const frames = ULXs.map(ULX => {
        const instrument = findInstrument(ULX)!;
        return JSON.stringify(market.recordOf(market.viewOf(instrument, now)));
      });
      const baseline = time(() => frames.forEach(frame => JSON.parse(frame)));

      // The end of the batch window, without the wait for it.
      let endWindow: (() => void) | undefined;
      globalThis.setTimeout = ((callback: () => void) => {
        endWindow = callback;
        return 0;
      }) as unknown as typeof setTimeout;
      const before = { rows, lists };
      const own = time(() => {
        const socket = sockets[sockets.length - 1];
        for (let i = 0; i < count; i++) socket.onmessage?.({ data: frames[i] });
        endWindow?.();
      });
      globalThis.setTimeout = realSetTimeout;

      const changed = rows.filter((row, i) => row !== before.rows[i]).length;
      if (lists !== before.lists + 1 || changed !== count) {
        throw new Error(`${changed} rows in ${lists - before.lists} lists for ${count} quotes`);
      }
      return [baseline, own];
    });

  const results = [await measureQuoted(300), await measureQuoted(30), await measureQuoted(1)];
  subscription.unsubscribe();
  return results;
};

/** From the parsed answer of 400 instruments to the list. */
const measureMerge = () => {
  const ULXs = getIds(400);
  const texts = new Map<string, string>();
  return compare(async () => {
    let baseline = 0;
    let start = 0;
    let end = 0;
    const provider = createProvider(async body => {
      const question = JSON.stringify(body.keys);
      if (!texts.has(question)) texts.set(question, answer(body));
      let parsed: unknown;
      baseline += time(() => (parsed = JSON.parse(texts.get(question)!)));
      start = performance.now();
      return parsed;
    });
    await new Promise<void>((resolve, reject) =>
      provider.loadStaticULXsData({ ULXs, resources, disableWSData: true }).subscribe({
        next: () => (end = performance.now()),
        complete: resolve,
        error: reject,
      }),
    );
    return [baseline, end - start];
  });
};

interface RegistryResult {
  readonly milliseconds: number;
  readonly megabytes: number;
}

const measureRegistry = (what: 'screens' | 'all') => {
  const results = Array.from({ length: FRESH_PROCESSES }, () => {
    const script = ['--expose-gc', '--import', 'tsx', 'scripts/benchRegistry.ts', what];
    const output = execFileSync(process.execPath, script);
    return JSON.parse(output.toString()) as RegistryResult;
  });
  return {
    milliseconds: summarize(results.map(({ milliseconds }) => milliseconds)),
    megabytes: summarize(results.map(({ megabytes }) => megabytes)),
  };
};

let isMissed = false;

const report = (
  name: string,
  own: Measure,
  baseline: Measure,
  maxRatio: number,
  { unit = 'ms', max = Infinity, maxHigh = Infinity } = {},
) => {
  const ratio = own.median / baseline.median;
  const isOver = ratio > maxRatio;
  isMissed ||= isOver;
  const write = (value: number) => value.toFixed(value < 1 ? 3 : 2);
  const isSlow = own.median > max || own.high > maxHigh;
  const limits = [
    max < Infinity && `median ${max} ${unit}`,
    maxHigh < Infinity && `95 % ${maxHigh} ${unit}`,
  ].filter(Boolean);
  console.log(
    [
      name.padEnd(46),
      `${write(own.median)} ${unit}`.padStart(10),
      `${write(own.high)} ${unit}`.padStart(10),
      `${write(baseline.median)} ${unit}`.padStart(10),
      write(ratio).padStart(8),
      `<= ${write(maxRatio)}`.padStart(9),
      isOver ? ' MISSED' : ' ok',
      limits.length ? `(${limits.join(', ')}${isSlow ? ': over' : ''})` : '',
    ].join(' '),
  );
};

const main = async () => {
  console.log(
    [
      ''.padEnd(46),
      'median'.padStart(10),
      '95 %'.padStart(10),
      'baseline'.padStart(10),
      'ratio'.padStart(8),
      'target'.padStart(9),
    ].join(' '),
  );
  const [[parsing, all], [, some], [, one]] = await measureBatches();
  report('live batch, 300 of 300 quoted', all, parsing, 45, { max: 8, maxHigh: 16.7 });
  report('live batch, 30 of 300 quoted', some, all, 1 / 5);
  report('live batch, 1 of 300 quoted', one, all, 1 / 20);

  const [parsingAnswer, merge] = await measureMerge();
  report('merge of an answer for 400 instruments', merge, parsingAnswer, 5, { max: 15 });

  const screens = measureRegistry('screens');
  const whole = measureRegistry('all');
  report('first look-up of the 322 screen keys', screens.milliseconds, whole.milliseconds, 1 / 8, {
    max: 10,
  });
  report('heap of the registry after that', screens.megabytes, whole.megabytes, 1 / 5, {
    unit: 'MB',
    max: 3,
  });
  process.exit(isMissed ? 1 : 0);
};

void main();
