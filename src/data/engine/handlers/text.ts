import {
  createHyperlinkItem,
  createStringDateLabelItem,
  createStringItem,
  type UlmDataItemValue,
} from '../dataItems';
import type { ListedInputs, UlmDataHandler } from '../types';
import { containsValue, getField } from '../values';

interface FieldOption {
  /** Which part of the input to take, such as "name". */
  readonly field?: string;
}

const toText = (value: unknown): string | null =>
  typeof value === 'string' || typeof value === 'number' ? String(value) : null;

const pick = ([input]: ListedInputs, field?: string) => (field ? getField(input, field) : input);

export const ulmStringDataHandler: UlmDataHandler<ListedInputs, FieldOption> = ({
  data,
  options,
}) => {
  const value = pick(data, options?.field);
  if (Array.isArray(value)) return createStringItem(value[0] as UlmDataItemValue);
  const text = toText(value);
  return text === null ? null : createStringItem(text);
};

export const ulmHyperlinkDataHandler: UlmDataHandler<
  ListedInputs,
  FieldOption & { readonly label?: string }
> = ({ data, options }) => {
  const link = toText(pick(data, options?.field));
  return link === null ? null : createHyperlinkItem(link, options?.label);
};

export const ulmStringDateDataHandler: UlmDataHandler<ListedInputs> = ({ data: [input] }) =>
  containsValue(input) && typeof (input.value as unknown) === 'string'
    ? createStringDateLabelItem(input)
    : null;

/** Only for plain flags: "true" and 1 are none. */
export const ulmBooleanToStringDataHandler: UlmDataHandler<ListedInputs> = ({ data: [input] }) =>
  typeof input === 'boolean' ? createStringItem(input ? 'Yes' : 'No') : null;

export const ulmJoinStringDataHandler: UlmDataHandler<
  ListedInputs,
  { readonly separator?: string }
> = ({ data, options }) =>
  data.every(input => typeof input === 'string')
    ? createStringItem(data.join(` ${options?.separator ?? '-'} `))
    : null;
