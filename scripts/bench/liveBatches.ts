/*
 * Times how the engine takes in live quotes, against merely parsing the frames. One subscription
 * serves all counts and must have settled before the first run. Each run makes new frames, hands
 * some to the newest socket, ends the batch window by hand and checks the list that comes out.
 */
import { findInstrument } from '../../local-service/market';
import { sleep } from '../../src/core/sleep';
import type { UlmDataRow } from '../../src/data/engine/dataItems';
import { answer, createProvider, getIds, market, OPEN_MARKET, resources, sockets } from './engine';
import { compare, time } from './measure';

const MINUTE = 60_000;

/** Live batches of a stream of 300 instruments, for each number of them that is quoted. */
export const measureBatches = async (counts: readonly number[]) => {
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
      // The minutes run on across counts, so no run repeats an earlier time. Three counts of 80
      // runs end 240 minutes on, at 15:00 in New York.
      const now = OPEN_MARKET + ++minutes * MINUTE;
      const frames = ULXs.map(ULX => {
        const instrument = findInstrument(ULX)!;
        return JSON.stringify(market.recordOf(market.viewOf(instrument, now)));
      });
      // All the frames are parsed here, even when only one of them is handed to the engine.
      const baseline = time(() => frames.forEach(frame => JSON.parse(frame)));

      // The end of the batch window, without the wait for it.
      let endWindow: (() => void) | undefined;
      // Must be in place before the first frame arrives, since the engine sets its timer then.
      // Only the last callback is kept.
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

      // Compares by reference: a row without a quote must stay the same object. A run that skipped
      // work would otherwise pass as a fast one.
      const changed = rows.filter((row, i) => row !== before.rows[i]).length;
      if (lists !== before.lists + 1 || changed !== count) {
        throw new Error(`${changed} rows in ${lists - before.lists} lists for ${count} quotes`);
      }
      return [baseline, own];
    });

  const results = [];
  for (const count of counts) results.push(await measureQuoted(count));
  subscription.unsubscribe();
  return results;
};
