/*
 * Checks how a speaker's turn is cut into sentences and grouped, five to a block unless told
 * otherwise.
 */
import { splitTranscriptTextIntoSubParagraphs } from './splitTranscriptTextIntoSubParagraphs';

// Line breaks and double spaces between sentences become one space. The point in "1.5%" cuts
// nothing, as no space follows it.
it.each([
  ['One. Two! Three?\nFour.  Five. Six.', undefined, ['One. Two! Three? Four. Five.', 'Six.']],
  ['A. B. C. D. E. F. G. H. I. J. K.', undefined, ['A. B. C. D. E.', 'F. G. H. I. J.', 'K.']],
  ['  Up 1.5% to $2.10 a share \n', undefined, ['Up 1.5% to $2.10 a share']],
  ['Thank you, Mr. Lee. Next?', 1, ['Thank you, Mr.', 'Lee.', 'Next?']],
])('cuts %j', (text, groupSize, blocks) =>
  expect(splitTranscriptTextIntoSubParagraphs(text, groupSize)).toEqual(blocks),
);
