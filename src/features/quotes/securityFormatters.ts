import { Category } from '../../core/model/category';
import { ValueFormatTemplates } from '../../data/keys/ValueFormatTemplates';
import { formatNumber, type NumberToWrite } from './formatNumber';

type Unit = string | null | undefined;
type CategoryName = string | null | undefined;

const isSpread = (unit: Unit) => unit === ValueFormatTemplates.spread;
const isRate = (unit: Unit) =>
  unit === ValueFormatTemplates.yield ||
  unit === ValueFormatTemplates.percent ||
  unit === ValueFormatTemplates.percent_unadj;

/** As many as the price needs to show its moves. */
const getPriceDecimals = (price: NumberToWrite, category: CategoryName) => {
  switch (category) {
    case Category.EQUITY:
    case Category.ETF:
      return Number(price) > 0.5 ? 2 : 3;
    case Category.FOREX:
      return Number(price) >= 1000 ? 2 : 4;
    default:
      return 2;
  }
};

const inHundredths = (value: NumberToWrite) => (value ?? NaN) * 100;

/** The price of a security row. */
export const formatValue = (
  value: NumberToWrite,
  unit: Unit = null,
  category: CategoryName = null,
): string => {
  if (category === Category.BONDS) return formatNumber(value, 3);
  if (category === Category.ECONOMIC && isSpread(unit)) {
    return formatNumber(inHundredths(value), 0);
  }
  return formatNumber(value, getPriceDecimals(value, category));
};

/** The change, as exact as the price beside it. Changes of yields are in basis points. */
export const formatChangeValue = (
  price: NumberToWrite,
  change: NumberToWrite,
  unit: Unit = null,
  category: CategoryName = null,
): string => {
  if (category === Category.BONDS) return formatNumber(inHundredths(change), 1);
  if (category === Category.ECONOMIC && isSpread(unit)) {
    return formatNumber(inHundredths(change), 0);
  }
  if (category === Category.ECONOMIC && isRate(unit)) return formatNumber(inHundredths(change), 1);
  return formatNumber(change, getPriceDecimals(price, category));
};

/** A fraction in percent, without the sign. */
export const formatChangePercent = (fraction: NumberToWrite): string =>
  formatNumber(inHundredths(fraction));

/** What stands behind the price. */
export const getValueSuffix = (unit: Unit, category: CategoryName): Unit => {
  switch (category) {
    case Category.EQUITY:
    case Category.ETF:
    case Category.MUTUAL_FUNDS:
    case Category.FUTURES:
      return unit;
    case Category.BONDS:
      return isSpread(unit) ? 'bp' : '%';
    case Category.ECONOMIC:
      if (isSpread(unit)) return 'bp';
      return isRate(unit) ? '%' : '';
    default:
      return '';
  }
};

/** What stands behind the change. */
export const getChangeSuffix = (unit: Unit, category: CategoryName): string => {
  const isInBasisPoints =
    category === Category.BONDS ||
    (category === Category.ECONOMIC && (isSpread(unit) || isRate(unit)));
  return isInBasisPoints ? 'bp' : '';
};

/** A value of the estimates table by its format. */
export const formatUnit = (value: number, unit: Unit): string => {
  switch (unit) {
    case ValueFormatTemplates.currency:
      // It comes in millions.
      return formatNumber(value * 1e6, 1, true, true);
    case ValueFormatTemplates.price2D:
      return formatNumber(value, 2, true, true);
    case ValueFormatTemplates.percentage2D:
      return `${formatNumber(value, 1, false, true)}%`;
    case ValueFormatTemplates.percentage2D_adj:
      return `${formatNumber(value * 100, 1, false, true)}%`;
    case ValueFormatTemplates.multiple:
      return `${formatNumber(value, 1, false, true)}x`;
    case ValueFormatTemplates.basisPoints:
      return formatNumber(value * 10000, 2, false, true);
    default:
      return String(value);
  }
};
