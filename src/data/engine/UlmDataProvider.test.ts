/*
 * Runs the data provider against a faked service, faked sockets and a clock that moves only when a
 * test advances it. `start` subscribes to one stream and collects what it emits and how it fails,
 * while the helpers it returns push a request, push socket frames or read the newest list of rows.
 * Answers and quotes arrive only once the clock is advanced, so a test first acts, then advances,
 * then looks. Sockets and subscriptions are shared between tests and must be cleared around each
 * one.
 */
import { BehaviorSubject, Subject, type Subscription } from 'rxjs';
import { apiKeyResourcesMap } from '../registry/apiKeyResources';
import type { UlmDataRow } from './dataItems';
import { LiveULXDataService } from './LiveULXDataService';
import { createProvider, FakeSocket } from './testing/fakeService';
import type { UlmDataParams } from './types';
import type { UlmDataProviderOptions } from './UlmDataProvider';

/**
 * The default date is the day before the faked clock starts. Tests that weigh an answer against a
 * quote pass a time in milliseconds instead, such as `NOON`.
 */
const on = (value: unknown, date: unknown = '2024-05-01') => ({ value, date });
/**
 * An unknown key gives undefined in spite of the `!`. The provider then drops that column with a
 * warning, so a misspelt key shows up as a missing value and not as an error here.
 */
const resourcesOf = (...keys: string[]) => keys.map(key => apiKeyResourcesMap.get(key)!);
/**
 * Keeps the order of the rows, so a comparison with this string checks the order as well as the
 * ids.
 */
const rowsOf = (rows: UlmDataRow[]) => rows.map(({ id }) => id).join(' ');
/**
 * A row with one property has nothing but its id, which marks the list handed out before the
 * values. An empty list makes this throw.
 */
const isBare = (rows: UlmDataRow[]) => Object.keys(rows[0]).length === 1;
/** Lets answers arrive. */
const settle = () => jest.advanceTimersByTimeAsync(0);
/** What was loaded a moment ago would not be loaded again. */
const untilReloadsCount = () => jest.advanceTimersByTimeAsync(3000);

/**
 * Filled by `start` and by tests that subscribe on their own, and emptied after each test.
 */
const subscriptions: Subscription[] = [];
const start = (
  values: Parameters<typeof createProvider>[0],
  options?: Partial<UlmDataProviderOptions>,
) => {
  const service = createProvider(values, options);
  // A plain Subject replays nothing. `start` subscribes before it returns, so the first request of
  // a test is not lost.
  const requests$ = new Subject<Parameters<typeof service.provider.loadStaticULXsData>[0]>();
  const lists: UlmDataRow[][] = [];
  const failures: unknown[] = [];
  const subscription = service.provider.loadULXsData(requests$).subscribe({
    next: rows => lists.push(rows),
    // Collected so that a test can check that a stream failed, or that it did not.
    error: error => failures.push(error),
  });
  subscriptions.push(subscription);
  // Both lists are split at spaces, so 'A B' asks for two instruments. This waits for answers
  // only; tests that need an open socket advance the clock further.
  const ask = async (ULXs: string, keys: string, more?: Partial<UlmDataParams>) => {
    requests$.next({ ULXs: ULXs.split(' '), resources: resourcesOf(...keys.split(' ')), ...more });
    await settle();
  };
  // Sends all frames in one go, so they belong to one batch, and then gives the batch time to come
  // out. With no socket open nothing is sent, and `read` still shows the old values.
  const quote = async (...frames: unknown[]) => {
    FakeSocket.open.forEach(socket => socket.send(...frames));
    await jest.advanceTimersByTimeAsync(650);
  };
  // Looks at the newest list only. Without an id it takes the first row, which is enough for
  // streams of one instrument.
  const read = (key: string, id?: string) => {
    const rows = lists[lists.length - 1];
    return (id ? rows.find(row => row.id === id)! : rows[0])[key];
  };
  return { ...service, requests$, lists, failures, subscription, ask, quote, read };
};

beforeEach(() => {
  jest.useFakeTimers({ now: new Date('2024-05-02T15:00:00Z') });
  // The list of sockets is static. Without this, the counts of sockets would include those of
  // earlier tests.
  FakeSocket.all = [];
});
afterEach(() => {
  // Streams end before the real timers return, so whatever they still schedule or cancel stays on
  // the fake clock. `splice(0)` empties the shared array while handing out its content.
  subscriptions.splice(0).forEach(subscription => subscription.unsubscribe());
  jest.useRealTimers();
  jest.restoreAllMocks();
});

