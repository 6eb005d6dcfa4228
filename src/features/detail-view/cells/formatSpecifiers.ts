import { Category } from '../../../core/model/category';
import { ValueFormatTemplates as Format } from '../../../data/keys/ValueFormatTemplates';
import { LdeCellType } from '../../../data/records/tableCells';
import type { CategorySpecifier, FormatSpecifier, PrecisionRange } from './formatValue';

type Specifiers = Readonly<Record<string, FormatSpecifier | undefined>>;

const LARGEST = Number.MAX_VALUE;
const LOWEST = -LARGEST;

const amount = (low: number, high: number, multiplier: number, postfix = ''): PrecisionRange => ({
  range: [low, high],
  precision: 2,
  multiplier,
  postfix,
});

const decimals = (low: number, high: number, precision: number): PrecisionRange => ({
  range: [low, high],
  precision,
});

const DEFAULT_SPECIFIER: FormatSpecifier = { precision: 2 };

const IN_UNITS: FormatSpecifier = {
  precision: [
    amount(LOWEST, -999_500_000, 1e-9, 'B'),
    amount(-999_500_000, -999_500, 1e-6, 'M'),
    amount(-999_500, -1000, 1e-3, 'K'),
    amount(-1000, 1000, 1),
    amount(1000, 999_500, 1e-3, 'K'),
    amount(999_500, 999_500_000, 1e-6, 'M'),
    amount(999_500_000, LARGEST, 1e-9, 'B'),
  ],
};

const IN_THOUSANDS: FormatSpecifier = {
  precision: [
    amount(LOWEST, -0.9995, 1, 'K'),
    amount(-0.9995, 0.9995, 1000),
    amount(0.9995, LARGEST, 1, 'K'),
  ],
};

const IN_MILLIONS: FormatSpecifier = {
  precision: [
    amount(LOWEST, -995, 1e-3, 'B'),
    amount(-995, 995, 1, 'M'),
    amount(995, LARGEST, 1e-3, 'B'),
  ],
};

const IN_BILLIONS: FormatSpecifier = {
  abs: true,
  precision: [amount(0, 0.9995, 1000, 'M'), amount(0.9995, LARGEST, 1, 'B')],
};

/** Every other format has two decimals and nothing else, also `price1D` and `percentTR`. */
const BY_VALUE_FORMAT: Specifiers = {
  [Format.value0D]: { precision: 0 },
  [Format.integer]: { precision: 0 },
  [Format.percentage0D]: { precision: 0, postfix: '%' },
  [Format.rankValue]: { precision: 0, multiplier: 100 },
  [Format.multiple]: { precision: 1, postfix: 'x' },
  [Format.percentage1D]: { precision: 1, postfix: '%' },
  [Format.percentage1D_adj]: { precision: 1, multiplier: 100, postfix: '%' },
  [Format.percentage2D]: { precision: 2, postfix: '%' },
  [Format.percentage2D_adj]: { precision: 2, multiplier: 100, postfix: '%' },
  [Format.percentage2D_adj_v]: { precision: 2, multiplier: 10000, postfix: '%' },
  [Format.basisPoints_adj]: { precision: 0, multiplier: 100, postfix: 'bp' },
  [Format.basisPoints]: { precision: 0, multiplier: 10000, postfix: 'bp' },
  [Format.currency_adj]: IN_UNITS,
  [Format.currencyNoSign_adj]: IN_UNITS,
  [Format.currency]: IN_MILLIONS,
  [Format.currencyNoSign]: IN_MILLIONS,
  [Format.currency_thousands]: IN_THOUSANDS,
  [Format.currency_1000]: IN_BILLIONS,
  [Format.currencySignActual]: { precision: 2 },
  [Format.currencySignThousands]: { precision: 2, multiplier: 1e-3, postfix: 'K' },
  [Format.currencySignMillions]: { precision: 2, multiplier: 1e-6, postfix: 'M' },
  [Format.currencySignBillions]: { precision: 2, multiplier: 1e-9, postfix: 'B' },
  [Format.currencyMeasure]: { precision: 1, postfix: 'M' },
  [Format.currencyMeasureMillions]: { precision: 1, postfix: 'M' },
  [Format.currencyMeasureBillions]: { precision: 2, multiplier: 1e-3, postfix: 'B' },
  [Format.price2D]: { precision: 2 },
  [Format.price2D_adj]: { precision: 2, multiplier: 100 },
  [Format.price3D]: { precision: 3 },
};

