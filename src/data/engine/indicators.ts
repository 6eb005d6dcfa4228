import { getChangeInValue } from './changeMath';

/*
 * Technical indicators: one step from the service's state, and whole series. A series is ordered
 * oldest first.
 */

interface PricePoint {
  readonly date?: unknown;
  readonly close?: number;
  readonly [field: string]: unknown;
}
export type PriceSeries = readonly PricePoint[];

export interface RSIRecord {
  readonly date?: unknown;
  readonly value: number;
  readonly avgGain: number;
  readonly avgLoss: number;
}
export interface AverageRecord {
  readonly date: unknown;
  readonly value: number;
}

const DEFAULT_RSI_PERIOD = 14;
/** The square root of the 252 trading days of a year, cut after the third decimal. */
const YEAR_TO_DAY = 15.874;

export const getGain = (current: number, previous: number) =>
  current > previous ? getChangeInValue(current, previous) : 0;

export const getLoss = (current: number, previous: number) =>
  current < previous ? Math.abs(getChangeInValue(current, previous)) : 0;

export const calculateRSIRecord = (
  entry: PricePoint | undefined,
  avgGain: number,
  avgLoss: number,
): RSIRecord => ({
  date: entry?.date,
  value: 100 - 100 / (1 + avgGain / avgLoss),
  avgGain,
  avgLoss,
});

const getClose = (series: PriceSeries, position: number) => series[position].close as number;

/** The mean gain or loss over the `period` steps after the start. */
export const calculateInitAvg =
  (rule: typeof getGain) =>
  (start: number, period: number, series: PriceSeries): number => {
    let total = 0;
    for (let i = start + 1; i <= start + period; i++) {
      total += rule(getClose(series, i), getClose(series, i - 1));
    }
    return total / period;
  };

type Smoothing = (value: number, previous: number, period: number) => number;

/** Wilder's smoothing. */
const smooth: Smoothing = (value, previous, period) => (previous * (period - 1) + value) / period;

const calculateRSISeries = (series: PriceSeries, period: number, step: Smoothing): RSIRecord[] => {
  if (!period || series.length < period + 1) return [];
  let avgGain = calculateInitAvg(getGain)(0, period, series);
  let avgLoss = calculateInitAvg(getLoss)(0, period, series);
  const records = [calculateRSIRecord(series[period], avgGain, avgLoss)];
  for (let i = period + 1; i < series.length; i++) {
    const close = getClose(series, i);
    const previous = getClose(series, i - 1);
    avgGain = step(getGain(close, previous), avgGain, period);
    avgLoss = step(getLoss(close, previous), avgLoss, period);
    records.push(calculateRSIRecord(series[i], avgGain, avgLoss));
  }
  return records;
};

export const calculateRSI = (series: PriceSeries, period = DEFAULT_RSI_PERIOD) =>
  calculateRSISeries(series, period, smooth);

/** One more day on top of the service's state. */
export const calculateRSIWithPrev = (
  close: number,
  previousClose: number,
  previousAvgGain: number,
  previousAvgLoss: number,
  period: number,
): RSIRecord =>
  calculateRSIRecord(
    undefined,
    smooth(getGain(close, previousClose), previousAvgGain, period),
    smooth(getLoss(close, previousClose), previousAvgLoss, period),
  );

export const getEMAMultiplier = (period: number) => 2 / (period + 1);

export const calculateEMAValue = (value: number, previous: number, multiplier: number) =>
  multiplier * (value - previous) + previous;

export const calculateEMARSI = (series: PriceSeries, period = DEFAULT_RSI_PERIOD) =>
  calculateRSISeries(series, period, (value, previous) =>
    calculateEMAValue(value, previous, getEMAMultiplier(period)),
  );

/** The window that ends at a position. A running total saves summing it afresh. */
export const calculateSMAItem = (
  position: number,
  period: number,
  series: PriceSeries,
  total = 0,
  field = 'close',
) => {
  const first = Math.max(position + 1 - period, 0);
  const at = (i: number) => series[i][field] as number;
  let sum = 0;
  if (total) sum = total - at(first - 1) + at(position);
  else for (let i = first; i <= position; i++) sum += at(i);
  return { total: sum, value: sum / period };
};

export const calculateSMA = (
  series: PriceSeries,
  period: number,
  field = 'close',
): AverageRecord[] => {
  if (!period || series.length < period) return [];
  const records: AverageRecord[] = [];
  let total = 0;
  for (let i = period - 1; i < series.length; i++) {
    const step = calculateSMAItem(i, period, series, total, field);
    total = step.total;
    records.push({ date: series[i].date, value: step.value });
  }
  return records;
};

export const calculateEMA = (
  series: PriceSeries,
  period: number,
  field = 'close',
): AverageRecord[] => {
  if (!period || series.length < period) return [];
  const multiplier = getEMAMultiplier(period);
  let { value } = calculateSMAItem(period - 1, period, series, 0, field);
  const records: AverageRecord[] = [{ date: series[period - 1].date, value }];
  for (let i = period; i < series.length; i++) {
    value = calculateEMAValue(series[i][field] as number, value, multiplier);
    records.push({ date: series[i].date, value });
  }
  return records;
};

/**
 * A day's change (a fraction) in daily standard deviations of the yearly volatility (in percent).
 * Without a finite volatility the volatility itself comes back.
 */
export const calculateZScore = <T>(change: number, volatility: T): number | null | T => {
  if (typeof volatility !== 'number' || !Number.isFinite(volatility)) return volatility;
  if (Number.isNaN(change)) return null;
  return (change / (volatility / YEAR_TO_DAY)) * 100;
};
