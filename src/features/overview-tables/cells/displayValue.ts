import { Format, NumberSuffix } from '../../../core/model/format';
import type { ThemeColors } from '../../../design/theme/colors';
import { formatNumber } from '../../quotes/formatNumber';
import type { CellValue } from '../cellValue';
import type { ValueFormatting } from '../table/tableLayout';

/** In millions. From here on an amount is written in billions. */
const BILLIONS_FROM = 995;
const MAX_DECIMALS = 10;

export const getUIDisplayValueColor = ({
  value,
  valueColor,
  colored,
  colors,
}: {
  value?: CellValue;
  valueColor?: string;
  colored?: boolean;
  colors: ThemeColors;
}) => {
  if (valueColor) return { color: valueColor };
  if (!colored) return { color: colors['text-primary'] };
  return { color: colors[Number(value) > 0 ? 'market-color-open-up' : 'market-color-closed-down'] };
};

/** The number to write, and its unit. */
export const getFormattedDisplayValueString = ({
  format,
  value,
  valueScale = 1,
  suffix,
}: { value?: CellValue } & Pick<ValueFormatting, 'format' | 'valueScale' | 'suffix'>) => {
  const scaled = Number(value) * valueScale;
  if (format !== Format.CURRENCY) return { value: scaled, suffix };
  return scaled >= BILLIONS_FROM
    ? { value: scaled / 1000, suffix: NumberSuffix.CURRENCY_BILLIONS }
    : { value: scaled, suffix: NumberSuffix.CURRENCY_MILLIONS };
};

/** Without those that only scaling has left far behind the point. */
const countDecimals = (value: number) => {
  let decimals = 0;
  const exact = Number(value.toPrecision(15));
  while (decimals < MAX_DECIMALS && Number(value.toFixed(decimals)) !== exact) decimals++;
  return decimals;
};

/** The minus stands before the prefix: "-$84.75". */
export const writeNumber = (value: number, decimals = countDecimals(value), prefix = '') => {
  const text = formatNumber(value, decimals);
  return text.startsWith('-') ? `-${prefix}${text.slice(1)}` : prefix + text;
};
