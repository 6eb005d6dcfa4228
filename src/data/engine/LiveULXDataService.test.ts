import type { Subscription } from 'rxjs';
import { LiveULXDataService } from './LiveULXDataService';
import { FakeSocket } from './testing/fakeService';

const frame = (id: string, price: number, more: Record<number, unknown> = {}) =>
  Object.assign([id, 1, 1, 1, 1, 1, null, null, null, price, 5, 7, null, null, null, 1], {
    16: 'market',
    ...more,
  });

let service: LiveULXDataService;
const subscriptions: Subscription[] = [];

const follow = (...ULXs: string[]) => {
  const batches: [string, unknown][][] = [];
  const subscription = service
    .connect(ULXs)
    .subscribe(quotes => batches.push(quotes.map(({ id, marketPrice }) => [id, marketPrice])));
  subscriptions.push(subscription);
  return { batches, end: () => subscription.unsubscribe() };
};
const sockets = () => FakeSocket.open.map(socket => socket.ULXs);

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(console, 'error').mockImplementation();
  jest.spyOn(console, 'log').mockImplementation();
  FakeSocket.all = [];
  service = new LiveULXDataService('ws://service', 650, FakeSocket);
});
afterEach(() => {
  subscriptions.splice(0).forEach(subscription => subscription.unsubscribe());
  service.destroy();
  jest.useRealTimers();
  // Development builds show each one to the user, and a socket breaks with every lost connection.
  expect(console.error).not.toHaveBeenCalled();
  jest.restoreAllMocks();
});

it('hands quotes on in windows that start with the first one', () => {
  const { batches } = follow('a', 'b');
  jest.advanceTimersByTime(250);
  const [socket] = FakeSocket.open;
  const times = [0, 100, 700, 1310];
  times.forEach((time, i) => setTimeout(() => socket.send(frame(i % 2 ? 'b' : 'a', i)), time));
  jest.advanceTimersByTime(650);
  expect(batches.slice(1)).toEqual([
    [
      ['a', 0],
      ['b', 1],
    ],
  ]);
  jest.advanceTimersByTime(699);
  expect(batches).toHaveLength(2);
  jest.advanceTimersByTime(1);
  expect(batches[2]).toEqual([
    ['a', 2],
    ['b', 3],
  ]);
});

it('keeps what a socket has brought when another one takes its place', () => {
  const { batches } = follow('a');
  jest.advanceTimersByTime(250);
  follow('b');
  FakeSocket.open[0].send(frame('a', 1));
  jest.advanceTimersByTime(250);
  expect(sockets()).toEqual([['a', 'b']]);
  FakeSocket.open[0].send(frame('a', 2));
  jest.advanceTimersByTime(399);
  expect(batches).toEqual([[]]);
  jest.advanceTimersByTime(1);
  expect(batches[1]).toEqual([
    ['a', 1],
    ['a', 2],
  ]);
});

it('keeps addresses short, and sockets as long as the same instruments are followed', () => {
  const all = Array.from({ length: 556 }, (_, i) => `eq-${100_000 + i}`);
  const first = follow(...all.slice(0, 555));
  jest.advanceTimersByTime(250);
  expect(sockets().map(ULXs => ULXs.length)).toEqual([555]);
  const last = follow(all[555]);
  follow(all[3]);
  jest.advanceTimersByTime(250);
  expect(sockets().map(ULXs => ULXs.length)).toEqual([555, 1]);
  expect(FakeSocket.all).toHaveLength(3);
  first.end();
  last.end();
  jest.advanceTimersByTime(250);
  expect(sockets()).toEqual([[all[3]]]);
});

it('drops what is no quote', () => {
  const { batches } = follow('a/b');
  jest.advanceTimersByTime(250);
  expect(FakeSocket.all[0].url).toBe('ws://service/v2/live-data?tickers=a%2Fb');
  const quote = frame('a/b', 1);
  FakeSocket.all[0].send('{', 'null', {}, quote.slice(0, 16), frame('a/b', 1, { 16: null }), quote);
  jest.advanceTimersByTime(650);
  expect(batches).toEqual([[], [['a/b', 1]]]);
});

it('goes on without an id that no address can hold', () => {
  follow('\ud800');
  jest.advanceTimersByTime(250);
  expect(sockets()).toEqual([]);
  const { batches } = follow('a');
  jest.advanceTimersByTime(250);
  expect(sockets()).toEqual([['a']]);
  FakeSocket.open[0].send(frame('a', 1));
  jest.advanceTimersByTime(650);
  expect(batches).toEqual([[], [['a', 1]]]);
});

it('tries again ever later, but not after a normal close', () => {
  follow('a');
  jest.advanceTimersByTime(250);
  const waits = Array.from({ length: 11 }, () => {
    const opened = FakeSocket.all.length;
    FakeSocket.open[0].fail(1006);
    let seconds = 0;
    for (; FakeSocket.all.length === opened; seconds++) jest.advanceTimersByTime(1000);
    return seconds;
  });
  expect(waits).toEqual([2, 4, 6, 8, 10, 12, 14, 16, 18, 20, 20]);
  FakeSocket.open[0].fail(1000);
  jest.advanceTimersByTime(60_000);
  expect(sockets()).toEqual([]);
});

it('starts with the last quotes, known when the stream is consumed', () => {
  follow('a');
  jest.advanceTimersByTime(250);
  const late$ = service.connect(['a']);
  FakeSocket.open[0].send(frame('a', 1), frame('a', 2));
  jest.advanceTimersByTime(650);
  const prices: unknown[] = [];
  subscriptions.push(late$.subscribe(quotes => prices.push(...quotes.map(q => q.marketPrice))));
  expect(prices).toEqual([2]);
});

it('forgets the quotes of instruments that nobody follows, components included', () => {
  const { end } = follow('fx-mbj0ff');
  follow('a');
  jest.advanceTimersByTime(250);
  expect(sockets()).toEqual([['a', 'fx-c4u6vv', 'fx-2botqg']]);
  FakeSocket.open[0].send(frame('fx-c4u6vv', 1350), frame('fx-2botqg', 360));
  jest.advanceTimersByTime(650);
  expect(follow('fx-mbj0ff', 'fx-2botqg').batches).toEqual([
    [
      ['fx-mbj0ff', 3.75],
      ['fx-2botqg', 360],
    ],
  ]);
  subscriptions.pop()?.unsubscribe();
  end();
  expect(follow('fx-mbj0ff', 'fx-2botqg').batches).toEqual([[]]);
});

it('closes a socket that is torn down while it connects, once it is open', () => {
  const { end } = follow('a');
  jest.advanceTimersByTime(250);
  const [socket] = FakeSocket.all;
  socket.readyState = 0;
  end();
  jest.advanceTimersByTime(1250);
  socket.readyState = 1;
  jest.advanceTimersByTime(1000);
  expect(socket.readyState).toBe(3);
});
