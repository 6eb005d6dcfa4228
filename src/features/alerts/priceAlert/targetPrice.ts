/* The target of a price alert as the text of the editor's field. */

const MIN_DECIMALS = 2;
/** The most that `toFixed` writes. */
const MAX_DECIMALS = 100;
/** From here on `toFixed` writes an exponent. */
const HUGE = 1e21;
/** Below this price a cent is too large a step. */
const SMALL_PRICE = 0.5;

/** With as many decimals as it takes to read the same number back, and two at least. */
export const writeTarget = (target: number) => {
  if (target >= HUGE) return `${BigInt(target)}.00`;
  let decimals = MIN_DECIMALS;
  while (decimals < MAX_DECIMALS && Number(target.toFixed(decimals)) !== target) decimals += 1;
  return target.toFixed(decimals);
};

/** The target that lies some per cent above a price, or below it when they are negative. */
export const suggestTarget = (price: number, percent = 0) => {
  const target = price * (1 + percent / 100);
  return price < SMALL_PRICE
    ? writeTarget(Number(target.toPrecision(3)))
    : target.toFixed(MIN_DECIMALS);
};

/** The decimal keyboards of many countries have a comma and no point. */
export const filterTarget = (typed: string) => typed.replace(',', '.').replace(/[^\d.]/g, '');

export const isValidTarget = (text: string) =>
  /^\d+(\.\d+)?$/.test(text) && Number.isFinite(Number(text));
