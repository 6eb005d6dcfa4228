import {
  calculateEMA,
  calculateEMARSI,
  calculateRSI,
  calculateSMA,
  calculateZScore,
} from './indicators';

const series = (...closes: number[]) => closes.map((close, date) => ({ date, close, open: 10 }));
const values = (records: { value: number }[]) => records.map(({ value }) => value);

it('smooths gains and losses over a series', () => {
  const prices = series(1, 2, 1, 2);
  expect(calculateRSI(prices, 2)).toEqual([
    { date: 2, value: 50, avgGain: 0.5, avgLoss: 0.5 },
    { date: 3, value: 75, avgGain: 0.75, avgLoss: 0.25 },
  ]);
  expect(values(calculateEMARSI(prices, 2))).toEqual([50, expect.closeTo(83.3333, 4)]);
});

it.each([
  ['EMA', calculateEMA],
  ['SMA', calculateSMA],
])('gives one %s for each full window', (_, calculate) => {
  const prices = series(1, 2, 3, 4);
  expect(values(calculate(prices, 2))).toEqual([1.5, 2.5, 3.5]);
  expect(calculate(prices, 4)).toEqual([{ date: 3, value: 2.5 }]);
  expect(values(calculate(prices, 3, 'open'))).toEqual([10, 10]);
  expect(calculate(prices, 5)).toEqual([]);
  expect(calculate(prices, 0)).toEqual([]);
});

it('needs one more price than the period for an RSI', () => {
  const prices = series(...Array.from({ length: 15 }, (_, i) => i));
  expect(values(calculateRSI(prices))).toEqual([100]);
  expect(calculateRSI(prices.slice(1))).toEqual([]);
});

it('scores a change only against a volatility', () => {
  expect(calculateZScore(0.1, 15.874)).toBeCloseTo(10, 9);
  expect(calculateZScore(NaN, 20)).toBeNull();
  expect(calculateZScore(0.1, null)).toBeNull();
});
