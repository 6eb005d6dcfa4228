import { FontAwesomeIcons } from './fontAwesomeIcons';
import { Size } from './sizes';
import { ChangeDirection, ElementState, type FlexCorners, Radius } from './tokens';

const SIZE_CHAIN: readonly Size[] = [
  Size.XS,
  Size.S,
  Size.M,
  Size.L,
  Size.XL,
  Size.XXL,
  Size.XXXL,
  Size.XXXXL,
];

/** Moves a size along the chain, as far as it goes. The sizes outside the chain stay. */
export const getNextSize = (size: Size, steps = 1): Size => {
  const index = SIZE_CHAIN.indexOf(size);
  if (index < 0) return size;
  return SIZE_CHAIN[Math.min(Math.max(index + steps, 0), SIZE_CHAIN.length - 1)];
};

/** Whatever is neither 0 nor above it counts as a fall. */
export const getChangeDirection = (
  change: number | string | null = 0,
  isInverted = false,
): ChangeDirection => {
  if (change === 0) return ChangeDirection.UNCHANGED;
  const isAbove = Number(change) > 0;
  return isAbove !== isInverted ? ChangeDirection.UP : ChangeDirection.DOWN;
};

/** No error at all is a success; an empty one says nothing. */
export const getInputState = (error?: string | boolean | null): ElementState => {
  if (error) return ElementState.Error;
  return error === undefined ? ElementState.Success : ElementState.Default;
};

/** Rounds the outer corners of a group of rows. */
export const getRadiusByPosition = (isFirst: boolean, isLast: boolean): FlexCorners | undefined => {
  if (isFirst && isLast) return Radius.M;
  if (isFirst) return [Radius.M, Radius.None];
  return isLast ? [Radius.None, Radius.M] : undefined;
};

/** The choices of an icon property: none, and every icon by its name. */
export const getIconNames = () =>
  new Map<string, FontAwesomeIcons | undefined>([
    ['- NONE -', undefined],
    ...Object.values(FontAwesomeIcons).map(name => [name, name] as const),
  ]);
