type Price = number | null;

const NO_TRADE = [null, null, null];

/**
 * A live record of the regular session: `bases` are the price from which the day's change is
 * measured and the one before the session, each with its date, `trade` is price, volume and time.
 */
export const createLiveRecord = (
  ULX: string,
  time: number | null,
  bases: readonly [Price, string | null, Price, string | null],
  trade: readonly [number, number, number],
  averageVolume: number,
) => [ULX, time, ...bases, ...NO_TRADE, ...trade, ...NO_TRADE, averageVolume, 'market'];
