/** A fraction as a percentage, such as "12.3%". */
export const formatToPrc = (digits: number, fraction?: number | null): string | undefined =>
  typeof fraction === 'number' && !Number.isNaN(fraction)
    ? `${(fraction * 100).toFixed(digits)}%`
    : undefined;

// No screen uses what follows. Their numbers are written by `features/quotes/formatNumber.ts`.

export const numberFormatter = (
  minimumFractionDigits: number,
  maximumFractionDigits: number,
  value: number,
) => new Intl.NumberFormat('en-US', { minimumFractionDigits, maximumFractionDigits }).format(value);

export const getNumberSymbol = (value: number) => (value > 0 ? '+' : '');