const MINUTE = 60_000;
/**
 * One hour after the faked clock starts. Quotes are placed just before or after it, by a
 * millisecond, to test which of two prices is the newer one.
 */
const NOON = Date.parse('2024-05-02T16:00:00Z');
/**
 * What a test may vary in a frame. Anything left out gets a default or is sent as null.
 */
interface Quote {
  price: number;
  base?: number;
  period?: string;
  time?: number;
  baseBefore?: number;
  prePrice?: number;
  preTime?: number;
}
/**
 * The fields count by position, and `time` fills two of them. `frame('A', { price: 95 })` gives
 * 'A', NOON, 100, '2024-05-01', null, '2024-04-30', null, null, null, 95, 500, NOON, null, null,
 * null, 400, 'market'.
 */
const frame = (id: string, { price, base = 100, period = 'market', time = NOON, ...q }: Quote) => [
  ...[id, time, base, '2024-05-01', q.baseBefore ?? null, '2024-04-30'],
  ...[q.prePrice ?? null, null, q.preTime ?? null, price, 500, time, null, null, null, 400, period],
];

describe('a stream of requests', () => {
  const price = { p_l: on(1), p_l_curr: on(2), vol: 3, t: 'T', t_n: 'N' };
  const values = { A: price, B: price, C: price, D: price };

  it('asks for no more than what each one changes', async () => {
    const { ask, lists, getAsked } = start(values);
    const both = 'lastPrice lastPriceCurr';
    // Each step is measured against the one before. Adding C asks for C alone, and dropping B asks
    // for nothing. A new currency asks again only for `p_l_curr`, and a new column only for `vol`.
    // Adding D together with a column loads everything for all three and starts from bare rows.
    // The last step asks for the new column and, because of the currency, for `p_l_curr`.
    const steps: [string, string, string][] = [
      ['A B', both, 'USD'],
      ['C A B', both, 'USD'],
      ['C A', both, 'USD'],
      ['C A', both, 'EUR'],
      ['C A', `${both} volume`, 'EUR'],
      ['C A D', `${both} volume name`, 'EUR'],
      ['C A D', `${both} volume name sector`, 'USD'],
    ];
    const seen = [];
    for (const [ULXs, keys, currency] of steps) {
      // Both counts are taken before the request, so the slices below hold only what this step
      // caused. `lists[handedOut]` is the first list of the step, handed out before its answer.
      const asked = getAsked().length;
      const handedOut = lists.length;
      await ask(ULXs, keys, { currency });
      seen.push([
        getAsked().slice(asked).join(),
        rowsOf(lists[lists.length - 1]),
        isBare(lists[handedOut]),
      ]);
    }
    // Rows that are kept stay in their old order with new ones at the end, so 'C A B' comes out as
    // 'A B C'. Only the full load in the sixth step takes over the order of the request.
    expect(seen).toEqual([
      ['A B: p_l p_l_curr (USD)', 'A B', true],
      ['C: p_l p_l_curr (USD)', 'A B C', false],
      ['', 'A C', false],
      ['C A: p_l_curr (EUR)', 'A C', false],
      ['C A: vol (EUR)', 'A C', false],
      ['C A D: p_l p_l_curr t t_n vol (EUR)', 'C A D', true],
      ['C A D: p_l_curr t_sec (USD)', 'C A D', false],
    ]);
  });

  it('loads everything for new instruments in another currency, and keeps the rows until then', async () => {
    const { ask, lists, getAsked, requests$ } = start(values);
    await ask('A', 'lastPrice', { currency: 'USD' });
    // Sent without waiting, so the next line sees the list from before the answer: A still shows
    // its old price, although the call asks for A again.
    requests$.next({ ULXs: ['A', 'B'], resources: resourcesOf('lastPrice'), currency: 'EUR' });
    expect(lists[lists.length - 1][0].lastPrice?.value).toBe(1);
    await settle();
    expect(getAsked()[1]).toBe('A B: p_l (EUR)');
  });

  it('forgets a request that was replaced before its answer', async () => {
    const { ask, requests$, lists, getAsked } = start(values);
    // Replaced before it is answered, so it never counts as loaded. The next request therefore
    // asks for A as well as B; asking for B alone would leave A without a value.
    requests$.next({ ULXs: ['A'], resources: resourcesOf('lastPrice') });
    await ask('A B', 'lastPrice');
    expect(getAsked()).toEqual(['A: p_l', 'A B: p_l']);
    expect(lists.slice(0, 3).map(rowsOf)).toEqual(['A', 'A B', 'A B']);
  });

  it('keeps sockets open for what both requests follow', async () => {
    const { ask } = start(values);
    await ask('A B', 'lastPrice');
    await jest.advanceTimersByTimeAsync(250);
    await ask('B A', 'lastPrice volume');
    await jest.advanceTimersByTimeAsync(250);
    // Counts every socket ever made, not just the open ones. Had the first request been left
    // before the second one was set up, a second socket could have been needed.
    expect(FakeSocket.all).toHaveLength(1);
  });

  it('leaves out what it does not know, with one warning', async () => {
    const warn = jest.spyOn(console, 'warn').mockImplementation();
    const { requests$, lists, provider } = start(values);
    const resources = [...resourcesOf('lastPrice'), null];
    requests$.next({ ULXs: ['', 'A', 'X', '123:GENERATED'], resources, disableWSData: true });
    await settle();
    expect(lists).toHaveLength(2);
    expect(lists[1].map(row => [row.id, row.lastPrice?.value])).toEqual([
      ['A', 1],
      ['X', undefined],
    ]);
    // The mapping above reads undefined whether or not the key exists. This checks that the key
    // itself is there.
    expect(lists[1][1]).toHaveProperty('lastPrice', undefined);
    await untilReloadsCount();
    provider.reload();
    await settle();
    expect(lists).toHaveLength(3);
    // Unknown resources are filtered once per request, and a reload reuses the filtered ones, so
    // it does not warn again.
    expect(warn).toHaveBeenCalledTimes(1);
  });

  it('gives each ticker the id of its own row, which the service does not send', async () => {
    const { ask, read } = start(values);
    await ask('A B', 'ticker');
    expect(['A', 'B'].map(id => read('ticker', id))).toMatchObject([
      { value: 'T', tickerULX: 'A' },
      { value: 'T', tickerULX: 'B' },
    ]);
  });

  it('has no value for a key that failed, or whose handler did', async () => {
    const error = jest.spyOn(console, 'error').mockImplementation();
    const { requests$, read } = start({ A: { p_l: { error: { code: 'ULM_101' } } } });
    // A handler type that does not exist, cast to satisfy the compiler. It makes the handling of
    // this one column throw, while the rest of the row must go on.
    const broken = { ...resourcesOf('lastPrice')[0], key: 'x', handlerType: 'NONE' as 'DATE' };
    requests$.next({ ULXs: ['A'], resources: [...resourcesOf('lastPrice'), broken] });
    await settle();
    expect([read('lastPrice'), read('x')]).toEqual([null, null]);
    expect(error).toHaveBeenCalledWith(new Error('Invalid load type NONE'));
  });

  it.each(['fails', 'is left'])(
    'follows nothing any more when it %s before the answer',
    async how => {
      const { client, requests$, failures, subscription, provider } = start(values);
      const failure = new Error('offline');
      jest.spyOn(client, 'post').mockRejectedValue(failure);
      requests$.next({ ULXs: ['A'], resources: resourcesOf('lastPrice') });
      if (how === 'fails') {
        await settle();
        expect(failures).toEqual([failure]);
      } else subscription.unsubscribe();
      // Without this wait a reload could be skipped as too early, and the single call counted
      // below would prove nothing.
      await untilReloadsCount();
      provider.reload();
      await jest.advanceTimersByTimeAsync(2000);
      expect(client.post).toHaveBeenCalledTimes(1);
      // Live interest is registered before the answer comes, so it has to be given up even when no
      // answer ever does.
      expect(FakeSocket.open).toEqual([]);
    },
  );

  it('ends after the answer when nothing is live, and at once when nothing is asked', async () => {
    // Not `start`, because its subject never completes. `loadStaticULXsData` sends one request and
    // completes, which lets the stream end once nothing is left to follow.
    const { provider } = createProvider(values);
    const resources = resourcesOf('lastPrice');
    const ended: string[] = [];
    for (const ULXs of [['A'], []]) {
      provider
        .loadStaticULXsData({ ULXs, resources, disableWSData: true })
        .subscribe({ complete: () => ended.push(ULXs.join()) });
    }
    // Checked before any time passes: the empty request, whose joined ids are '', has already
    // completed, while A still waits for its answer.
    expect(ended).toEqual(['']);
    await settle();
    expect(ended).toEqual(['', 'A']);
  });

  it('asks for 400 instruments a call, and for their closes without a currency', async () => {
    const ids = Array.from({ length: 401 }, (_, i) => `I${i}`);
    // I400 is the 401st instrument and so falls into the second call. Its price, read at the end,
    // shows that the answers of both calls are put together.
    const { ask, requests, read } = start({ I400: { p_l: on(7), p_c1y: on(1), p_crd: [on(1)] } });
    await ask(ids.join(' '), 'lastPrice sparkline_1Y', { currency: 'EUR' });
    const asked = requests.map(({ ids, keys, currency }) => {
      const fields = keys.map(({ key }) => key).sort();
      return [ids.length, fields.join(' '), currency];
    });
    expect(asked).toEqual([
      [400, 'p_c1y p_l', 'EUR'],
      [1, 'p_c1y p_l', 'EUR'],
      [400, 'p_crd', undefined],
      [1, 'p_crd', undefined],
    ]);
    expect(read('lastPrice', 'I400')?.value).toBe(7);
  });

  // With a price of 0, a dividend of 1 gives 1 / 0, which is Infinity, and a dividend of 0 gives 0
  // / 0, which is NaN. Both have to end as null.
  it.each([
    ['infinite', 1],
    ['no number', 0],
  ])('has no value for a result that is %s', async (_, dividend) => {
    const { ask, read } = start({ A: { p_l: on(0), f_dy: on(dividend) } });
    await ask('A', 'dy');
    expect(read('dy')).toBeNull();
  });
});

