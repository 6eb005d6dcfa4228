import { format } from 'd3-format';
import { weakMapMemoize } from 'reselect';

/** Applies from `low` up to, but without, `high`. Both are raw values, before any multiplier. */
export interface PrecisionRange {
  range: readonly [low: number, high: number];
  precision: number;
  multiplier?: number;
  postfix?: string;
  sign?: '' | '+';
}

interface SpecifierFields {
  /** The count of decimals, or a list that chooses it by the value. */
  precision: number | readonly PrecisionRange[];
  sign: '' | '+';
  /** The type letter of `d3-format`. */
  type: string;
  /** Whether exactly 0 gets the sign too. */
  displayPositiveZeroSign: boolean;
  /** The absolute value is written, and chooses its range. */
  abs: boolean;
  multiplier: number;
  postfix: string;
}

export interface CategorySpecifier extends Partial<SpecifierFields> {
  /** By value format. */
  units?: Readonly<Record<string, Partial<SpecifierFields> | undefined>>;
}

/** How a number is written. */
export interface FormatSpecifier extends Partial<SpecifierFields> {
  /** By the security's category. */
  categories?: Readonly<Record<string, CategorySpecifier | undefined>>;
}

const DEFAULT_PRECISION = 2;

export const getDefaultSpecifierFields = ({
  precision = DEFAULT_PRECISION,
  sign = '',
  type = 'f',
  displayPositiveZeroSign = false,
  abs = false,
  multiplier = 1,
  postfix = '',
}: FormatSpecifier): SpecifierFields => ({
  precision,
  sign,
  type,
  displayPositiveZeroSign,
  abs,
  multiplier,
  postfix,
});

/** For a value that lies in no range of a precision list. */
export const getDefaultPrecision = (
  override: CategorySpecifier | undefined,
  specifier: FormatSpecifier,
) => {
  if (typeof override?.precision === 'number') return override.precision;
  return typeof specifier.precision === 'number' ? specifier.precision : DEFAULT_PRECISION;
};

/** The fields for one value: its range of a precision list is laid over them. */
export const getValueSpecifier = (
  value: number,
  fields: SpecifierFields,
  fallbackPrecision: number,
): SpecifierFields => {
  if (typeof fields.precision === 'number') return fields;
  const entry = fields.precision.find(({ range }) => range[0] <= value && value < range[1]);
  return { ...fields, precision: fallbackPrecision, ...entry };
};

const getNumberFormat = weakMapMemoize(format);

/**
 * A number as the table writes it, with the minus sign U+2212. Anything else is empty. Rows write
 * their prices with the one of `securityFormatters.ts`.
 */
export const formatValue = (
  specifier: FormatSpecifier,
  value: unknown,
  category = '',
  unit = '',
) => {
  if (typeof value !== 'number') return { label: '', postfix: '' };
  const override = specifier.categories?.[category];
  const fields = getDefaultSpecifierFields(
    override ? { ...specifier, ...override, ...override.units?.[unit] } : specifier,
  );
  const number = fields.abs ? Math.abs(value) : value;
  const { precision, sign, type, displayPositiveZeroSign, multiplier, postfix } = getValueSpecifier(
    number,
    fields,
    getDefaultPrecision(override, specifier),
  );
  const shownSign = value !== 0 || displayPositiveZeroSign ? sign : '';
  const write = getNumberFormat(`${shownSign},.${precision as number}${type}`);
  return { label: write(number * multiplier), postfix };
};
