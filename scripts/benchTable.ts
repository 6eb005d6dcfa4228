// Measures the table of the detail view in the built app, against a plain HTML table.
import { setTimeout as wait } from 'node:timers/promises';
import type { Browser } from 'playwright-core';
import {
  cellsOf,
  getOffsets,
  LIVE_COLUMNS,
  quote,
  rememberWatchlist,
  showTable,
  showWatchlist,
  watchCells,
  WEEKEND,
} from '../e2e/detailView';
import { demo, launchBrowser, phone, startService } from '../e2e/harness';
import type { WatchlistContainerDTO } from '../src/services/watchlists';
import { type Measure, summarize } from './bench/measure';
import { printHeading, report } from './bench/report';
import { createBaseline, createStopwatch } from './bench/threadTime';

/**
 * Rounds 0 to 2 run like the rest, but their times are cut off before the summary: 3 + 9 = 12
 * rounds leave nine values for each step.
 */
const WARM_UP = 3;
const RUNS = 9;
/** Longer than the engine collects quotes. */
const BATCH_WAIT = 1000;
const WHEEL_STEPS = 20;
const WHEEL_PAUSE = 40;

type Call = <Answer>(path: string, body?: unknown, token?: string) => Promise<Answer>;
type Stored = Required<WatchlistContainerDTO>;
type Quotes = ReturnType<typeof quote>[];

/** Runs the steps in turns, so that all meet the same machine. */
const measure = async (...steps: ((round: number) => Promise<number>)[]): Promise<Measure[]> => {
  const times = steps.map((): number[] => []);
  for (let round = 0; round < WARM_UP + RUNS; round++) {
    // The steps are awaited one after the other, as two at once would compete for the machine. The
    // round number lets a step alternate between two states.
    for (const [index, step] of steps.entries()) times[index].push(await step(round));
  }
  return times.map(all => summarize(all.slice(WARM_UP)));
};

/**
 * A missed aim only sets the exit code, so the checks after it still run and print. A thrown
 * error, in contrast, ends the run.
 */
const check = (name: string, result: string, isMet: boolean) => {
  if (!isMet) process.exitCode = 1;
  console.log(`${name.padEnd(46)} ${result.padStart(51)}  ${isMet ? 'ok' : 'MISSED'}`);
};

const openTable = async (browser: Browser, address: string, call: Call, watchlistId: string) => {
  const stored = rememberWatchlist(watchlistId, 'Benchmark', { columns: LIVE_COLUMNS });
  // The entries go in with the new browser context, since the app has to find them when it first
  // loads. Their origin has to be the address opened below.
  const localStorage = Object.entries(stored).map(([name, value]) => ({ name, value }));
  const page = await browser.newPage({
    viewport: phone,
    storageState: { cookies: [], origins: [{ origin: address, localStorage }] },
  });
  await page.goto(address);
  await showWatchlist(page);
  await showTable(page);
  // Wheel events go to whatever lies under the pointer, so it has to rest on the table before any
  // wheel step.
  await page.mouse.move(200, 400);
  await wait(2 * BATCH_WAIT);
  const time = await createStopwatch(page);

  // Looks for the price with two decimals, so 87.1 is sought as 87.10. Cells that are not drawn
  // cannot match: the row has to be in view.
  const expectPrice = async (record: Quotes[number]) => {
    const price = Number(record[9]).toFixed(2);
    if (!(await cellsOf(page, 'lastPrice').allTextContents()).includes(price)) {
      throw new Error(`The price ${price} of ${record[0]} has not reached the screen.`);
    }
  };
  /** Nothing looks at the page meanwhile: that would count as its work. */
  const send = (quotes: Quotes) =>
    time(async () => {
      await call('/test/quotes', quotes);
      // The wait is part of the measured step, so that the work for the collected quotes falls
      // into it. Idling adds next to nothing, as the stopwatch counts main-thread work and not
      // elapsed time.
      await wait(BATCH_WAIT);
    });
  const wheel = (x: number, y: number) =>
    time(async () => {
      for (let step = 0; step < WHEEL_STEPS; step++) {
        await page.mouse.wheel(x / WHEEL_STEPS, y / WHEEL_STEPS);
        await wait(WHEEL_PAUSE);
      }
      await wait(5 * WHEEL_PAUSE);
    });
  const list = page.getByTestId('detail-view-sections');
  const scrollTo = async (top: number) => {
    await list.evaluate((element, y) => (element.scrollTop = y), top);
    await wait(5 * WHEEL_PAUSE);
  };

  return {
    page,
    send,
    wheel,
    scrollTo,
    expectPrice,
    /** A batch whose first quote is for a row in view. */
    batch: async (quotes: Quotes) => {
      const duration = await send(quotes);
      await expectPrice(quotes[0]);
      return duration;
    },
    scrollDown: async () => {
      const duration = await wheel(0, 1600);
      // Reading the position and going back happen after the timing. Each round has to start from
      // 0 again, or the comparison with 1,600 would fail.
      const top = await list.evaluate(element => element.scrollTop);
      if (top !== 1600) throw new Error(`The table has scrolled by ${top}, not by 1600.`);
      await scrollTo(0);
      return duration;
    },
  };
};

