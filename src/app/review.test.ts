/*
 * Checks when the question for a review is put and which threshold is handed back, and that the
 * feedback address carries the user's id.
 */
import '../core/texts';
import { Alert } from 'react-native';
import { buildFeedbackFormUrl, checkToRequestReview } from './review';

it.each([
  ['too few securities', 9, 0, 0],
  ['no list', undefined, 0, 0],
  ['the first threshold', 10, 0, 10],
  ['both at once: one question at a time', 55, 0, 10],
  ['the second threshold', 55, 10, 50],
  ['everything asked', 55, 50, 50],
])('asks for a review: %s', (_, count, askedAt, expected) => {
  // The spy outlives a case, so its count is cleared; the empty implementation keeps a real alert
  // from opening.
  const ask = jest.spyOn(Alert, 'alert').mockClear().mockImplementation();
  expect(checkToRequestReview(count, askedAt, () => 'u1')).toBe(expected);
  expect(ask).toHaveBeenCalledTimes(expected === askedAt ? 0 : 1);
});

it('tells the feedback form who is writing', () => {
  // Unescaped, the `&` would end the id at 'a b' and begin another parameter.
  expect(buildFeedbackFormUrl('a b&c')).toMatch(/[?&]UserId=a%20b%26c$/);
});
