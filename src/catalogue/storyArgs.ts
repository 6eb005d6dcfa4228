import { isRecord } from '../core/checks';
import { dayjs } from '../core/dates/dates';
import type { ArgType, SelectArgType, SelectOption, Story } from './stories';

export type StoryArgs = Readonly<Record<string, unknown>>;

/** What a select control shows for a value, which may be an option or what an option stands for. */
export const findOption = ({ options, mapping }: SelectArgType, value: unknown): SelectOption =>
  options.includes(value as SelectOption)
    ? (value as SelectOption)
    : options.find(option => {
        const name = String(option);
        return !!mapping && Object.hasOwn(mapping, name) && mapping[name] === value;
      });

/** What reaches the story for a chosen option. */
const getMappedValue = ({ mapping }: SelectArgType, option: SelectOption) => {
  const name = String(option);
  return mapping && Object.hasOwn(mapping, name) ? mapping[name] : option;
};

const DATE_PATTERN = 'YYYY-MM-DD HH:mm';

/** A value as it is typed; a point in time in the device's time zone. */
export const toText = (value: unknown) => {
  if (value instanceof Date) return dayjs(value).format(DATE_PATTERN);
  return isRecord(value) ? JSON.stringify(value) : String(value ?? '');
};

const parseRecord = (text: string) => {
  try {
    const value: unknown = JSON.parse(text);
    return isRecord(value) ? { value } : undefined;
  } catch {
    return undefined;
  }
};

/** Reads a value that came as text. Nothing when the argument cannot take it. */
export const parseValue = (argType: ArgType, text: string): { value: unknown } | undefined => {
  switch (argType.control) {
    case 'text':
      return { value: text };
    case 'number': {
      const value = Number(text);
      return text.trim() && Number.isFinite(value) ? { value } : undefined;
    }
    case 'boolean':
      return text === 'true' || text === 'false' ? { value: text === 'true' } : undefined;
    case 'date': {
      const date = dayjs(text, DATE_PATTERN, true);
      return date.isValid() ? { value: date.toDate() } : undefined;
    }
    case 'object':
      return parseRecord(text);
    case 'select': {
      const index = argType.options.findIndex(option => String(option) === text);
      return index < 0 ? undefined : { value: getMappedValue(argType, argType.options[index]) };
    }
  }
};

/** A story's starting values, with those that the address gives. */
export const getStartingArgs = (
  { args = {}, argTypes = {} }: Story,
  given: Readonly<Record<string, string>> = {},
): StoryArgs => {
  const values: Record<string, unknown> = { ...args };
  for (const [name, argType] of Object.entries<ArgType>(argTypes)) {
    const parsed = Object.hasOwn(given, name) ? parseValue(argType, given[name]) : undefined;
    if (parsed) values[name] = parsed.value;
  }
  return values;
};
