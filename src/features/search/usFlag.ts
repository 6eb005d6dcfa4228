const STRIPE = 18;
const WIDTH = 342;
const HEIGHT = 13 * STRIPE;

const stripes = [0, 2, 4, 6, 8, 10, 12].map(
  row => `<path fill="#BF0A30" d="M0 ${row * STRIPE}h${WIDTH}v${STRIPE}H0z"/>`,
);
const stars = [0, 1, 2, 3].flatMap(row =>
  [0, 1, 2, 3, 4].map(
    column => `<circle fill="#FFF" cx="${16 + column * 28}" cy="${18 + row * 30}" r="6"/>`,
  ),
);

/** The flag of the United States, with few and large stars: it is mostly drawn very small. */
export const usFlag = [
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${WIDTH} ${HEIGHT}" preserveAspectRatio="none">`,
  `<path fill="#FFF" d="M0 0h${WIDTH}v${HEIGHT}H0z"/>`,
  ...stripes,
  `<path fill="#002868" d="M0 0h144v${7 * STRIPE}H0z"/>`,
  ...stars,
  '</svg>',
].join('');