describe('a reload', () => {
  /** A stream of yesterday, whose high the service has put back since. */
  const startYesterday = async (more?: Partial<UlmDataParams>) => {
    // A and B share this one object, so changing it later changes what the service answers for
    // both. The price is dated NOON, so only a later quote may replace it.
    const row = { p_l: on(90, NOON), high_52w: on(120) };
    const stream = start({ A: row, B: row });
    await stream.ask('A B', 'lastPrice high52w', more);
    await untilReloadsCount();
    // Changed after the first load. From here on a high of 120 means that the reload has not been
    // answered, and 100 that it has.
    row.high_52w = on(100);
    return stream;
  };
  const unavailable = new Error('503');

  it.each([false, true])('asks for everything while the rows stay (no quotes: %s)', async off => {
    const { lists, getAsked, provider, read } = await startYesterday({ disableWSData: off });
    const before = lists.length;
    provider.reload();
    // A reload hands out nothing by itself, so no bare rows flash up before the new values.
    expect(lists).toHaveLength(before);
    await settle();
    expect(getAsked()).toEqual(['A B: high_52w p_l', 'A B: high_52w p_l']);
    expect(read('high52w')?.value).toBe(100);
  });

  it('is tried again after growing pauses, while quotes go on', async () => {
    const { client, provider, failures, quote, read } = await startYesterday();
    const tries: number[] = [];
    const post = jest.spyOn(client, 'post').mockImplementation(() => {
      tries.push(Date.now());
      return Promise.reject(unavailable);
    });
    provider.reload();
    await quote(frame('A', { price: 95, time: NOON + 1 }));
    expect(read('lastPrice')?.value).toBe(95);
    // The pauses double from 15 seconds up to a limit of 300. The eight tries span 15 + 30 + 60 +
    // 120 + 240 + 300 + 300 = 1065 seconds, which just fits into 18 minutes.
    await jest.advanceTimersByTimeAsync(18 * MINUTE);
    const pauses = tries.slice(1).map((time, i) => (time - tries[i]) / 1000);
    expect(pauses).toEqual([15, 30, 60, 120, 240, 300, 300]);

    post.mockRestore();
    // The next pause is 300 seconds again, so five minutes are enough for one more try, which now
    // reaches the working service.
    await jest.advanceTimersByTimeAsync(5 * MINUTE);
    // The answer's price is older than the quote.
    expect([read('high52w')?.value, read('lastPrice')?.value]).toEqual([100, 95]);
    expect(failures).toEqual([]);
    // One socket was made in all: neither the failures nor the answer that finally came
    // interrupted the quotes.
    expect(FakeSocket.all).toHaveLength(1);
    expect(FakeSocket.open).toHaveLength(1);
  });

  it('holds up no quote while it is on its way', async () => {
    const { client, provider, quote, read } = await startYesterday();
    // A promise that never settles keeps the reload on its way for the whole test.
    jest.spyOn(client, 'post').mockReturnValue(new Promise(() => undefined));
    provider.reload();
    await quote(frame('A', { price: 95, time: NOON + 1 }));
    expect(read('lastPrice')?.value).toBe(95);
  });

  it('is given up with the stream', async () => {
    const { client, provider, subscription } = await startYesterday();
    jest.spyOn(client, 'post').mockRejectedValue(unavailable);
    provider.reload();
    await settle();
    subscription.unsubscribe();
    // Long enough for several of the growing pauses. A single call shows that the pending retry
    // went with the subscription.
    await jest.advanceTimersByTimeAsync(10 * MINUTE);
    expect(client.post).toHaveBeenCalledTimes(1);
    expect(FakeSocket.open).toEqual([]);
  });

  // Each count includes the first load and the reload that the new request interrupts. Dropping an
  // instrument needs no call of its own, so repeating the reload makes 3. Adding a column needs
  // its own call besides, which makes 4. A request that loads everything settles the reload too,
  // which makes 3.
  it.each([
    ['drops an instrument', 'A', 'lastPrice high52w', 3],
    ['adds a column', 'A B', 'lastPrice high52w volume', 4],
    ['loads everything anyway', 'A B C', 'lastPrice high52w volume', 3],
  ])('stays due until answered, when a request meanwhile %s', async (_, ULXs, keys, calls) => {
    const { provider, ask, read, requests } = await startYesterday();
    provider.reload();
    await ask(ULXs, keys);
    expect(read('high52w')?.value).toBe(100);
    // The same request once more, to show that nothing is due any longer; another call would raise
    // the count.
    await ask(ULXs, keys);
    expect(requests).toHaveLength(calls);
  });

  it('fails no request that would have needed no call', async () => {
    const { client, provider, ask, lists, failures } = await startYesterday();
    jest.spyOn(client, 'post').mockRejectedValue(unavailable);
    provider.reload();
    // Dropping B needs no call, so the only thing that can fail here is the reload. The rows come
    // out and the stream lives on.
    await ask('A', 'lastPrice high52w');
    expect([rowsOf(lists[lists.length - 1]), failures]).toEqual(['A', []]);
  });

  it('hides no failure of a request that is still on its way', async () => {
    const { client, provider, requests$, failures } = start({});
    jest.spyOn(client, 'post').mockRejectedValue(unavailable);
    // Nothing has been answered yet, so this failure belongs to the request itself. The reload
    // that comes meanwhile must not swallow it, or the caller would wait for rows that never come.
    requests$.next({ ULXs: ['A'], resources: resourcesOf('lastPrice') });
    provider.reload();
    await settle();
    expect(failures).toEqual([unavailable]);
  });

  describe('for quotes that were missed', () => {
    const countCalls = async (getAsked: () => unknown[], time: number, act = () => {}) => {
      // Counted before `act`, so that calls it causes at once are included.
      const before = getAsked().length;
      act();
      await jest.advanceTimersByTimeAsync(time);
      return getAsked().length - before;
    };
    beforeEach(() => void jest.spyOn(console, 'log').mockImplementation());
    // The flag is static and has to be reset even if a test stops halfway, or sockets would be
    // refused in later tests. `void` keeps the hook from returning the assigned value.
    afterEach(() => void (FakeSocket.areRefused = false));

    it('comes once a minute while the sockets stay away, and once when they are back', async () => {
      const { getAsked } = await startYesterday();
      // Sockets are still accepted here, so the connection comes back by itself and no reload is
      // needed.
      FakeSocket.open[0].fail(1006);
      expect(await countCalls(getAsked, 5 * MINUTE)).toBe(0);

      FakeSocket.areRefused = true;
      FakeSocket.open[0].fail(1006);
      expect(await countCalls(getAsked, MINUTE - 1)).toBe(0);
      // Starts one millisecond before the first full minute and ends at five and a half, so it
      // covers the reloads of minutes one to five.
      expect(await countCalls(getAsked, 4.5 * MINUTE)).toBe(5);
      FakeSocket.areRefused = false;
      expect(await countCalls(getAsked, 5 * MINUTE)).toBe(1);
    });

    it('comes with the return of an app whose sockets have rested, and no second one for a new day', async () => {
      const isAwake$ = new BehaviorSubject(true);
      const { ask, getAsked, provider } = start(
        { A: { p_l: on(1) } },
        {
          liveULXDataService: new LiveULXDataService('ws://x', undefined, FakeSocket, isAwake$),
        },
      );
      await ask('A', 'lastPrice');
      await jest.advanceTimersByTimeAsync(250);
      isAwake$.next(false);
      expect(await countCalls(getAsked, 60 * MINUTE)).toBe(0);
      expect(FakeSocket.open).toEqual([]);
      // Waking up and the call for a reload happen in the same moment and have to end in one load,
      // not two.
      const comeBack = () => {
        isAwake$.next(true);
        provider.reload();
      };
      expect(await countCalls(getAsked, 500, comeBack)).toBe(1);
      expect(FakeSocket.open).toHaveLength(1);
      expect(await countCalls(getAsked, 5 * MINUTE)).toBe(0);

      // A phone stops the timers of an app that is away, and sockets may be refused after the return.
      isAwake$.next(false);
      FakeSocket.areRefused = true;
      isAwake$.next(true);
      // No socket can open now, and no time passed while the app was away. The return alone is
      // enough to cause the reload.
      expect(await countCalls(getAsked, 3000)).toBe(1);
    });
  });

  it('of holdings keeps their quotes going until the new ones have come', async () => {
    const { provider, client } = createProvider({});
    const holdings = (id: string) => ({ data: { holdings: { F: { [id]: { p_l: on(1) } } } } });
    // The first load finds A, the reload fails, and its retry finds B. Between the last two, A has
    // to stay followed.
    jest
      .spyOn(client, 'post')
      .mockResolvedValueOnce(holdings('A') as never)
      .mockRejectedValueOnce(unavailable)
      .mockResolvedValueOnce(holdings('B') as never);
    let shown: unknown;
    subscriptions.push(
      provider
        .loadStaticHoldingsULXData({ ULX: 'F', resources: resourcesOf('lastPrice') })
        .subscribe(rows => (shown = rows.map(row => [row.id, row.lastPrice?.value]))),
    );
    await untilReloadsCount();
    provider.reload();
    await settle();
    FakeSocket.open.forEach(socket => socket.send(frame('A', { price: 2 })));
    await jest.advanceTimersByTimeAsync(650);
    expect(shown).toEqual([['A', 2]]);
    // The first pause before a retry is 15 seconds, as in the test of growing pauses.
    await jest.advanceTimersByTimeAsync(15_000);
    expect(shown).toEqual([['B', 1]]);
    // A is no longer in the fund, so its socket interest has to go once B has taken its place.
    expect(FakeSocket.open.map(({ ULXs }) => ULXs)).toEqual([['B']]);
  });
});

