/**
 * The app's letter, its right stem an arrow that points up. Icons and launch screen are made from
 * it by `scripts/icons.ts`.
 */
export const SPLASH_SHAPE = {
  width: 100,
  height: 112,
  viewBox: '4 0 100 112',
  path: 'M14 12v52a32 32 0 0 0 64 0V18M62 32l16-18 16 18',
  strokeWidth: 10,
};
