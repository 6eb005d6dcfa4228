/** The indicators that the app carries on from live prices, over closes with the oldest first. */

export const volatility = (closes: ArrayLike<number>, days: number) => {
  // Each return needs the close before it, so days returns take days + 1 closes.
  if (closes.length <= days) return null;
  let sum = 0;
  for (let index = closes.length - days; index < closes.length; index += 1) {
    sum += ((closes[index] - closes[index - 1]) / closes[index - 1]) ** 2;
  }
  // Squares are taken around zero, not around the mean, and scaled to 252 trading days. Daily
  // moves of 1 percent give about 15.9.
  return 100 * Math.sqrt((252 / days) * sum);
};

export const simpleAverage = (closes: ArrayLike<number>, period: number) => {
  if (closes.length < period) return null;
  let total = 0;
  // Leaves out the oldest close of the period, so that total can take one new price: closes of 2,
  // 3 and 4 give a total of 7 and an average of 3, and a next price of 5 gives (7 + 5) / 3 = 4.
  for (let index = closes.length - period + 1; index < closes.length; index += 1) {
    total += closes[index];
  }
  return { value: (total + closes[closes.length - period]) / period, total };
};

export const exponentialAverage = (closes: ArrayLike<number>, period: number) => {
  if (closes.length < period) return null;
  let average = 0;
  // Starts from the plain average of the first period. With a period of 3, closes of 1, 2, 3 and 6
  // start at 2 and then move half the distance to 6, ending at 4.
  for (let index = 0; index < period; index += 1) average += closes[index] / period;
  for (let index = period; index < closes.length; index += 1) {
    average += (2 / (period + 1)) * (closes[index] - average);
  }
  return average;
};

export const relativeStrength = (closes: ArrayLike<number>, period: number) => {
  if (closes.length <= period) return null;
  let avgGain = 0;
  let avgLoss = 0;
  for (let index = 1; index < closes.length; index += 1) {
    const change = closes[index] - closes[index - 1];
    const gain = Math.max(0, change);
    const loss = Math.max(0, -change);
    // The first period builds plain averages; after that, each change replaces one part in period
    // of the old average.
    if (index <= period) {
      avgGain += gain / period;
      avgLoss += loss / period;
    } else {
      avgGain = (avgGain * (period - 1) + gain) / period;
      avgLoss = (avgLoss * (period - 1) + loss) / period;
    }
  }
  // Without any movement the ratio below would be 0 / 0. Gains without losses need no such check:
  // the ratio is infinite and the value 100.
  if (!avgGain && !avgLoss) return null;
  const value = 100 - 100 / (1 + avgGain / avgLoss);
  return { value, close: closes[closes.length - 1], avgGain, avgLoss };
};

export interface Statistics {
  /** A year's return, in percent like all returns and deviations here. */
  growth: number;
  deviation: number;
  downside: number;
  /**
   * Zero or negative: closes of 100, 120 and 90 give -25.
   */
  drawdown: number;
  beta: number;
  correlation: number;
  skewness: number;
  kurtosis: number;
  /** Share of the months with a gain. */
  positiveMonths: number;
  trackingError: number;
  upCapture: number;
  downCapture: number;
}

/** Return and risk over daily closes, measured against those of a market on the same days. */
export const statistics = (
  closes: ArrayLike<number>,
  market: ArrayLike<number>,
): Statistics | null => {
  const count = closes.length - 1;
  // At least 22 returns also ensure that one whole month of 21 days is counted, so the share of
  // positive months never divides by zero.
  if (count < 22) return null;
  const returns = Float64Array.from({ length: count }, (_, i) => closes[i + 1] / closes[i] - 1);
  const marketReturns = Float64Array.from(returns, (_, i) => market[i + 1] / market[i] - 1);
  const mean = returns.reduce((sum, value) => sum + value, 0) / count;
  const marketMean = marketReturns.reduce((sum, value) => sum + value, 0) / count;
  let [square, cube, fourth, below, together, marketSquare, tracking] = [0, 0, 0, 0, 0, 0, 0];
  let [up, marketUp, down, marketDown] = [0, 0, 0, 0];
  returns.forEach((value, index) => {
    const distance = value - mean;
    const marketDistance = marketReturns[index] - marketMean;
    square += distance ** 2;
    cube += distance ** 3;
    fourth += distance ** 4;
    // Measures losses from zero, not from the mean; days with a gain add nothing but still count
    // in the average.
    below += Math.min(0, value) ** 2;
    together += distance * marketDistance;
    marketSquare += marketDistance ** 2;
    // Equals the deviation of the daily difference between the two returns from its own mean, so a
    // constant lead over the market adds no tracking error.
    tracking += (distance - marketDistance) ** 2;
    // Days on which the market stands still go with the falling ones.
    if (marketReturns[index] > 0) {
      up += value;
      marketUp += marketReturns[index];
    } else {
      down += value;
      marketDown += marketReturns[index];
    }
  });
  // Closes that never vary around their mean return would make the ratios below divide by zero.
  if (!square || !marketSquare) return null;
  let peak = closes[0];
  let drawdown = 0;
  let [months, gains] = [0, 0];
  for (let index = 0; index <= count; index += 1) {
    peak = Math.max(peak, closes[index]);
    drawdown = Math.min(drawdown, closes[index] / peak - 1);
    // Months are blocks of 21 trading days from the first close, and a remainder at the end is
    // ignored: 50 returns make two months.
    if (index >= 21 && index % 21 === 0) {
      months += 1;
      if (closes[index] > closes[index - 21]) gains += 1;
    }
  }
  const yearly = (sum: number) => 100 * Math.sqrt((sum / count) * 252);
  const variance = square / count;
  return {
    growth: 100 * ((closes[count] / closes[0]) ** (252 / count) - 1),
    deviation: yearly(square),
    downside: yearly(below),
    drawdown: 100 * drawdown,
    beta: together / marketSquare,
    correlation: together / Math.sqrt(square * marketSquare),
    skewness: cube / count / variance ** 1.5,
    kurtosis: fourth / count / variance ** 2 - 3,
    positiveMonths: (100 * gains) / months,
    trackingError: yearly(tracking),
    upCapture: (100 * up) / marketUp,
    downCapture: (100 * down) / marketDown,
  };
};
