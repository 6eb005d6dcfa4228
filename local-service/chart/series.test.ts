import { TimeFrame } from '../../src/core/model/appTypes';
import { createClock } from '../clock';
import { createMarket } from '../market';
import { DAY, newYork } from '../market/calendar';
import { createSeries } from './series';

const create = (now: number) => {
  const market = createMarket({ seed: 1, clock: createClock(now) });
  const draw = (command: string, ULX: string, frame: string) =>
    createSeries(market, `${command};${ULX};0;line`, frame, now)!;
  return { market, draw };
};

it.each([
  ['before the opening', 8],
  ['in the session', 11],
  ['in the evening', 20.5],
])('%s the chart of the day ends at the change that the rows show', (_, hours) => {
  const now = newYork('2026-03-11', hours);
  const { market, draw } = create(now);
  for (const instrument of market.instruments.filter(({ ULX }) => /^(id|et)-/.test(ULX))) {
    const view = market.viewOf(instrument, now);
    const { points } = draw('gip-performance', instrument.ULX, TimeFrame.FRAME_1D);
    const base = market.baseOf(view, true)!.value;
    expect(points.at(-1)![1]).toBeCloseTo(100 * (view.quote.market!.price / base - 1), 9);
  }
});

it('every frame begins when it should and fits a screen', () => {
  const now = newYork('2026-03-11', 11);
  const { draw } = create(now);
  const begins = Object.values(TimeFrame).map(frame => {
    const { points } = draw('gm', 'eq-usfull', frame);
    expect(points.length).toBeGreaterThan(1);
    expect(points.length).toBeLessThanOrEqual(600);
    expect(points.at(-1)![0]).toBe(now);
    if (frame !== TimeFrame.FRAME_1D) expect(points[0][1]).toBe(0);
    return [frame, new Date(points[0][0]).toISOString().slice(0, 10)];
  });
  expect(Object.fromEntries(begins)).toMatchObject({
    '-1 day': '2026-03-11',
    '-5 days': '2026-03-04',
    mtd: '2026-02-27',
    '-1 months': '2026-02-11',
    qtd: '2025-12-31',
    ytd: '2025-12-31',
    '-1 years': '2025-03-11',
    '-5 years': '2021-03-11',
  });
  for (const unknown of ['unknown', '-2 years', 'constructor']) {
    expect(draw('gm', 'eq-usfull', unknown)).toEqual(draw('gm', 'eq-usfull', '-1 years'));
  }
});

it('what cannot be drawn has no points, and a malformed item no series', () => {
  const now = newYork('2026-03-11', 11);
  const { market, draw } = create(now);
  expect(draw('gf.ebitda-fq', 'et-uslive', '-1 years').points).toEqual([]);
  expect(draw('constructor', 'eq-usfull', '-1 years').points).toEqual([]);
  expect(draw('gm', 'eq-nobody', '-1 years').points).toEqual([]);
  for (const item of ['', 'gm', 'gm;eq-usfull', 'gm;eq-usfull;x;line', 'gm;eq-usfull;0;line;']) {
    expect(createSeries(market, item, '-1 years', now)).toBeUndefined();
  }
  const drawdowns = draw('drawdown-from-peak', 'eq-losses', 'all').points.map(([, value]) => value);
  expect(Math.max(...drawdowns)).toBe(0);
});

it('the change of a yield below zero has the direction of its move', () => {
  const { market } = create(newYork('2026-03-11', 11));
  const { time } = market.closes('bn-skozdo').find(({ value }) => value < 0)!;
  const { draw } = create(time + 365 * DAY);
  const [prices, changes] = ['g', 'price-return'].map(command =>
    draw(command, 'bn-skozdo', TimeFrame.FRAME_1Y).points.map(([, value]) => value),
  );
  expect(prices[0]).toBeLessThan(0);
  expect(changes.map(Math.sign)).toEqual(prices.map(price => Math.sign(price - prices[0])));
});
