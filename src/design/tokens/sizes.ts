import type { ValueOf } from '../../core/model/types';

/** The size scale, in rising order. The steps of the tables below are uneven on purpose. */
export const Size = {
  XXS: 'XXS',
  XS: 'XS',
  S: 'S',
  M: 'M',
  L: 'L',
  XL: 'XL',
  XXL: 'XXL',
  XXXL: 'XXXL',
  XXXXL: 'XXXXL',
  HERO: 'HERO',
  HUGE: 'HUGE',
} as const;
export type Size = ValueOf<typeof Size>;

export const FONT_SIZES: Readonly<Record<Size, number>> = {
  XXS: 6,
  XS: 10,
  S: 12,
  M: 13,
  L: 14,
  XL: 15,
  XXL: 16,
  XXXL: 18,
  XXXXL: 26,
  HERO: 32,
  HUGE: 38,
};

export const PADDINGS_BY_SIZE: Readonly<Record<Size, number>> = {
  XXS: 4,
  XS: 4,
  S: 6,
  M: 8,
  L: 10,
  XL: 12,
  XXL: 14,
  XXXL: 16,
  XXXXL: 16,
  HERO: 16,
  HUGE: 16,
};

export const COMPACT_LINE_HEIGHT_BY_SIZE: Readonly<Record<Size, number>> = {
  XXS: 8,
  XS: 12,
  S: 14,
  M: 16,
  L: 17,
  XL: 18,
  XXL: 20,
  XXXL: 22,
  XXXXL: 30,
  HERO: 32,
  HUGE: 38,
};

export const STANDARD_LINE_HEIGHT_BY_SIZE: Readonly<Record<Size, number>> = {
  XXS: 10,
  XS: 14,
  S: 16,
  M: 18,
  L: 20,
  XL: 22,
  XXL: 24,
  XXXL: 26,
  XXXXL: 34,
  HERO: 36,
  HUGE: 38,
};

export const BUTTON_LINE_HEIGHT_BY_SIZE: Readonly<Record<Size, number>> = {
  XXS: 28,
  XS: 32,
  S: 36,
  M: 40,
  L: 44,
  XL: 46,
  XXL: 48,
  XXXL: 50,
  XXXXL: 56,
  HERO: 58,
  HUGE: 60,
};

export const ICON_SIZE: Readonly<Record<Size, number>> = {
  XXS: 6,
  XS: 8,
  S: 10,
  M: 12,
  L: 14,
  XL: 16,
  XXL: 18,
  XXXL: 20,
  XXXXL: 24,
  HERO: 64,
  HUGE: 120,
};