describe('live values', () => {
  const follow = async (values: Record<string, unknown>, keys: string) => {
    const stream = start({ A: values });
    await stream.ask('A', keys);
    // Gives the socket time to open. Before that, `quote` would have nothing to send on.
    await jest.advanceTimersByTimeAsync(250);
    return stream;
  };

  it('ask for a currency only what depends on it', async () => {
    const { ask, getAsked } = start({ A: {} });
    await ask('A', 'lastPrice dy pe', { currency: 'USD' });
    await ask('A', 'lastPrice dy pe', { currency: 'EUR' });
    // `p_l` is here as an input of the other two columns: in the steps at the top, `lastPrice` did
    // not ask for it again when only the currency changed.
    const fields = 't_cat f_pe f_mkt f_so fest_esteps_ntm fest_estepsgaap_ntm p_b p_l';
    expect(getAsked()[1]).toBe(`A: ${fields.split(' ').sort().join(' ')} (EUR)`);
  });

  it('measure the pre-market from the base before', async () => {
    const keys = 'today-value-change today-change-pct extMarket volume';
    const values = { p_l: on(9), p_b_adj: on(8), vol: 7, mar_state: 'post' };
    const { quote, read } = await follow(values, keys);
    const pre = { price: 10.2, base: 10, baseBefore: 9.5, prePrice: 10.4, preTime: NOON };
    // The frame is dated 18 hours before its pre-market time. The change is taken from
    // `baseBefore`: 10.2 - 9.5 = 0.7, and 0.7 / 9.5 is about 0.0737.
    await quote(frame('A', { ...pre, period: 'pre', time: NOON - 18 * 60 * MINUTE }));
    expect(read('today-value-change')?.value).toBeCloseTo(0.7, 9);
    expect(read('today-change-pct')?.value).toBeCloseTo(0.0737, 4);
    expect(read('extMarket')).toMatchObject({
      changedValue: expect.closeTo(0.2, 9),
      status: 'pre',
    });
    expect(read('volume')?.value).toBe(7);
    // In the market period the plain base counts: 10.6 - 10 = 0.6, which is 0.06 of 10.
    await quote(frame('A', { price: 10.6, base: 10, time: NOON + 1 }));
    expect(read('today-value-change')?.value).toBeCloseTo(0.6, 9);
    expect(read('today-change-pct')?.value).toBeCloseTo(0.06, 9);
    expect(read('extMarket')).toBeNull();
  });

  it('tell the adjusted base from the plain one', async () => {
    // The two bases differ on purpose. Today's change uses the adjusted one, 90 - 98 = -8, and -8
    // / 98 is about -0.081633, while `chg1d` is 90 - 100 = -10.
    const values = { p_l: on(90), p_b: on(100), p_b_adj: on(98), p_1d: on(100), v_1y: on(15.874) };
    const keys = 'today-value-change today-change-pct chg1d zScore';
    const { quote, read } = await follow(values, keys);
    expect(keys.split(' ').map(key => read(key)?.value)).toEqual([
      -8,
      expect.closeTo(-0.081633, 6),
      -10,
      expect.closeTo(-10, 9),
    ]);
    // The quote brings a base of its own for today's change: 95 - 101 = -6. `chg1d` keeps
    // measuring from the loaded 100, which gives -5.
    await quote(frame('A', { price: 95, base: 101 }));
    expect([read('today-value-change')?.value, read('chg1d')?.value]).toEqual([-6, -5]);
  });

  it('move the extremes of 52 weeks until the next load', async () => {
    const values = { p_l: on(90), high_52w: on(100), low_52w: on(80) };
    const keys = 'high52w chg52wHigh chg52wHighPct chg52wLowPct rangePct52Week';
    const { quote, read, provider } = await follow(values, keys);
    const valuesNow = () => keys.split(' ').map(key => read(key)?.value);
    // From the loaded values: 90 - 100 = -10, which is -0.1 of the high; (90 - 80) / 80 = 0.125
    // above the low; and a range of 100 - 80 = 20.
    expect(valuesNow()).toEqual([100, -10, -0.1, 0.125, 20]);
    // Both in one batch: the second must not lose the high of the first.
    await quote(frame('A', { price: 101 }), frame('A', { price: 99, time: NOON + 1 }));
    // The first quote lifts the high to 101, and the second is measured from there: 99 - 101 = -2.
    // The range grows to 101 - 80 = 21.
    expect(valuesNow().slice(0, 2)).toEqual([101, -2]);
    expect(read('rangePct52Week')?.value).toBe(21);
    await untilReloadsCount();
    provider.reload();
    await settle();
    // The loaded high replaces the one raised by quotes. The last quote, 99, lies below it and
    // does not raise it again.
    expect(read('high52w')?.value).toBe(100);
  });

  it('never step back in time, nor back to loading', async () => {
    const { quote, read } = await follow({ p_l: on(90, NOON), pre_vol: 5 }, 'lastPrice');
    // One millisecond older than the loaded price, so it is ignored; the next quote, one
    // millisecond newer, is taken.
    await quote(frame('A', { price: 80, time: NOON - 1 }));
    expect(read('lastPrice')?.value).toBe(90);
    await quote(frame('A', { price: 91, time: NOON + 1 }));
    expect(read('lastPrice')?.value).toBe(91);
  });

  it('leave rows without a quote, and what no quote changes, as they are', async () => {
    const row = { p_l: on(1), t_sec: 'S' };
    const { ask, quote, lists } = start({ A: row, B: row });
    await ask('A B', 'lastPrice sector');
    await jest.advanceTimersByTimeAsync(250);
    const before = lists[lists.length - 1];
    await quote(frame('B', { price: 2 }));
    const after = lists[lists.length - 1];
    // `toBe` compares identity: a row without a quote has to be the same object, not an equal
    // copy, so that callers can tell by reference that nothing changed.
    expect(after[0]).toBe(before[0]);
    expect(after[1].lastPrice?.value).toBe(2);
    // Without this, the identity check below would also pass if both values were undefined.
    expect(after[1].sector).toBeTruthy();
    expect(after[1].sector).toBe(before[1].sector);
  });
});

