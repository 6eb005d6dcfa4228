/*
 * Pins the exact path of a 100 by 40 box for a single radius, a top and bottom pair, and a list of
 * three, which cuts nothing.
 */
import { getRoundRectPath } from './RoundRect';

it.each([
  [12, 'M 6 0 h 88 t 6 6 v 28 t -6 6 h -88 t -6 -6 v -28 t 6 -6 z'],
  [[6, 0], 'M 3 0 h 94 t 3 3 v 37 t 0 0 h -100 t 0 0 v -37 t 3 -3 z'],
  [[6, 6, 6], 'M 0 0 h 100 t 0 0 v 40 t 0 0 h -100 t 0 0 v -40 t 0 0 z'],
])('cuts the corners by half the radius: %j', (radius, path) =>
  expect(getRoundRectPath({ width: 100, height: 40, radius })).toBe(path),
);
