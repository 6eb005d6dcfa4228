import type { ThemeColors } from '../theme/colors';

/*
 * The strip is three times as wide as its bar, with the gradient in the middle. Both ends have the
 * same colour, so that a sweep begins as the last one ended.
 */
export const getShineColors = (colors: ThemeColors) =>
  [
    colors['shade-light'],
    colors['shade-light'],
    colors['shade-hover'],
    colors['shade-active'],
    colors['shade-light'],
    colors['shade-light'],
  ] as const;
export const SHINE_LOCATIONS = [0, 0.34, 0.46, 0.56, 0.66, 1] as const;