it('computes quarters from estimates and reports', async () => {
  const estimates = [1.25, 1.4, 1.5, 1.69].map((value, i) => [`fest_esteps_rp_fq${i}`, on(value)]);
  const { ask, read } = start({
    A: {
      fest_quarter_acteps: [1.3, 1.2, 1.1, 1].map(value => on(value)),
      'fest_acteps-quarterly': on(1.3),
      ...Object.fromEntries(estimates),
    },
  });
  // Traced: FQ0 is 1.25 - 1 = 0.25; FQ1 is 1.4 / 1.1 - 1; FQ2 is 1.5 / 1.2 - 1; FQ3 is 1.69 / 1.3
  // - 1. Against the quarter before, FQ0 is 1.25 / 1.3 - 1, about -0.038462.
  const expected: Record<string, number> = {
    EPS_EST_FQ0_YOY_CHG: 0.25,
    EPS_EST_FQ1_YOY_PCT: 0.272727,
    EPS_EST_FQ2_YOY_PCT: 0.25,
    EPS_EST_FQ3_YOY_PCT: 0.3,
    EPS_EST_FQ0_QOQ_PCT: -0.038462,
  };
  await ask('A', Object.keys(expected).join(' '));
  // The key is compared along with the value so that a failure names the column.
  for (const key in expected)
    expect([key, read(key)?.value]).toEqual([key, expect.closeTo(expected[key], 6)]);
});

