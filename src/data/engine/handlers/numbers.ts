/*
 * Makes number items from raw numbers, texts or records, and combines several inputs into a sum, a
 * product or a ratio. The plain number handler also reads text, whereas the dated one accepts only
 * real numbers. Products and ratios carry one date and label, taken from a preferred input and
 * filled in from the other: the first factor leads in a product, the denominator in a ratio.
 */
import { createNumberDateItem, createNumberDateLabelItem, createNumberItem } from '../dataItems';
import type { ListedInputs, NamedInputs, UlmDataHandler } from '../types';
import { containsValue, getField } from '../values';
import type { KeyValueRecord } from '../wireFormats';

/** A number, or the number that a text begins with; NaN when it begins with none. */
const readLeadingNumber = (value: unknown) =>
  typeof value === 'number' ? value : parseFloat(String(value));

export const ulmNumberDataHandler: UlmDataHandler<ListedInputs, { readonly field?: string }> = ({
  data: [input],
  options,
}) => {
  const value = options?.field ? getField(input, options.field) : input;
  // Stops objects, booleans and missing input before they are turned into text for parsing.
  if (typeof value !== 'number' && typeof value !== 'string') return null;
  const number = readLeadingNumber(value);
  // A text such as "12.5%" gives 12.5, while "n/a" parses to NaN and yields no item.
  return Number.isFinite(number) ? createNumberItem(number) : null;
};

export const ulmNumberDateDataHandler: UlmDataHandler<
  ListedInputs,
  { readonly field?: string }
> = ({ data: [input], options }) => {
  // The record needs a value of its own even when the option points to another field.
  if (!containsValue(input)) return null;
  const value = options?.field ? getField(input, options.field) : input.value;
  return typeof value === 'number' ? createNumberDateItem(value, input.date) : null;
};

export const ulmNumberDateLabelDataHandler: UlmDataHandler<ListedInputs> = ({ data: [input] }) =>
  containsValue(input)
    ? createNumberDateLabelItem({
        value: readLeadingNumber(input.value),
        date: input.date,
        label: input.label,
      })
    : null;

/** A reported figure, exactly as the service sent it. */
export const ulmFinancialNumberDataHandler: UlmDataHandler<ListedInputs> = ({ data: [input] }) =>
  containsValue(input) ? createNumberDateLabelItem(input) : null;

export const ulmAddNumbersDataHandler: UlmDataHandler<ListedInputs> = ({ data }) => {
  let sum = 0;
  for (const input of data) {
    // One null input voids the sum, but a record without a usable value just adds 0: 3, null and 4
    // as values give 7. An empty list sums to 0.
    if (input === null) return null;
    sum += ((input as KeyValueRecord).value as number) || 0;
  }
  return createNumberItem(sum);
};

const toNumber = (input: unknown) =>
  typeof input === 'number' ? input : (input as KeyValueRecord).value;

export const ulmTimesValuesDataHandler: UlmDataHandler<ListedInputs> = ({ data: [a, b] }) => {
  if (!a || !b) return null;
  const left = toNumber(a);
  const right = toNumber(b);
  if (typeof left !== 'number' || typeof right !== 'number') return null;
  // A factor can be a bare number. Reading a date or label from it gives undefined, so the other
  // factor supplies them: 20 times a dated record of 3 is 60 with that record's date.
  const first = a as KeyValueRecord;
  const second = b as KeyValueRecord;
  return createNumberDateLabelItem({
    value: left * right,
    date: first.date || second.date,
    label: first.label || second.label,
  });
};

/** A ratio in percent. */
export const ulmDividerValuesDataHandler: UlmDataHandler<
  NamedInputs<'numerator' | 'denominator'>
> = ({ data: { numerator, denominator } }) =>
  containsValue(numerator) && containsValue(denominator)
    ? createNumberDateLabelItem({
        value: (numerator.value / denominator.value) * 100,
        date: denominator.date || numerator.date,
        label: denominator.label || numerator.label,
      })
    : null;