const run = async (browser: Browser, address: string) => {
  const call: Call = async (path, body, token) => {
    const response = await fetch(address + path, {
      method: body ? 'POST' : 'GET',
      headers: { 'content-type': 'application/json', authorization: `Bearer ${token}` },
      body: JSON.stringify(body),
    });
    if (!response.ok) throw new Error(`${path} has answered ${response.status}.`);
    return response.status === 204 ? undefined : response.json();
  };
  await call('/test/reset', { now: WEEKEND });
  const { jwt } = await call<{ jwt: string }>('/authentication/login', demo);
  const WATCHLISTS = '/api/v3/users/watchlists';
  const { data: document } = await call<Stored>(`${WATCHLISTS}/watchlist-large`, undefined, jwt);
  const { ULXs } = document;
  const [group] = document.tickersListGroups!;
  const first = ULXs.slice(0, 100);
  const { data: hundred } = await call<Stored>(
    WATCHLISTS,
    {
      title: 'Hundred',
      ULXs: first,
      tickersListGroups: [{ ...group, sections: [group.sections[0]], ULXsOrder: first }],
      columnGroups: [],
      isPublic: false,
    },
    jwt,
  );

  const baseline = await createBaseline(browser);
  const large = await openTable(browser, address, call, 'watchlist-large');
  let batches = 0;
  /** Every batch moves all prices by enough to show in every column, and keeps their order. */
  const quotesFor = (ids: string[], getRank = (position: number) => position) => {
    // The level runs 70, 87, 104, 121, 85 and so on, within 70 to 122. Successive batches differ
    // by 17 or 36, and a level returns only after 53 batches. The rank adds 0.1 per place, up to
    // 29.9 for 300 rows.
    const level = 70 + ((batches++ * 17) % 53);
    return ids.map((id, position) => quote(id, level + getRank(position) / 10, level * 20_000));
  };

  printHeading();
  const [plain, all, hidden] = await measure(
    baseline,
    () => large.batch(quotesFor(ULXs)),
    () => large.send(quotesFor(ULXs.slice(200))),
  );
  report('a batch for all 300', all, plain, 1.5);
  report('a batch for 100 rows that are not drawn', hidden, plain, 0.25);

  // The watch has to begin before the batch. This round also proves the watch itself: unless it
  // notices every live column, the zero changes expected next would mean nothing.
  let getChanged = await watchCells(large.page);
  await large.batch(quotesFor(ULXs));
  const moved = new Set(await getChanged());
  const still = LIVE_COLUMNS.map(({ key }) => key).filter(key => !moved.has(key));
  if (still.length > 0) throw new Error(`A batch for all has not moved ${still.join(', ')}.`);

  getChanged = await watchCells(large.page);
  const far = quotesFor(ULXs.slice(200));
  await large.send(far);
  const { length } = await getChanged();
  check('  its changed cells', `${length}, aim 0`, length === 0);
  // Row 200 lies at 200 * 40 = 8,000 px. Finding its new price there shows that the batch did
  // arrive, and that the count of zero does not come from lost quotes.
  await large.scrollTo(200 * 40);
  await large.expectPrice(far[0]);
  await large.scrollTo(0);

  // Sets the price to 90 before the watch begins, so that the next quote differs from this one in
  // its volume alone.
  await large.batch([quote(ULXs[0], 90, 1_000_000)]);
  getChanged = await watchCells(large.page);
  await large.send([quote(ULXs[0], 90, 2_000_000)]);
  const changed = (await getChanged()).join(', ');
  check('cells changed by one volume', changed, /^(relativeVolume, )?volume$/.test(changed));

  const readTickers = () => cellsOf(large.page, 'ticker').allTextContents();
  // The first ticker has a second listing among the rows.
  const [, watched] = await readTickers();
  const sort = () => large.page.getByTestId('header-today-change-pct').click();
  await sort();
  // In odd rounds places 0 to 10 get the ranks 10 to 0, so place 1 moves from rank 1 to rank 9,
  // and back in the next round.
  const [plainAgain, sorted] = await measure(baseline, async round => {
    // Ten of the first eleven have quotes, and turn their order round with each batch.
    const duration = await large.batch(
      quotesFor(ULXs, at => (round % 2 && at < 11 ? 10 - at : at)),
    );
    // Read after the timing. A ticker that is not drawn gives -1, which counts as not moved down.
    const hasMovedDown = (await readTickers()).indexOf(watched) > 5;
    if (hasMovedDown !== (round % 2 === 1)) throw new Error('The sort has not followed the batch.');
    return duration;
  });
  report('all 300, sorted, ten rows in view move', sorted, plainAgain, 3);
  await sort();
  await sort();
  // The clicks have left the pointer on the header, but the wheel steps below need it over the
  // rows.
  await large.page.mouse.move(200, 400);

  const small = await openTable(browser, address, call, hundred.id!);
  // Both tables get quotes for the same 20 rows, so what differs is the number of rows around
  // them.
  const [twentyOfLarge, twentyOfSmall] = await measure(
    () => large.batch(quotesFor(ULXs.slice(0, 20))),
    () => small.batch(quotesFor(ULXs.slice(0, 20))),
  );
  report('20 rows in view: 300 tickers against 100', twentyOfLarge, twentyOfSmall, 1.3);

  const [plainDown, down, downSmall] = await measure(baseline, large.scrollDown, small.scrollDown);
  report('scrolling down 1,600 px', down, plainDown, 4);
  report('  300 tickers against 100', down, downSmall, 1.3);

  // Where two sections are drawn.
  await large.scrollTo(3700);
  const header = large.page.getByTestId('sideways-header');
  const end = await header.evaluate(list => list.scrollWidth - list.clientWidth);
  // Rounded up so that each of the 20 events moves by whole pixels: an end at 990 gives 1,000, or
  // 50 per event. The surplus of at most 19 px is stopped by the end itself.
  const way = WHEEL_STEPS * Math.ceil(end / WHEEL_STEPS);
  const ends = new Set<number>();
  const [plainSideways, sideways] = await measure(baseline, async () => {
    const duration = await large.wheel(way, 0);
    for (const offset of await getOffsets(large.page)) ends.add(offset);
    await large.wheel(-way, 0);
    return duration;
  });
  report('scrolling sideways to the end', sideways, plainSideways, 4);
  // The set holds a single value only if header and sections stood at the same offset after every
  // round, warm-up included. One that lags behind adds a second value, and the comparison with the
  // end fails.
  const offsets = [...ends].join(', ');
  check('  offsets of header and sections', `${offsets}, aim ${end}`, offsets === `${end}`);
};

const main = async () => {
  const { service, address } = await startService();
  const browser = await launchBrowser();
  try {
    await run(browser, address);
  } finally {
    await browser.close();
    service.kill();
  }
};

void main();