const EXCHANGE_RATE: CategorySpecifier = {
  precision: [decimals(LOWEST, 1000, 4), decimals(1000, LARGEST, 2)],
};

export const PRICE_VALUE_FORMAT_SPECIFIER: FormatSpecifier = {
  precision: [decimals(LOWEST, 0.25, 4), decimals(0.25, 0.5, 3), decimals(0.5, LARGEST, 2)],
  categories: {
    [Category.FOREX]: EXCHANGE_RATE,
    [Category.CRYPTO]: EXCHANGE_RATE,
    [Category.BONDS]: {
      precision: 3,
      postfix: '%',
      units: { [Format.spread]: { precision: 1, sign: '+', postfix: 'bp' } },
    },
    [Category.ECONOMIC]: {
      precision: 2,
      units: {
        [Format.spread]: { precision: 0, multiplier: 100, sign: '+', postfix: 'bp' },
        [Format.percent]: { precision: 2, multiplier: 100, postfix: '%' },
        [Format.yield]: { precision: 3, multiplier: 100, postfix: '%' },
        [Format.percent_unadj]: { precision: 2, postfix: '%' },
      },
    },
  },
};

const IN_BASIS_POINTS: CategorySpecifier = { precision: 1, multiplier: 100, postfix: 'bp' };

export const CHG_VALUE_FORMAT_SPECIFIER: FormatSpecifier = {
  precision: 2,
  sign: '+',
  categories: {
    [Category.FOREX]: EXCHANGE_RATE,
    [Category.CRYPTO]: EXCHANGE_RATE,
    [Category.BONDS]: IN_BASIS_POINTS,
    [Category.ECONOMIC]: {
      precision: 2,
      units: {
        // Not times 100, as the price of a spread is.
        [Format.spread]: { precision: 0, displayPositiveZeroSign: true, postfix: 'bp' },
        [Format.percent]: IN_BASIS_POINTS,
        [Format.yield]: IN_BASIS_POINTS,
      },
    },
  },
};

export const getFormatSpecifierByUnit = (valueFormat: string) =>
  BY_VALUE_FORMAT[valueFormat] ?? DEFAULT_SPECIFIER;

export const getLDECellFormatSpecifier = (cellType?: string, valueFormat = ''): FormatSpecifier => {
  switch (cellType) {
    case LdeCellType.CUSTOM_CIQ_CELL:
    case LdeCellType.VALUE_CIQ_CELL:
    case LdeCellType.FORMAT_CIQ_CELL:
    case LdeCellType.TICKER_LINK_CIQ_CELL:
      return getFormatSpecifierByUnit(valueFormat);
    case LdeCellType.RELATIVE_VOLUME_CELL:
      return getFormatSpecifierByUnit(Format.multiple);
    case LdeCellType.VALUE_PRICE_CELL:
    case LdeCellType.TICKER_LINK_PRICE_CELL:
      return PRICE_VALUE_FORMAT_SPECIFIER;
    case LdeCellType.VALUE_CHG_CELL:
      return CHG_VALUE_FORMAT_SPECIFIER;
    case LdeCellType.VALUE_CHG_PCT_CELL:
    case LdeCellType.VALUE_DIFFERENCE_CHG_PCT_CELL:
      return getFormatSpecifierByUnit(Format.percentage2D_adj);
    default:
      return DEFAULT_SPECIFIER;
  }
};