it('hands out the holdings of a fund in their order, and follows those that are instruments', async () => {
  const { provider, client } = createProvider({});
  const holding = (weight: number) => ({ p_l: on(1), __context: { weight } });
  // Neither alphabetical nor reversed by accident: B comes before A, so any sorting on the way
  // would show in the result.
  const holdings = { B: holding(0.6), '123:GENERATED': holding(0.3), A: holding(0.1) };
  jest.spyOn(client, 'post').mockResolvedValue({ data: { holdings: { F: holdings } } as never });
  const load = async (includeGenerated: boolean) => {
    const lists: UlmDataRow[][] = [];
    const resources = resourcesOf('lastPrice', 'weight');
    const request = { ULX: 'F', resources, includeGenerated };
    subscriptions.push(
      provider.loadStaticHoldingsULXData(request).subscribe(rows => lists.push(rows)),
    );
    await jest.advanceTimersByTimeAsync(250);
    return lists[0].map(row => [row.id, row.weight?.value]);
  };
  expect(await load(false)).toEqual([
    ['B', 0.6],
    ['A', 0.1],
  ]);
  expect(await load(true)).toHaveLength(3);
  // Both loads are still subscribed and share one socket. The generated holding is in the second
  // list of rows but is not followed.
  expect(FakeSocket.open.map(({ ULXs }) => ULXs)).toEqual([['A', 'B']]);
});

it('takes a fund that the service has nothing for as one without holdings', async () => {
  const { provider, client } = createProvider({});
  // Null instead of an empty object. It has to give a single empty list, so that the caller sees
  // an answer and not an endless wait.
  jest.spyOn(client, 'post').mockResolvedValue({ data: { holdings: { F: null } } as never });
  const lists: UlmDataRow[][] = [];
  provider
    .loadStaticHoldingsULXData({ ULX: 'F', resources: resourcesOf('lastPrice') })
    .subscribe(rows => lists.push(rows));
  await settle();
  expect(lists).toEqual([[]]);
});
