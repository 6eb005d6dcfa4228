import type { ComponentType } from 'react';
import { ORIGINAL_THEME_INSTANCE } from '../design/theme/colors';
import { getIconNames } from '../design/tokens/derive';
import { Size } from '../design/tokens/sizes';

export type SelectOption = string | number | undefined;

export interface SelectArgType {
  control: 'select';
  options: readonly SelectOption[];
  /** An option that is a name in here reaches the story as the value of that name. */
  mapping?: Readonly<Record<string, unknown>>;
}
export type ArgType =
  { control: 'text' | 'number' | 'boolean' | 'date' | 'object' } | SelectArgType;

/** One component with sample data. Stories of one title are listed in one group. */
export interface Story<Args = object> {
  title: string;
  name: string;
  /** May keep a state of its own, which lasts while the story is shown. */
  component: ComponentType<Args>;
  /** The starting values. */
  args?: Args;
  /** What the panel offers to change them. */
  argTypes?: Readonly<Record<string, ArgType>>;
}

/** Checks a story's arguments against its component, then forgets their types. */
export const defineStory = <Args extends object>(
  story: Omit<Story<Args>, 'args' | 'argTypes'> & {
    args?: NoInfer<Args>;
    argTypes?: { [Name in keyof NoInfer<Args>]?: ArgType };
  },
) => story as unknown as Story;

const enumOption = ([name, value]: [string, unknown]): SelectOption =>
  typeof value === 'string' ? value : name;

/** A choice among an enumeration's members: texts by their value, all others by their name. */
export const enumArgType = (
  enumeration: Readonly<Record<string, unknown>> | ReadonlyMap<string, unknown>,
): SelectArgType => {
  const entries =
    enumeration instanceof Map
      ? [...(enumeration as ReadonlyMap<string, unknown>)]
      : Object.entries(enumeration);
  const isEmpty = ([, value]: [string, unknown]) => value === undefined;
  return {
    control: 'select',
    options: [
      ...entries.filter(isEmpty).map(enumOption),
      ...entries.filter(entry => !isEmpty(entry)).map(enumOption),
    ],
    mapping: Object.fromEntries(entries),
  };
};

export const selectOf = (options: readonly SelectOption[]): ArgType => ({
  control: 'select',
  options,
});

export const TEXT: ArgType = { control: 'text' };
export const NUMBER: ArgType = { control: 'number' };
export const BOOLEAN: ArgType = { control: 'boolean' };
/** The argument is a `Date`. */
export const DATE: ArgType = { control: 'date' };
/** The argument is a record, edited as JSON. */
export const OBJECT: ArgType = { control: 'object' };
export const SIZE = enumArgType(Size);
export const ICON = enumArgType(getIconNames());
export const COLOR_KEY = selectOf(Object.keys(ORIGINAL_THEME_INSTANCE));

/** A count typed by hand: whole, and not below 0. */
export const toCount = (value: number) => Math.max(0, Math.trunc(value) || 0);
